import { type NodeProps, type NodeRecord, Sprite, SpriteState } from '#engine'
import { BaseComponent } from '../component/base_component'
import { Piece, Strip } from './pieces'
import { Rich, Txt } from './texts'
import { squeeze } from './words'

interface Mode {
  title: string
  /** The picture's address. */
  picture: string
  /** What keeps the player out. */
  why?: string | undefined
  /** Not every barrier is a lock. */
  locked?: boolean
}

/** Where the lines under the title begin. */
export const MODE_LINES = { left: 22, top: 88 }

const PICTURE = { width: 672, height: 184 }
/** The banner of the title, and what it needs beside the words. */
const [SHORTEST, LONGEST, AROUND] = [296, 400, 76]
const [LIT, DIMMED] = [0xffffff, 0x9a92ac]

/** The card of a mode: a landmark with its title, and what keeps the player out. It has room at `MODE_LINES`. */
export class ModeCard extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <Piece is="card" width={688} height={250} y={-4} {...props}>
        <node {...PICTURE} top={8}>
          <sprite name="modePicture" {...PICTURE} />
          <Piece is="mode-frame" cover />
          <Piece name="modeBanner" is="mode-banner" anchor={[0, 0.5]} x={-347} y={48}>
            <Txt name="modeTitle" as="popupTitle" size={32} dark anchor={[0, 0.5]} x={26} y={3} />
          </Piece>
          <Strip
            name="modeBarrier"
            is="pill"
            left={14}
            top={128}
            height={48}
            padding={{ left: 22, right: 22 }}
          >
            <Rich name="modeWhy" as="label" dark />
          </Strip>
          <Piece name="modeLock" is="round" x={138} scale={1.08}>
            <Piece is="lock" y={4} scale={1.2} />
          </Piece>
        </node>
      </Piece>
    )
  }

  show({ title, picture, why, locked = why !== undefined }: Mode): void {
    this.picture('modePicture', picture)
    this.write('modeTitle', title)
    const words = this.part('modeTitle')
    squeeze(words, LONGEST - AROUND)
    this.part('modeBanner').width = Math.min(LONGEST, Math.max(SHORTEST, words.width + AROUND))
    const barred = why !== undefined
    this.part('modePicture').color = barred ? DIMMED : LIT
    this.part('modeBanner', Sprite).setState(barred ? SpriteState.grey : SpriteState.normal)
    this.shown('modeLock', locked)
    this.shown('modeBarrier', barred)
    this.write('modeWhy', why)
  }
}
