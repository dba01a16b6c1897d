import { type NodeProps, type NodeRecord, Sprite } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getRewardPath } from '../../core/component/picture_paths'
import {
  type Amount,
  amountsOf,
  ClaimStatus,
  copies,
  Festival,
  type FestivalLook,
  type Goods,
  Host,
  PAGER,
  Pager,
  Piece,
  pressable,
  Txt,
} from '../../core/kit'
import { skinAtlas } from '../../skin/atlas'
import { textColor } from '../../skin/look'
import { zqx } from '../../zqx'

/** A day of a login calendar, with what it gives. */
export interface LoginDay {
  name: string
  rewards: Goods
  status: number | undefined
  claim: () => void
}

/** The places of the days on the river, from the nearest one: `scale` makes the far ones smaller. */
const PLACES: readonly { x: number; y: number; scale: number }[] = [
  { x: -248, y: -262, scale: 1 },
  { x: -50, y: -214, scale: 0.96 },
  { x: 166, y: -164, scale: 0.92 },
  { x: 250, y: -28, scale: 0.86 },
  { x: 72, y: 26, scale: 0.8 },
  { x: -112, y: 84, scale: 0.74 },
]
const LAST = { x: 50, y: 186, scale: 1 }

const pagesOf = (days: readonly LoginDay[]) => Math.max(1, Math.ceil((days.length - 1) / PLACES.length))

/** What is read on a far stone is no smaller than this. */
const READABLE = 0.92
/** How far apart the rewards of a day stand at most, and the room that all of them have. */
const [STEP, ROOM] = [60, 180]

/** A reward on its stone. */
class Gift extends BaseComponent {
  static layout = (): NodeRecord => (
    <node>
      <sprite name="picture" width={74} height={74} />
      <Txt name="count" as="count" size={22} dark x={12} y={-24} />
    </node>
  )

  show({ id, count }: Amount): void {
    this.picture('picture', getRewardPath(id))
    this.write('count', count > 1 ? zqx.CodeBase.formatNumToBig(count) : '')
  }
}

/** A stone in the river, or the plinth at its end, with the rewards of a day. */
class DayStone extends BaseComponent {
  static layout = (): NodeRecord => (
    <node width={168} height={104} anchor={[0.5, 0.36]} use={pressable('tapped')}>
      <node name="light" y={40}>
        <Piece is="rays" width={300} height={300} />
        <Piece is="glow" width={220} height={220} />
      </node>
      <Piece name="stone" is="step-stone" />
      <node name="gifts" y={44} />
      <Piece name="tick" is="tick" width={56} height={56} y={40} />
      <Txt name="day" as="mapName" dark y={-32} />
    </node>
  )

  private tap: (() => void) | undefined

  show({ name, rewards, status, claim }: LoginDay, last: boolean, scale: number): void {
    const ready = status === ClaimStatus.ready
    const claimed = status === ClaimStatus.claimed
    this.node.setScale(scale * (ready ? 1.15 : 1))
    this.showGifts(amountsOf(rewards), Math.max(1, READABLE / scale))
    this.part('gifts').opacity = claimed ? 110 : 255
    this.part('stone', Sprite).spriteFrame = skinAtlas.getSpriteFrame(last ? 'stage-plinth' : 'step-stone')
    this.shown('light', ready || last)
    this.shown('tick', claimed)
    this.write('day', name)
    this.part('day').color = textColor.onDark[ready ? 'stressed' : 'normal']
    this.tap = ready ? claim : () => zqx.ViewMgr.showUI('reward_preview_pop', null, 0, { rewards })
  }

  private showGifts(gifts: readonly Amount[], larger: number): void {
    const step = Math.min(STEP, ROOM / gifts.length)
    for (const [at, node] of copies(this.part('gifts'), <Gift />, gifts.length).entries()) {
      node.x = step * (at - (gifts.length - 1) / 2)
      // Each count lies over the next gift.
      node.zIndex = -at
      node.getComponent(Gift)!.show(gifts[at]!)
    }
    for (const name of ['gifts', 'day']) this.part(name).setScale(larger)
  }

  tapped(): void {
    this.tap?.()
  }
}

/** The days of a login calendar, on stones up a river; a tap claims what is ready. The last one always lies in sight. */
export class LoginRiver extends BaseComponent {
  static layout = (props: NodeProps): NodeRecord => (
    <node {...props}>
      <node name="stones" />
      <node name="ndPages" x={-210} y={196} width={290} height={PAGER}>
        <Pager name="pages" dark />
      </node>
    </node>
  )

  /** It opens at the first day that is ready, or else the next to come. */
  show(days: readonly LoginDay[]): void {
    const open = [ClaimStatus.ready, ClaimStatus.unreached]
      .map((wanted) => days.findIndex(({ status }) => status === wanted))
      .find((at) => at >= 0)
    const last = pagesOf(days) - 1
    this.turnTo(days, Math.min(last, Math.floor((open ?? days.length) / PLACES.length)))
  }

  private turnTo(days: readonly LoginDay[], page: number): void {
    const pages = pagesOf(days)
    this.shown('ndPages', pages > 1)
    this.part('pages', Pager).show(page, pages, (by) => this.turnTo(days, page + by))
    const last = days.length > 1 ? days.at(-1) : undefined
    const seen = days.slice(page * PLACES.length, (page + 1) * PLACES.length).filter((day) => day !== last)
    // The nearest ones lie on top.
    const shown = [...seen, ...(last ? [last] : [])].toReversed()
    for (const [at, node] of copies(this.part('stones'), <DayStone />, shown.length).entries()) {
      const day = shown[at]!
      const { x, y, scale } = day === last ? LAST : PLACES[seen.indexOf(day)]!
      node.setPosition(x, y)
      node.getComponent(DayStone)!.show(day, day === last, scale)
    }
  }
}

/** The layout of a `LoginCalendar`. */
export const LoginPage = ({ host, ...look }: FestivalLook & { host: string }): NodeRecord => (
  <Festival {...look} doors={[]} height={780}>
    <LoginRiver name="river" />
    <Host is={host} size={190} x={40} y={-350} />
  </Festival>
)
