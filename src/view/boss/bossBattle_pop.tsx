import { levelText, painted, Rewards, Stage, Stamp, Txt } from '../../core/kit'
import { askBattle } from '../../entity/ask_battle'
import { globals, HOME_SCENE } from '../../global'
import { isMe, roleData } from '../../mgrs/code_base/role'
import { refuse, text } from '../../mgrs/code_base/say'
import { Proto_MAP, type RankList } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openRules } from '../common/open_rules'
import { BossScreen, BossView, damageOf, NO_ATTEMPTS, NOBODY, RANKED, REWARDS_WAY } from './boss_view'
import { Prizes } from './prizes'

const [NAME, RULES] = [1002481, 1002480]
const LUCKY = [0, 1, 2]

export const layout = (
  <BossScreen
    title={NAME}
    sceneHeight={420}
    height={148}
    scene={[
      <Stage name="stage" land="dusk" aside={70} cover />,
      <Stamp name="ndBeaten" text={['已击败', 'Defeated', '처치 완료']} scale={1.5} hidden />,
    ]}
  >
    <node cover use={painted('card')}>
      <Txt text={['幸运奖励', 'Lucky draw', '행운 보상']} as="label" role="note" left={24} top={12} />
      <Rewards name="luckyPrize" size={80} left={24} width={340} bottom={18} />
      <column right={24} centerY={3} gap={4}>
        {LUCKY.map((at) => (
          <Txt name={`txtLucky${at}`} as="label" width={260} height={34} valign="center" overflow="shrink" />
        ))}
      </column>
    </node>
  </BossScreen>
)

const [GO, FIGHT, OVER] = [1001123, 1002239, 1002068]

/** The boss that is on, with what the tables say of its present creature. */
function currentBoss() {
  const { bossInfo } = zqx.NewStore.getData('BossInfo')
  if (!bossInfo) return undefined
  const row = Config('boss')?.[bossInfo.id]
  const at = bossInfo.index - 1
  return {
    ...bossInfo,
    hours: row?.activeid ?? 0,
    species: [row?.cardid ?? []].flat()[at],
    ranktype: row?.ranktype?.[at],
    luckyPrize: row?.luckyreward?.[at],
  }
}

const isInTheCity = () => zqx.SceneMgr.getCurMapId() === HOME_SCENE

/** The boss of this server, who stands in the city. */
export class bossBattle_pop extends BossView {
  protected readonly fights = 8
  /** When the window closes that was open as the boss was first shown. */
  private endsAt: number | undefined

  override initWidget(): void {
    super.initWidget()
    this.write('txtAttack', text(isInTheCity() ? FIGHT : GO))
    this.addStateLister(
      ({ type, list }) => type === currentBoss()?.ranktype && this.drawRanks(list),
      'MsgGetRankListRsp',
    )
    this.nowAndAt(this.draw, 'MsgWorldBossInfoRsp')
  }

  clickAttackFunc(): void {
    if (!isInTheCity()) {
      zqx.ViewMgr.closeAllUI()
      return zqx.SceneMgr.enterScene(HOME_SCENE, { toBoss: true })
    }
    const boss = currentBoss()
    if (!boss || (this.endsAt ?? 0) <= zqx.CodeBase.getServTime()) return refuse(OVER)
    if (this.fightsLeft <= 0) return refuse(NO_ATTEMPTS)
    if (askBattle(() => zqx.Net.request(Proto_MAP.WorldBoss.MsgBossBattleReq, { id: boss.id }))) this.close()
  }

  clickPrizes(): void {
    const { ranktype, index, id } = currentBoss() ?? {}
    zqx.CodeBase.openDesignatedUI(REWARDS_WAY, { type: Prizes.worldBoss, ranktype, index, id })
  }

  clickRules(): void {
    openRules(NAME, RULES)
  }

  private draw(): void {
    const boss = currentBoss()
    if (!boss) return
    const { hp, maxhp, luck, ranktype } = boss
    if (this.endsAt === undefined) this.readWindow(boss.hours)
    const stage = this.part('stage', Stage)
    stage.showLand(`${globals.ResNetPath}boss/city`)
    stage.show(boss.species, { line: levelText(Config('worldboss')?.[boss.bossId]?.lv) })
    this.showHealth(hp, maxhp)
    this.shown('ndBeaten', hp <= 0)
    this.part('luckyPrize', Rewards).show(boss.luckyPrize)
    for (const at of LUCKY) this.write(`txtLucky${at}`, `${at + 1}. ${luck[at]?.name ?? text(NOBODY)}`)
    if (ranktype) zqx.Net.request(Proto_MAP.RankList.MsgGetRankListReq, { type: ranktype })
  }

  private readWindow(hours: number): void {
    const end = zqx.CodeBase.getActOpenData(hours)
    this.endsAt = zqx.CodeBase.curSecondToTimestamp(end)
    this.countDown(end, OVER)
  }

  private drawRanks(list: readonly RankList.RankData[]): void {
    const { name } = roleData()
    const own = list.slice(0, RANKED).find(({ roleId }) => isMe(roleId))
    const { myDamage = 0 } = zqx.NewStore.getData('BossInfo')
    this.showRanks(list, { name, value: own ? damageOf(own) : myDamage })
  }
}
