import { BaseComponent } from '../../core/component/base_component'
import { RedPoint } from '../../core/component/red_point'
import { Badge, CountLine, MODE_LINES, ModeCard, Piece, PieceBtn, pressable, Txt } from '../../core/kit'
import { globals } from '../../global'
import { text } from '../../mgrs/code_base/say'
import { onDark } from '../../skin/on_dark'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openRules } from '../common/open_rules'
import { enterMode } from './enter_mode'
import { Button, barrierOf, type Mode, newsOf, Row, usesOf, Way } from './mode_card'

const RULES = 1001422
const WHY = { day: 1003902, level: 1002228, closed: 1003171 }
const [SHORT, STRESSED] = [5, 6]
/** The rule of buttons that also ask for a trainer's rank. */
const RANK = 10

export const layout = (
  <node width={712} height={256}>
    <ModeCard name="card" use={pressable('didClickOpenView')}>
      <column {...MODE_LINES} gap={2} align="start">
        <CountLine name="count" text={['今日', 'Today', '오늘']} height={48} />
        <row height={46} gap={6}>
          <Piece is="icon-clock" width={34} height={34} />
          <Txt name="txtTime" as="mapName" dark />
        </row>
      </column>
      <Txt
        name="txtDes"
        size={24}
        left={26}
        bottom={16}
        width={566}
        height={38}
        valign="center"
        overflow="shrink"
      />
    </ModeCard>
    <Badge name="redPoint" right={8} top={5} />
    <PieceBtn name="btnRule" is="help" click="didClickOpenItem" x={296} y={-78} scale={0.86} />
  </node>
)

/** The card of a mode. */
export class adventure_entrance_unit extends BaseComponent {
  private card!: Mode

  initData(_index: number, card: Mode): void {
    this.card = card
    const barrier = barrierOf(card)
    const left = usesOf(card) ?? -1
    this.part('card', ModeCard).show({
      title: card.title,
      picture: `${globals.ResNetPath}adventure/${card.Icon}`,
      why: barrier && this.reason(barrier),
      locked: !!barrier && card.buttonId !== Button.guildRace && card.buttonId !== Button.duel,
    })
    this.write('txtTime', card.time)
    this.write('txtDes', (!barrier && newsOf(card)) || card.actDes)
    this.shown('count', !barrier && !!card.max && left >= 0)
    this.part('count', CountLine).showLeft(left, card.max)
    this.shown('btnRule', !!card.rule)
    this.part('redPoint', RedPoint).setRPKey(barrier ? 0 : (card.buttonId ?? 0))
  }

  didClickOpenView(): void {
    enterMode(this.card)
  }

  didClickOpenItem(): void {
    const { id, rule, ruletitle } = this.card
    if (id === Row.guardian) return zqx.CodeBase.openDesignatedUI(Way.guardian)
    if (rule) openRules(ruletitle, rule, { title: RULES })
  }

  private reason(barrier: keyof typeof WHY): string {
    const { getBtnOpenTips, setRtColor } = zqx.CodeBase
    const { buttonId = 0, openLv } = this.card
    const needsRank = barrier === 'closed' && Config('buttonsort')?.[buttonId]?.openType === RANK
    const why =
      (needsRank && getBtnOpenTips(buttonId)) || text(WHY[barrier], setRtColor(null, openLv, STRESSED))
    return onDark(barrier === 'closed' ? setRtColor(null, why, SHORT) : why)
  }
}
