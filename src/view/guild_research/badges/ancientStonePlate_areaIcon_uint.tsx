import { BaseComponent } from '../../../core/component/base_component'
import { AnimHolder, Piece, pressable, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { zqx } from '../../../zqx'
import { type Badge, badgeRows, LV, standingOf } from './badges'

declare module '../../../newStore' {
  interface DesignEvents {
    /** The badge at that place is chosen; with `hide`, no longer. */
    badge_updateSelect: { index: number; hide?: boolean }
  }
}

export const layout = (
  <node width={120} height={130} use={pressable('didClick')}>
    <node name="ndSelect" hidden>
      <Piece is="glow" width={240} height={240} />
      <Piece is="battle-ring" width={150} height={52} y={-44} />
    </node>
    <sprite name="spIcon" width={128} height={128} y={8} />
    <Txt name="txtLevel" as="count" dark y={-52} />
    <Piece name="spRed" is="dot" x={44} y={50} hidden />
    <AnimHolder name="ndAnim" y={-40} />
  </node>
)

const RAISED = 509536

/** A badge where it lies on its stone's map. */
export class ancientStonePlate_areaIcon_uint extends BaseComponent {
  private badge!: Badge
  private tapped!: (badge: Badge) => void

  setData(badge: Badge, tapped: (badge: Badge) => void): void {
    const [x, y] = badgeRows(badge.badgeId)[0]?.coordinate ?? [0, 0]
    this.badge = badge
    this.tapped = tapped
    this.node.setPosition(x, y)
    this.node._nickName = badge.index + 1
  }

  override initWidget(): void {
    this.follow(this.draw)
    this.addStateLister(({ index, hide }) => {
      const own = index === this.badge.index
      if (own || !hide) this.shown('ndSelect', own && !hide)
    }, 'badge_updateSelect')
  }

  private draw(): void {
    const { level, icon } = standingOf(this.badge)
    this.picture('spIcon', icon)
    this.write('txtLevel', text(LV) + level)
    this.shown('spRed', zqx.CodeBase.getStoneResIsEough([{ badgeId: this.badge.badgeId, badgeLv: level }]))
  }

  celebrate(ended: () => void): void {
    this.part('ndAnim', AnimHolder).play(RAISED, 1, ended)
  }

  didClick(): void {
    this.tapped(this.badge)
  }
}
