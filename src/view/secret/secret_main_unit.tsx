import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getItemPath } from '../../core/component/picture_paths'
import {
  amountsOf,
  Btn,
  ItemCell,
  Panel,
  Piece,
  PieceBtn,
  Rewards,
  Rich,
  Stamp,
  Stars,
  Txt,
} from '../../core/kit'
import { isTooSoon, text } from '../../mgrs/code_base/say'
import { type Adventureland, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { colorOfPower, DEFEAT, LandItem, moodBonus, taskOf } from './land'

export const layout = (
  <Panel is="card" width={688} padding={{ bottom: 8 }}>
    <node left={0} right={0} height={256}>
      <node name="ndFacts" cover>
        <ItemCell name="gear" left={22} top={22} />
        <Txt name="txtTitle" as="rowTitle" left={142} top={18} width={380} overflow="shrink" />
        <node right={24} top={38}>
          <Stars name="stars" plain size={28} anchor={[1, 0.5]} />
        </node>
        <Rich name="rtGoal" as="note" role="note" left={142} top={58} />
        <row left={142} top={94} gap={8}>
          <Txt text={['推荐战力', 'Power', '권장 전투력']} as="note" role="note" />
          <Txt name="txtPower" as="label" />
          <node width={8} />
          <Txt text={['装备几率', 'Gear chance', '장비 확률']} as="note" role="note" />
          <Txt name="txtRate" as="label" />
          <row name="ndBonus">
            <Piece is="mark-better" width={26} height={26} />
            <Txt name="txtBonus" as="label" role="enough" />
          </row>
        </row>
        <Rewards name="prize" size={84} left={22} bottom={18} width={340} />
      </node>
      <PieceBtn name="btnMore" is="arrow-down" right={228} bottom={16} click="didClickMore" clickDelay={0} />
      <Btn name="btnFight" right={20} bottom={16} width={204} click="didClickFight">
        <row y={5} gap={4}>
          <Txt text={['探索', 'Go', '탐험']} as="button" dark />
          <sprite name="spCost" width={40} height={40} />
          <Txt name="txtCost" as="count" dark />
        </row>
      </Btn>
      <node name="ndPlayed" right={20} bottom={16} width={204} height={84}>
        <Stamp name="won" text={['已通关', 'Cleared', '클리어']} />
        <Stamp name="lost" text={['已放弃', 'Given up', '포기']} />
      </node>
    </node>
    <column name="ndMore" left={22} right={22} gap={8} align="start" padding={{ bottom: 20 }} hidden>
      <Piece is="line" left={0} right={0} height={2} />
      <Rich name="rtDescription" as="label" width={644} />
      <Txt text={['可能找到', 'You may find', '발견 가능']} as="note" role="note" />
      <Rewards name="finds" size={76} width={644} />
    </column>
  </Panel>
)

const [OPEN, WON] = [0, 1]
const UNNAMED_GOAL = 1003113

/** A land of the list: its task, what it asks and what it gives. */
export class secret_main_unit extends BaseComponent {
  readonly wide = true
  private land: Adventureland.LandListData | undefined
  private index = 0

  override initWidget(): void {
    this.picture('spCost', getItemPath(LandItem.point))
    this.addStateLister(() => this.showRate(), 'MsgRenewFeelingRsp')
  }

  initData(index: number, land: Adventureland.LandListData): void {
    const { passId, passPower, bossIndex, equipId, status } = land
    const row = Config('adventureland')?.[passId]
    if (!row) console.error('There is no secret land', passId)
    const { boss, title, description } = taskOf(land)
    const { land: before } = this
    const isSame = before?.passId === passId && before.bossIndex === bossIndex && before.equipId === equipId
    if (!isSame) this.unfold(false)
    this.index = index
    this.land = land

    this.part('ndFacts').opacity = status === OPEN ? 255 : 150
    this.shown('btnFight', status === OPEN && !!row)
    this.shown('ndPlayed', status !== OPEN)
    this.shown('won', status === WON)
    this.shown('lost', status !== WON)

    this.part('gear', common_itemicon_unit).setData({ id: equipId })
    this.write('txtTitle', title)
    this.write('rtDescription', description)
    this.write('rtGoal', row?.condition === 1 ? text(UNNAMED_GOAL) : text(DEFEAT, boss))
    this.write('txtPower', passPower)
    zqx.CodeBase.getColorCfg(this.part('txtPower', Label), colorOfPower(passPower))
    this.write('txtCost', `x${row?.challenge ?? 0}`)
    this.part('stars', Stars).show(row?.difficulty ?? 0)
    this.part('prize', Rewards).show([...amountsOf(row?.otherReward), { id: equipId, count: 1 }])
    this.part('finds', Rewards).show(row?.show?.map((id) => ({ id, count: 0 })))
    this.showRate()
  }

  didClickMore(): void {
    this.unfold(!this.part('ndMore').active)
  }

  didClickFight(): void {
    if (!this.land || isTooSoon(Proto_MAP.Adventureland.MsgRefreshLandListReq)) return
    const { passId, passPower: recPower } = this.land
    const rate = this.baseRate + moodBonus()
    zqx.ViewMgr.showUI('secret_fight_pop', null, 0, { passId, rate, pos: this.index + 1, recPower })
  }

  private get baseRate(): number {
    return (Config('adventureland')?.[this.land?.passId ?? 0]?.weight ?? 0) / 100
  }

  private showRate(): void {
    this.write('txtRate', `${this.baseRate}%`)
    this.write('txtBonus', `(+${moodBonus()}%)`)
    this.shown('ndBonus', moodBonus() !== 0)
  }

  private unfold(open: boolean): void {
    this.shown('ndMore', open)
    this.part('btnMore').rotation = open ? 180 : 0
  }
}
