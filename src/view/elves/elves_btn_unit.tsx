import { Sprite } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { lightSlot, Piece, Slot } from '../../core/kit'
import { refuse, text } from '../../mgrs/code_base/say'
import { skinAtlas } from '../../skin/atlas'
import { zqx } from '../../zqx'
import { levelOfButton, roleLevel } from './gates'

export const layout = (
  <Slot iconName="spIcon" label="txtName" click="didClickTab">
    <Piece name="ndLock" is="lock" x={30} y={0} hidden />
    <Piece name="ndRed" is="dot" x={38} y={44} hidden />
  </Slot>
)

const FIRST_NAME = 1001205
const ICONS = ['icon-creature', 'cur-exp', 'icon-battle', 'star-gold', 'icon-event'] as const
const STAR_TAB = 3
const STAR_BUTTON = 1087
const OPENS_AT = 1001114

/** A tab of the creature screen. */
export interface ElvesTab {
  /** It is the chosen one and taps itself. */
  select: boolean
  uid: number | undefined
  click: (tab: number) => void
}

/** Shows a tab of the creature screen, and whether the creature can grow there. */
export class elves_btn_unit extends BaseComponent {
  private index = 0
  private tab: ElvesTab | undefined

  override initWidget(): void {
    this.addStateLister(
      ({ list, uid }) => this.showRed(list.includes(this.index) ? uid : undefined),
      'elvesBtn',
    )
  }

  initData(index: number, tab: ElvesTab): void {
    this.index = index
    this.tab = tab
    this.write('txtName', text(FIRST_NAME + index))
    this.part('spIcon', Sprite).spriteFrame = skinAtlas.getSpriteFrame(ICONS[index]!)
    this.shown('ndLock', this.locked)
    this.light(false)
    this.showRed(tab.uid)
    if (tab.select) tab.click(index)
  }

  light(chosen: boolean): void {
    lightSlot(this.node, chosen)
  }

  didClickTab(): void {
    if (this.locked) refuse(OPENS_AT, levelOfButton(STAR_BUTTON))
    else this.tab?.click(this.index)
  }

  private get locked(): boolean {
    return this.index === STAR_TAB && roleLevel() < levelOfButton(STAR_BUTTON)
  }

  private showRed(uid: number | undefined): void {
    const { getUpgradeAllRedPoint, getUpgradeStarAllRedPoint, getEvolutionAllRedPoint } =
      zqx.DataMgr.getDataInst('Spirit')
    const looks = [
      undefined,
      getUpgradeAllRedPoint,
      undefined,
      getUpgradeStarAllRedPoint,
      getEvolutionAllRedPoint,
    ]
    this.shown('ndRed', uid !== undefined && !!looks[this.index]?.(uid))
  }
}
