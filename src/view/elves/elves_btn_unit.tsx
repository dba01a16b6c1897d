import { Sprite } from '#engine'
import { Piece, Slot } from '../../core/kit'
import { refuse, text } from '../../mgrs/code_base/say'
import { skinAtlas } from '../../skin/atlas'
import { zqx } from '../../zqx'
import { SlotTab } from '../common/slot_tab'
import { levelOfButton, roleLevel } from './gates'

export const layout = (
  <Slot iconName="spIcon" label="txtName" click="didClickTab">
    <Piece name="ndLock" is="lock" x={30} y={0} hidden />
    <Piece name="ndRed" is="dot" x={38} y={44} hidden />
  </Slot>
)

const FIRST_NAME = 1001205
const ICONS = ['icon-creature', 'arrow-up', 'icon-battle', 'star-gold', 'stat-magic'] as const
const STAR_TAB = 3
const STAR_BUTTON = 1087
const OPENS_AT = 1001114

/** A tab of the creature screen. */
export interface ElvesTab {
  uid: number | undefined
}

/** Shows a tab of the creature screen, and whether the creature can grow there. */
export class elves_btn_unit extends SlotTab<ElvesTab> {
  private uid: number | undefined

  override initWidget(): void {
    // A step that was taken may have been the last that was possible.
    this.follow(this.showRed)
    this.addStateLister(({ list, uid }) => this.look(list.includes(this.index) ? uid : undefined), 'elvesBtn')
  }

  protected draw({ uid }: ElvesTab): void {
    this.caption(text(FIRST_NAME + this.index))
    this.part('spIcon', Sprite).spriteFrame = skinAtlas.getSpriteFrame(ICONS[this.index]!)
    this.shown('ndLock', this.locked)
    this.look(uid)
  }

  didClickTab(): void {
    if (this.locked) refuse(OPENS_AT, levelOfButton(STAR_BUTTON))
    else this.didClick()
  }

  private get locked(): boolean {
    return this.index === STAR_TAB && roleLevel() < levelOfButton(STAR_BUTTON)
  }

  private look(uid: number | undefined): void {
    this.uid = uid
    this.showRed()
  }

  private showRed(): void {
    const { uid } = this
    const { getUpgradeAllRedPoint, getUpgradeStarAllRedPoint, getEvolutionAllRedPoint } =
      zqx.DataMgr.getDataInst('Spirit')
    const looks = [
      undefined,
      getUpgradeAllRedPoint,
      undefined,
      getUpgradeStarAllRedPoint,
      getEvolutionAllRedPoint,
    ]
    this.shown('ndRed', uid !== undefined && !this.locked && !!looks[this.index]?.(uid))
  }
}
