import { getItemPath } from '../../core/component/picture_paths'
import { Btn, Buttons, Pop, Rewards, Stage, Strip, Txt } from '../../core/kit'
import { askBattle } from '../../entity/ask_battle'
import { tell } from '../../mgrs/code_base/say'
import { curLand } from '../../mgrs/code_base/secret_land'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { chosenTeam, healthOf, LandItem, speciesName } from './land'
import { PlotType } from './plots'

export const layout = (
  <Pop gap={14}>
    <Stage name="stage" land="glade" width={552} height={260}>
      <Strip is="pill" right={20} top={20} height={48} gap={6} padding={{ left: 6, right: 16 }}>
        <sprite name="spCard" width={40} height={40} />
        <Txt name="txtCards" as="count" dark />
      </Strip>
    </Stage>
    <Rewards name="foes" named columns={3} />
    <Txt
      name="txtBossHint"
      text={[
        '必杀卡对首领无效',
        'Knockout cards don’t work on a boss',
        '필살 카드는 보스에게 통하지 않습니다',
      ]}
      as="label"
      role="short"
    />
    <Buttons>
      <Btn name="btnKill" text={['必杀', 'Knock out', '필살']} click="didClickKill" />
      <Btn text={['战斗', 'Fight', '전투']} kind="gold" click="didClickFight" />
    </Buttons>
  </Pop>
)

const [FIGHT, KILL] = [1, 2]
const ALL_FALLEN = 1003131

interface Encounter {
  /** A row of `adventurelandrobot`. */
  bossId: number
  type: number
  pos: number
  team: number
}

/** Shows who guards a plot; they are fought, or knocked out with a card. */
export class secret_monster_sys extends view_base {
  private encounter!: Encounter

  override initData(encounter: Encounter): void {
    this.encounter = encounter
  }

  override initWidget(): void {
    const pool = Config('adventurelandrobot')?.[this.encounter.bossId]
    const isBoss = this.encounter.type === PlotType.boss
    const cards = curLand()?.seckillCard ?? 0
    this.write('txtTitle', speciesName(pool?.bosscard))
    if (pool) this.part('stage', Stage).show(pool.bosscard, { name: '' })
    this.part('foes', Rewards).show(
      pool?.monstercard.map((id) => ({ id, count: 0 })),
      () => {},
    )
    this.picture('spCard', getItemPath(LandItem.killCard))
    this.write('txtCards', `${cards}/1`)
    this.shown('btnKill', !isBoss && cards > 0)
    this.shown('txtBossHint', isBoss)
  }

  didClickFight(): void {
    const health = healthOf(chosenTeam())
    if (health.length && health.every((left) => left === 0)) tell(ALL_FALLEN)
    else this.ask(FIGHT)
    this.close()
  }

  didClickKill(): void {
    this.ask(KILL)
    this.close()
  }

  private ask(type: number): void {
    const { pos, team: teamIndex } = this.encounter
    askBattle(() => zqx.Net.request(Proto_MAP.Adventureland.MsgLandZuvoBattleReq, { pos, teamIndex, type }))
  }
}
