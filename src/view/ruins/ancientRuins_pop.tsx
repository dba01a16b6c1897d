import { Choice } from '../../core/component/choice'
import { Pending } from '../../core/component/pending'
import { Btn, Buttons, Panel, Pop, Rewards, Rich, Txt } from '../../core/kit'
import { usesLeft } from '../../mgrs/code_base/counts'
import { refuse, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { textColor } from '../../skin/look'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { DESERT, GAMES, type RuinsGame, tiersOf } from './games'
import { RuinsDoor } from './ruins_door'

export const layout = (
  <Pop width={688} gap={20} title={['远古遗迹', 'Ancient ruins', '고대 유적']}>
    <row gap={20} padding={{ top: 8, bottom: 20 }}>
      {GAMES.map(({ place }) => (
        <RuinsDoor name={place} />
      ))}
    </row>
    <Rich name="rtAbout" width={600} align="center" />
    <Panel is="inset" width={604} padding={16} gap={16}>
      <Rewards name="preview" size={96} />
      <row gap={20}>
        <Btn as="small" width={220} text={['排行榜', 'Rankings', '랭킹']} click="showRanking" />
        <Btn as="small" width={220} text={['奖励一览', 'All rewards', '보상 목록']} click="showTiers" />
      </row>
    </Panel>
    <Txt name="txtTries" as="label" />
    <Buttons>
      <Btn name="btnSweep" text={['扫荡', 'Skip', '소탕']} click="sweep" hidden />
      <Btn kind="gold" width={280} text={['挑战', 'Challenge', '도전']} click="challenge" />
    </Buttons>
  </Pop>
)

const [RANKING_WAY, TIERS_WAY] = [233, 241]
const [TRIES_LEFT, ABOUT, NO_TRIES] = [1001189, 1003327, 1003340]

/** The way into the two games of the ruins, one shown at a time. */
export class ancientRuins_pop extends view_base {
  private readonly sweeping = new Pending(this)
  private readonly doors = new Choice<RuinsGame>(
    GAMES.map(({ place }) => this.part(place, RuinsDoor)),
    { chosen: () => this.draw() },
  )

  override initWidget(): void {
    this.doors.show(GAMES)
    this.doors.mark(0)
    this.follow(this.draw)
    this.addStateLister(({ isMopUp }) => this.shown('btnSweep', isMopUp === 1), 'MsgGetMopInfoRsp')
    zqx.Net.request(Proto_MAP.AncientRuins.MsgGetMopInfoReq, {})
  }

  showRanking(): void {
    zqx.CodeBase.openDesignatedUI(RANKING_WAY, { type: this.doors.index })
  }

  showTiers(): void {
    zqx.CodeBase.openDesignatedUI(TIERS_WAY, { type: this.doors.index })
  }

  sweep(): void {
    if (!this.tries) return refuse(NO_TRIES)
    this.sweeping.ask(Proto_MAP.AncientRuins.MsgRuinsMopUpReq, { type: this.game.type })
  }

  challenge(): void {
    if (!this.tries) return refuse(NO_TRIES)
    this.close()
    zqx.CodeBase.openDesignatedUI(this.game.way)
  }

  private get game(): RuinsGame {
    return this.doors.entry ?? DESERT
  }

  private get tries(): number {
    return Math.max(0, usesLeft(this.game.countGroup))
  }

  private draw(): void {
    const { game, tries } = this
    this.write('rtAbout', text(ABOUT, text(game.name)))
    this.write('txtTries', text(TRIES_LEFT, tries))
    this.part('txtTries').color = textColor.onPage[tries ? 'enough' : 'short']
    this.part('preview', Rewards).show(tiersOf(game)[0]?.reward)
  }
}
