import { fadeIn, sequence, wait } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Figure, factsOf, Gauge, Piece, painted, Stand, Txt } from '../../core/kit'
import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import type { Creature } from './assist_team'

export const SLOT_HEIGHT = 236

export const layout = (
  <node width={222} height={SLOT_HEIGHT} use={painted('row')}>
    <node name="place" y={36} width={198} height={144} use={painted('inset')}>
      <Piece is="stage-plinth" y={-44} anchor={[0.5, 0.62]} scale={0.46} />
      <Stand name="figure" y={-44} size={132} />
      <Piece name="ndAdd" is="plus" y={14} scale={0.8} />
      <Piece name="ndLock" is="lock" y={10} />
    </node>
    <Txt
      name="txtTitle"
      as="note"
      role="note"
      left={14}
      right={14}
      bottom={16}
      height={60}
      align="center"
      valign="center"
      overflow="shrink"
    />
    <node name="ndIntimacy" left={12} right={12} bottom={16} height={62}>
      <row top={0} centerX={0} gap={4}>
        <Piece is="cur-friend" width={28} height={28} />
        <Txt name="txtLevel" as="mapName" />
      </row>
      <Gauge name="intimacy" left={0} right={0} bottom={0} />
    </node>
  </node>
)

const INTIMACY = 1002342
const VACANT = 1002343
/** What the first slot says while it is locked; the others have the next ones. */
const LOCKED = 1002339

/** A follower's slot, with the intimacy that it has gathered. */
export class follow_middle_item_unit extends BaseComponent {
  /** Where creatures are dropped and picked up. */
  readonly place = this.part('place')
  creature: Creature | undefined
  open = false
  private readonly figure = this.part('figure')

  initData(index: number, { open, cfg }: { open: boolean; cfg: Creature | undefined }): void {
    const isNew = cfg?.uid !== this.creature?.uid
    const image = factsOf(cfg)?.card.image
    this.open = open
    this.creature = cfg
    this.figure.active = !!image
    this.shown('ndAdd', open && !cfg)
    this.shown('ndLock', !open)
    this.shown('ndIntimacy', !!cfg)
    this.write('txtTitle', cfg ? '' : text(open ? VACANT : LOCKED + index))
    if (!image) return
    this.part('figure', Figure).showCreature(image)
    if (isNew) {
      this.lift(true)
      this.figure.runAction(sequence(wait(0.1), fadeIn(0.4)))
    }
    const { value, exp } = growthOf(cfg, Growth.INTIMACY)
    this.write('txtLevel', text(INTIMACY, value))
    this.part('intimacy', Gauge).show(exp, Config('cardlevel')?.[value]?.qmexp ?? 0)
  }

  lift(away: boolean): void {
    this.figure.stopAllActions()
    this.figure.opacity = away ? 0 : 255
  }
}
