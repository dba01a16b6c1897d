import type { Content, NodeRecord } from '#engine'
import { type Caption, FullView, Landscape, Strip, Txt } from '../../core/kit'
import { refuse, type Translated } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { openRules } from '../common/open_rules'
import { view_base } from '../view_base'
import { getRuinsPath, type RuinsGame } from './games'

const [HUB_WAY, CONFIRM_WAY] = [228, 232]
const REALLY_LEAVE = 1003336
const MIXED_UP: Translated = [
  '这一局出了差错，只好到此为止',
  'Something got mixed up, so this game is over',
  '문제가 생겨 이번 게임은 여기서 끝납니다',
]

/** What may lie over a game: the rules, the goal and the result. */
const POP_UPS = [
  'common_actDescribe_pop',
  'ancientRuins_desert_game_YL_pop',
  'ancientRuins_reward_pop',
] as const

/** A game's things, one under the other, before the picture of its place. */
export const GameView = ({ game, children }: { game: RuinsGame; children: Content }): NodeRecord => (
  <FullView title={game.name} help="showRules" back="leave">
    <Landscape name="place" land="dusk" cover />
    <column centerX={0} bottom={40} gap={20}>
      {children}
    </column>
  </FullView>
)

/** A number of the running game under its name. */
export const Reading = ({ name, text }: { name: string; text: Caption }): NodeRecord => (
  <Strip is="pill" height={60} gap={16} padding={{ left: 24, right: 24 }}>
    <Txt text={text} as="label" role="note" dark />
    <Txt
      name={name}
      as="number"
      role="stressed"
      dark
      width={96}
      height={40}
      align="center"
      valign="center"
      overflow="shrink"
    />
  </Strip>
)

/** What both games share: the rules, and the ways out. A game that loses its connection is given up. */
export abstract class RuinsGameView extends view_base {
  protected abstract readonly game: RuinsGame
  protected over = false

  override initWidget(): void {
    this.part('place', Landscape).showLand(getRuinsPath(`${this.game.place}/ground`))
    this.addStateLister((givenUp) => {
      this.close()
      if (!givenUp) zqx.CodeBase.openDesignatedUI(HUB_WAY)
    }, 'ancientRunis_out')
    this.addStateLister(() => {
      for (const popUp of POP_UPS) zqx.ViewMgr.closeUI(popUp)
      this.backToHub()
    }, 'NetReconnected')
  }

  showRules(): void {
    openRules(this.game.name, this.game.rules)
  }

  leave(): void {
    if (this.over) this.backToHub()
    else zqx.CodeBase.openDesignatedUI(CONFIRM_WAY, { desc: REALLY_LEAVE })
  }

  /** The server's game is another one, and no message tells it. */
  protected giveUp(): void {
    if (this.over) return
    this.over = true
    refuse(MIXED_UP)
    this.backToHub()
  }

  private backToHub(): void {
    zqx.NewStore.triggerDesignListener('ancientRunis_out')
  }
}
