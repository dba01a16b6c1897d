import { Sprite } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getCellHeadPath } from '../../core/component/picture_paths'
import { SpriteList } from '../../core/component/sprite_list'
import { CELL, CellFrame, CellShade, Piece, pressable, Txt } from '../../core/kit'
import { Growth } from '../../mgrs/code_base/creatures'
import { text } from '../../mgrs/code_base/say'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { elvesFlags } from './events'
import { levelOfSlot, roleLevel } from './gates'

export const layout = (
  <node width={CELL} height={CELL} use={pressable('didClickSlot')}>
    <Piece name="ndLight" is="row-on" width={CELL + 14} height={CELL + 14} hidden />
    <CellFrame name="ndFrame" />
    <sprite name="spHead" y={2} width={84} height={84} />
    <Txt name="txtLevel" as="count" dark anchor={[1, 0.5]} x={CELL / 2 - 7} y={-35} />
    <Piece name="ndEmpty" is="plus" scale={0.7} hidden />
    <node name="ndLock" cover hidden>
      <CellShade />
      <Piece is="lock" y={12} />
      <Txt name="txtLock" as="count" dark y={-30} width={92} align="center" overflow="shrink" />
    </node>
    <Piece name="ndRed" is="dot" right={-6} top={-6} hidden />
  </node>
)

const FROM_LEVEL = 1001811

export interface StripSlot {
  creature: BaseType.CardInfo | undefined
  /** It is chosen as soon as it is shown. */
  tap?: boolean
}

/** A slot of the battle-team strip. */
export class elves_system_elvesBattle_unit extends BaseComponent {
  private slot = 0
  private creature: BaseType.CardInfo | undefined

  override initWidget(): void {
    this.addStateLister(() => this.showRed(), 'MsgUpdateOneCardDataRsp')
    this.addStateLister(() => this.showRed(), 'MsgRoleAttrUpdate')
    this.addStateLister(() => this.renew(), 'MsgUpdateCardBagRsp')
    this.addStateLister(({ uid, bol }) => this.select(uid, bol), 'selectModel')
    this.addStateLister((change) => this.hideHead(change), 'hideModel')
    this.addStateLister((uid) => uid === this.creature?.uid && this.didClickSlot(), 'detailsClickEvles')
  }

  initData(slot: number, { creature, tap }: StripSlot): void {
    this.slot = slot
    this.creature = creature && this.stored(creature.uid)
    const locked = roleLevel() < levelOfSlot(slot)
    this.light(false)
    this.shown('ndLock', locked)
    this.shown('ndEmpty', !locked && !this.creature)
    this.shown('ndRed', false)
    this.write('txtLock', text(FROM_LEVEL, levelOfSlot(slot)))
    this.showHead()
    this.showLevel()
    if (locked || !this.creature) return
    if (tap) this.didClickSlot()
    this.showRed()
  }

  didClickSlot(): void {
    elvesFlags.isBackBagElves = false
    const data = { cfg: this.creature, id: this.slot }
    zqx.NewStore.triggerDesignListener('elvesBattle', { data, sprite: this })
  }

  light(on: boolean): void {
    this.shown('ndLight', on)
  }

  private stored = (uid: number) => zqx.NewStore.getData('bagInfo').cardUidData?.[uid]

  private showHead(): void {
    const { id = 0 } = this.creature ?? {}
    this.part('ndFrame', SpriteList).index = Config('card')?.[id]?.quality ?? 0
    const head = this.part('spHead', Sprite)
    head.node.active = !!this.creature
    this.autoSetSprite(head, getCellHeadPath(id), undefined, false, true)
  }

  private showLevel(): void {
    const { creature } = this
    this.write(
      'txtLevel',
      creature ? `lv.${zqx.CodeBase.getElvesValueFunc(creature.uid, Growth.LEVEL).value}` : '',
    )
  }

  private showRed(): void {
    const { getMainTeamElvesFunc, getElvesAllRedPoint } = zqx.DataMgr.getDataInst('Spirit')
    const { uid } = this.creature ?? {}
    if (uid && getMainTeamElvesFunc(uid)) this.shown('ndRed', getElvesAllRedPoint(uid))
  }

  /** The creature has grown, or is another species now. */
  private renew(): void {
    const before = this.creature
    const creature = before && this.stored(before.uid)
    if (!creature) return
    this.creature = creature
    this.showLevel()
    if (creature.id !== before.id) this.showHead()
  }

  private select(uid: number | undefined, on: boolean): void {
    const mine = !!this.creature && this.creature.uid === uid
    this.light(mine && on)
    if (!mine || !elvesFlags.isClickBackpack) return
    // First, since the choice comes back here.
    elvesFlags.isClickBackpack = false
    this.didClickSlot()
  }

  private hideHead({ allShow, hide, id }: { allShow?: boolean; hide: boolean; id: number }): void {
    if (!this.creature) return
    if (allShow) this.shown('spHead', true)
    else if (this.creature.id === id) this.shown('spHead', hide)
  }
}
