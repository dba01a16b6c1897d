import type { NodeRecord } from '#engine'
import {
  Banner,
  Btn,
  BtnFace,
  type Caption,
  Panel,
  Piece,
  PieceBtn,
  Pop,
  RoundBtn,
  Txt,
} from '../../../core/kit'
import { isBtnOpen } from '../../../mgrs/code_base/buttons'
import { usesLeft } from '../../../mgrs/code_base/counts'
import { guildId, hasGuild } from '../../../mgrs/code_base/guild'
import { roleData } from '../../../mgrs/code_base/role'
import { refuse, text } from '../../../mgrs/code_base/say'
import { Proto_MAP, type RankList } from '../../../protocol'
import { zqx } from '../../../zqx'
import { openRules } from '../../common/open_rules'
import { view_base } from '../../view_base'
import { type Boxes, Way } from '../race'
import { hearBoxes } from './boxes'
import { askRanking, Board, GUILDS, NOT_RANKED } from './rankings'

const Figure = ({ name, text }: { name: string; text: Caption }): NodeRecord => (
  <Panel is="inset" width={176} padding={{ top: 12, bottom: 14 }}>
    <Txt text={text} as="note" />
    <Txt name={name} as="number" width={160} height={40} align="center" valign="center" overflow="shrink" />
  </Panel>
)

export const layout = (
  <Pop title={['公会竞速', 'Guild race', '길드 경주']} gap={20}>
    <Banner
      name="banner"
      wash="leaf"
      hero="hare"
      things={['chest-9', 'boots-5']}
      focus="right"
      line={['为公会而跑！', 'Run for your guild!', '길드를 위해 달려요!']}
      width={552}
    >
      <PieceBtn name="btnHelp" is="help" click="clickDescView" left={8} bottom={8} scale={0.85} />
    </Banner>
    <row gap={12}>
      <Figure name="txtPlace" text={['公会排名', 'Guild rank', '길드 순위']} />
      <Figure name="txtGuildScore" text={['公会积分', 'Guild score', '길드 점수']} />
      <Figure name="txtBest" text={['我的最高分', 'Your best', '내 최고 점수']} />
    </row>
    <row gap={44}>
      <RoundBtn icon="icon-guild" text={['公会榜', 'Guilds', '길드']} click="clickOpenGuildRanking" />
      <RoundBtn icon="icon-rank" text={['成员榜', 'Members', '길드원']} click="clickOpenRoleRanking" />
      <RoundBtn icon="icon-gift" text={['奖励', 'Prizes', '보상']} click="clickOpenYLView" />
      <RoundBtn icon="chest-shut" text={['宝箱', 'Chests', '상자']} click="clickRwdBoxView">
        <Piece name="spBoxRed" is="dot" right={0} top={0} hidden />
      </RoundBtn>
    </row>
    <column gap={8}>
      <Txt name="txtRuns" as="label" />
      <Btn name="btnRun" text={['开跑', 'Run', '출발']} kind="gold" as="wide" click="clickOpenGameView" />
    </column>
  </Pop>
)

const [BUTTON, RUNS] = [1116, 12]
const [RUNS_LEFT, CLOSED, NONE_LEFT, JOIN_A_GUILD] = [1002479, 1003171, 1002333, 1001180]
const [RACE, RULES] = [1003178, 1003185]

const runsLeft = () => usesLeft(RUNS)

/** Why the player can't run now. */
function hindrance(): number | undefined {
  if (!isBtnOpen(BUTTON)) return CLOSED
  if (!hasGuild()) return JOIN_A_GUILD
  return runsLeft() > 0 ? undefined : NONE_LEFT
}

/** The way into the guild race, its rankings and its boxes. */
export class guild_match_pop extends view_base {
  private box: Boxes = [0, 0]
  private maxScore = 0

  override initWidget(): void {
    this.addStateLister(({ maxScore }) => {
      this.maxScore = maxScore
      this.write('txtBest', Math.floor(maxScore))
    }, 'MsgRunInfoRsp')
    hearBoxes(this, (box) => this.keepBoxes(box))
    this.addStateLister(({ list }) => this.showPlace(list), 'MsgAllianceRankListRsp')
    this.part('banner', Banner).show({ title: roleData().aname || RACE })
    this.follow(this.showRuns)
    this.nowAndAt(this.ask, 'NetReconnected')
  }

  private ask(): void {
    zqx.Net.request(Proto_MAP.AllianceRun.MsgRunInfoReq)
    askRanking(GUILDS)
  }

  private showRuns(): void {
    this.write('txtRuns', isBtnOpen(BUTTON) ? text(RUNS_LEFT, runsLeft()) : text(CLOSED))
    this.part('btnRun', BtnFace).show(hindrance() ? 'grey' : 'gold')
  }

  private keepBoxes(box: Boxes): void {
    this.box = box
    this.shown('spBoxRed', box.some(Boolean))
  }

  private showPlace(guilds: RankList.AllianceRankData[]): void {
    const at = guilds.findIndex(({ aid }) => aid === guildId())
    this.write('txtPlace', at < 0 ? text(NOT_RANKED) : at + 1)
    this.write('txtGuildScore', guilds.length ? Math.floor(guilds[at]?.rankValue[0] ?? 0) : text(NOT_RANKED))
  }

  clickOpenGameView(): void {
    const why = hindrance()
    if (why) return refuse(why)
    zqx.CodeBase.openDesignatedUI(Way.run, { box: this.box, maxScore: this.maxScore })
    this.close()
  }

  clickOpenGuildRanking(): void {
    zqx.CodeBase.openDesignatedUI(Way.ranking, { type: Board.guilds })
  }
  clickOpenRoleRanking(): void {
    zqx.CodeBase.openDesignatedUI(Way.ranking, { type: Board.members })
  }
  clickOpenYLView(): void {
    zqx.CodeBase.openDesignatedUI(Way.ranking, { type: Board.prizes })
  }

  clickRwdBoxView(): void {
    zqx.CodeBase.openDesignatedUI(Way.boxes, { num: this.box })
  }

  clickDescView(): void {
    openRules(RACE, RULES)
  }
}
