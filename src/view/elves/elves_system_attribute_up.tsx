import { Piece, painted, RoundBtn, Txt } from '../../core/kit'
import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import type { BaseType } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { elves_face_unit } from './elves_face_unit'
import { elves_gear_unit } from './elves_gear_unit'
import { elvesFlags, openOver } from './events'
import { type GearKind, hasStones, openGear } from './gear_ways'
import { rosterRoom } from './roster_room'

export const layout = (
  <node cover use={painted('card')}>
    <prefab is="elves_face_unit" name="face" cover />
    <column left={14} bottom={14} gap={6}>
      <RoundBtn name="btnDetails" icon="search" text={['详情', 'Details', '상세']} click="didClickXQ" />
      <RoundBtn
        name="btnRoster"
        icon="icon-creature"
        text={['背包', 'Roster', '보관함']}
        click="didClickJLBB"
      >
        <Txt name="txtRoom" as="label" role="note" anchor={[0, 0.5]} x={52} y={6} />
      </RoundBtn>
    </column>
    <column right={14} bottom={14} gap={6} align="end">
      <prefab is="elves_gear_unit" name="gear" scale={0.86} />
      <row gap={6}>
        <RoundBtn
          name="btnStones"
          icon="cur-diamond"
          text={['力量石', 'Stones', '힘의 돌']}
          click="didClickPLS"
        />
        <RoundBtn icon="icon-bag" text={['携带', 'Held', '소지품']} click="didClickXDQ" />
      </row>
    </column>
    <row left={24} top={82} gap={6}>
      <Piece is="icon-rank" width={36} height={36} />
      <Txt name="txtRank" as="number" role="stressed" />
    </row>
  </node>
)

const IN_NO_TEAM = 1002570

/** The creature on show, with the ways to its details, its gear and the roster. */
export class elves_system_attribute_up extends view_base {
  private readonly face = this.part('face', elves_face_unit)
  private uid = 0

  override initData(uid: number): void {
    this.shown('btnStones', hasStones())
    this.setData(uid)
  }

  override initWidget(): void {
    for (const message of ['MsgUpdateCardDataRsp', 'MsgUpdateCardBagRsp', 'MsgCardEquipListRsp'] as const)
      this.addStateLister(() => this.setData(this.uid), message)
    this.addStateLister(() => this.showRoom(), 'MsgBuyGridRsp')
  }

  private get creature(): BaseType.CardInfo | undefined {
    return zqx.NewStore.getData('bagInfo').cardUidData?.[this.uid]
  }

  setData(uid: number): void {
    const before = this.uid
    this.uid = uid
    const { creature } = this
    if (!creature) return
    if (!creature.enter) {
      zqx.NewStore.triggerDesignListener('selectModel', { uid: before, bol: false })
      zqx.NewStore.triggerDesignListener('clickTeamElvesJudge', undefined)
    }
    this.showRoom()
    this.face.setData(creature, 'lv.', growthOf(creature, Growth.EVOLUTION).value)
    this.write('txtRank', `${growthOf(creature, Growth.RANK).value}`)
    const open = zqx.DataMgr.getDataInst('Spirit').getMainTeamElvesFunc(uid)
    this.part('gear', elves_gear_unit).setData({ uid, open, click: () => this.openGear('equipment') })
    if (elvesFlags.openDetails) this.didClickXQ()
  }

  private showRoom(): void {
    const { held, room } = rosterRoom()
    this.write('txtRoom', `(${held}/${room})`)
  }

  didClickXQ(): void {
    const { creature } = this
    if (!creature) return
    const data = { id: creature.id, type: 1, uid: creature.uid }
    const details = zqx.ViewMgr.getUIJsByName('elves_system_details_sys')
    if (details) details.initData(data)
    else openOver('elves_system_details_sys', data)
  }

  didClickJLBB(): void {
    const teamNum = (this.creature?.etype || 1) - 1
    openOver('elves_system_backpack_sys', { data: this.uid, teamNum, first: true })
  }

  didClickXDQ(): void {
    this.openGear('carried')
  }
  didClickPLS(): void {
    this.openGear('stones', this.creature?.enter ? undefined : IN_NO_TEAM)
  }

  private openGear(kind: GearKind, refusal?: number): void {
    if (this.creature) openGear(kind, { data: this.creature }, refusal)
  }
}
