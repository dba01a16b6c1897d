import type { NodeProps, NodeRecord } from '#engine'
import { getItemPath } from '../../../core/component/picture_paths'
import { Btn, type Caption, CostBtn, Gauge, painted, QUICK, StatGrid, Txt, worded } from '../../../core/kit'
import { Growth, growthOf } from '../../../mgrs/code_base/creatures'
import { roleData } from '../../../mgrs/code_base/role'
import { refuse, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { levelsWithin } from '../../../rules/growth'
import { EXPERIENCE } from '../../../rules/refunds'
import { Config } from '../../../tables'
import { configNumber } from '../../../tables/config_value'
import { zqx } from '../../../zqx'
import type { Creature } from '../creature_panel'
import { statOf } from '../elves_system_attribute_unit'
import { roleLevel } from '../gates'
import { TopNote } from '../steps/top_note'
import { Block } from './block'

const TOP_LEVEL = 10166
const LEAP = 10
const LEVELS: Caption = ['升${str0}级', '+${str0} levels', '+${str0} 레벨']
const LEVEL = 1001233
const ABOVE_TRAINER = 1001458
const POOL_TOO_LOW = 1001457

/** Levels, which the trainer's pool of experience pays for. */
export class LevelBlock extends Block {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <StatGrid name="stats" left={0} right={0} top={0} />
        <node name="expPoolNode" left={0} right={0} top={192} bottom={0}>
          <node left={0} right={0} top={0} bottom={108} use={painted('inset')}>
            <Txt name="txtLevel" as="number" left={22} top={22} />
            <Gauge name="exp" left={130} right={22} top={26} />
            <Txt text={['经验池', 'EXP pool', '경험치 풀']} as="label" left={22} bottom={28} />
            <row right={22} bottom={22} gap={8}>
              <sprite name="spPool" width={48} height={48} />
              <Txt name="txtPool" as="number" />
            </row>
          </node>
          <row left={0} right={0} bottom={0} height={96} gap={12} share>
            <CostBtn name="btn_upgrade10" as="wide" pays={false} clickDelay={QUICK} />
            <Btn
              name="btn_upgrade1"
              as="wide"
              kind="gold"
              text={['升1级', '+1 level', '+1 레벨']}
              click={['didClickUpgradeFunc', '1']}
              clickDelay={QUICK}
            />
          </row>
        </node>
        <TopNote name="maxNode" height={250} left={0} right={0} bottom={0} />
      </node>
    )
  }

  protected draw(creature: Creature): void {
    const { value: level, exp } = growthOf(creature, Growth.LEVEL)
    const maxed = level >= configNumber(TOP_LEVEL)
    const rows = creature.attrList.slice(0, 6).map((cfg, at) => ({
      cfg,
      basicProperties: !maxed,
      cardData: zqx.CodeBase.getUpLevelFunc(creature.uid, 0, at),
    }))
    this.part('stats', StatGrid).show(rows.map(statOf))
    this.shown('expPoolNode', !maxed)
    this.part('maxNode', TopNote).show(maxed && ['已达到最高等级', 'Max level reached', '최고 레벨 달성'])
    this.picture('spPool', getItemPath(EXPERIENCE))
    this.write('txtPool', roleData().cardexp ?? 0)
    this.write('txtLevel', text(LEVEL) + level)
    this.part('exp', Gauge).show(exp, expAt(level), `${exp}/${expAt(level)}`)
    this.showLeap(level)
  }

  /** As many levels as the trainer's own and the pool allow. */
  private showLeap(from: number): void {
    const top = Math.min(from + LEAP, roleLevel(), configNumber(TOP_LEVEL))
    const { level, price } = levelsWithin(Config, from, top, roleData().cardexp ?? 0)
    const leap = () => this.didClickUpgradeFunc(undefined, `${LEAP}`)
    const button = this.part('btn_upgrade10', CostBtn)
    button.face.show('blue', worded(LEVELS, level - from))
    button.show({ id: EXPERIENCE, count: price }, leap, leap)
    button.node.active = level - from > 1
  }

  didClickUpgradeFunc(_event: unknown, levels: string): void {
    const { creature } = this
    if (!creature) return
    const level = growthOf(creature, Growth.LEVEL).value
    if (roleLevel() <= level) refuse(ABOVE_TRAINER)
    else if (expAt(level) > (roleData().cardexp ?? 0)) refuse(POOL_TOO_LOW)
    else this.step.ask(Proto_MAP.Card.MsgCardUpLvReq, { uid: creature.uid, lv: Number(levels) })
  }
}

const expAt = (level: number) => Config('cardlevel')?.[level]?.exp ?? 0
