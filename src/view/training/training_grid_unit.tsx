import { call, fadeTo, sequence } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, signs, Txt } from '../../core/kit'
import { globals } from '../../global'
import { tell, text } from '../../mgrs/code_base/say'
import type { Training } from '../../protocol'
import { qualityColor } from '../../skin/look'
import type { TrainingRow } from '../../tables/rows/training'
import { zqx } from '../../zqx'
import { isAtCap, isMishap, kindOfCell, type Landing } from './boards'
import { DOWN, RIGHT, UP } from './route'

const AT_CAP = 1002565
const GAIN = 1
const BLINK = 0.1
const ARROW = { width: 26, height: 26 }

export const layout = (
  <node width={96} height={112}>
    <node name="ndFace" cover>
      <Piece is="row" cover scale={0.7} />
      <sprite name="spIcon" y={25} width={48} height={48} />
      <Txt
        name="txtName"
        as="badge"
        y={-22}
        width={88}
        height={46}
        lineHeight={21}
        align="center"
        valign="center"
        overflow="shrink"
      />
      <Txt name="txtUnknown" text={signs('?')} as="result" role="note" y={4} opacity={150} />
      <Piece name="ndUp" is="stat-arrow" {...ARROW} x={32} y={58} rotation={-90} />
      <Piece name="ndRight" is="stat-arrow" {...ARROW} x={48} y={22} />
      <Piece name="ndDown" is="stat-arrow" {...ARROW} x={32} y={-56} rotation={90} />
    </node>
  </node>
)

interface Place {
  entry: Pick<Training.GridData, 'id'>
  arrow?: number | undefined
  index: number
  createNum: number
}

/** A cell of the training board; it plays the landing on it. */
export class training_grid_unit extends BaseComponent {
  column = 0
  row = 0
  private place: Place | undefined

  /** Its place in the route. */
  get index(): number | undefined {
    return this.place?.index
  }

  override initWidget(): void {
    this.addStateLister((landing) => this._playSubdueAni(landing), 'training_playAni')
  }

  /** Without a place in the route it is unseen. */
  setData(place: Place | undefined): void {
    this.place = place
    this.shown('ndFace', !!place)
    const kind = kindOfCell(place?.entry.id)
    this.shown('txtUnknown', !kind && place?.index !== 0)
    this.picture('spIcon', kind && `${globals.ResNetPath}training/${kind.pic}`)
    this.write('txtName', kind && nameOf(kind))
    this.part('txtName').color = qualityColor.onPage[kind?.quality || 7] ?? qualityColor.onPage[7]!
    for (const [part, arrow] of Object.entries({ ndUp: UP, ndRight: RIGHT, ndDown: DOWN }))
      this.shown(part, kind && place?.arrow === arrow)
  }

  /** A cell that has only just come into sight. */
  showUnrevealed(): void {
    this.setData({ entry: {}, index: -1, createNum: 0 })
  }

  private _playSubdueAni({ index, createNum, ElvesName, uid, type, figure }: Landing): void {
    if (this.place?.index !== index || this.place.createNum !== createNum) return
    const over = () => {
      if (this.isValid) zqx.NewStore.triggerDesignListener('training_update', { createNum })
    }
    const kind = kindOfCell(this.place.entry.id)
    if (!kind) return over()
    if (isMishap(kind)) {
      figure.runAction(sequence(...[0, 255, 0, 255].map((opacity) => fadeTo(BLINK, opacity)), call(over)))
    } else {
      const capped = isAtCap(uid, kind, type) ? text(AT_CAP) : ''
      tell(zqx.CodeBase.setColorRichtext(GAIN, `${ElvesName} ${nameOf(kind)}${capped}`))
    }
    if (!kind.anim) return over()
    const effect = zqx.ResMgr.createAnimById(kind.anim, 1, over)
    effect.y = 10
    figure.addChild(effect)
  }
}

const nameOf = (kind: TrainingRow) => zqx.CodeBase.getConfigRealStr(kind, 'name')
