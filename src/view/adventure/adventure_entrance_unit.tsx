import { Sprite, SpriteState } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { RedPoint } from '../../core/component/red_point'
import { Badge, CountLine, Piece, PieceBtn, pressable, Rich, Strip, squeeze, Txt } from '../../core/kit'
import { globals } from '../../global'
import { text } from '../../mgrs/code_base/say'
import { onDark } from '../../skin/on_dark'
import { zqx } from '../../zqx'
import { openRules } from '../common/open_rules'
import { enterMode } from './enter_mode'
import { Button, barrierOf, type ModeCard, Row, usesOf, Way } from './mode_card'

const RULES = 1001422
const WHY = { day: 1003902, level: 1002228, closed: 1003171 }
const [SHORT, STRESSED] = [5, 6]

const PICTURE = { width: 672, height: 184 }
/** The banner of the title, and what it needs beside the words. */
const [SHORTEST, LONGEST, AROUND] = [296, 400, 76]
const [LIT, DIMMED] = [0xffffff, 0x9a92ac]

export const layout = (
  <node width={712} height={256}>
    <Piece name="ndCard" is="card" width={688} height={250} y={-4} use={pressable('didClickOpenView')}>
      <node {...PICTURE} top={8}>
        <sprite name="spIcon" {...PICTURE} />
        <Piece is="mode-frame" cover />
        <Piece name="ndBanner" is="mode-banner" anchor={[0, 0.5]} x={-347} y={48}>
          <Txt name="txtTitle" as="popupTitle" size={32} dark anchor={[0, 0.5]} x={26} y={3} />
        </Piece>
        <column left={14} top={80} gap={2} align="start">
          <CountLine name="count" text={['今日', 'Today', '오늘']} height={48} />
          <row height={46} gap={6}>
            <Piece is="icon-clock" width={34} height={34} />
            <Txt name="txtTime" as="mapName" dark />
          </row>
          <Strip name="ndWhy" is="pill" height={48} padding={{ left: 22, right: 22 }}>
            <Rich name="rtWhy" as="label" dark />
          </Strip>
        </column>
        <Piece name="ndLock" is="round" x={138} scale={1.08}>
          <Piece is="lock" y={4} scale={1.2} />
        </Piece>
      </node>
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
      <Badge name="redPoint" right={-4} top={-2} />
    </Piece>
    <PieceBtn name="btnRule" is="help" click="didClickOpenItem" x={296} y={-78} scale={0.86} />
  </node>
)

/** The card of a mode. */
export class adventure_entrance_unit extends BaseComponent {
  private card!: ModeCard

  initData(_index: number, card: ModeCard): void {
    this.card = card
    const barrier = barrierOf(card)
    const left = usesOf(card) ?? -1
    this.picture('spIcon', `${globals.ResNetPath}adventure/${card.Icon}`)
    this.write('txtTitle', card.title)
    this.write('txtTime', card.time)
    this.write('txtDes', card.actDes)
    this.fitBanner()
    this.shown('count', !barrier && !!card.max && left >= 0)
    this.part('count', CountLine).showLeft(left, card.max)
    this.shown('btnRule', !!card.rule)
    this.part('redPoint', RedPoint).setRPKey(barrier ? 0 : (card.buttonId ?? 0))
    this.showBarrier(barrier)
  }

  didClickOpenView(): void {
    enterMode(this.card)
  }

  didClickOpenItem(): void {
    const { id, rule, ruletitle } = this.card
    if (id === Row.guardian) return zqx.CodeBase.openDesignatedUI(Way.guardian)
    if (rule) openRules(ruletitle, rule, { title: RULES })
  }

  private fitBanner(): void {
    const title = this.part('txtTitle')
    squeeze(title, LONGEST - AROUND)
    this.part('ndBanner').width = Math.min(LONGEST, Math.max(SHORTEST, title.width + AROUND))
  }

  private showBarrier(barrier: keyof typeof WHY | undefined): void {
    const { buttonId, openLv } = this.card
    const { setRtColor } = zqx.CodeBase
    this.part('spIcon').color = barrier ? DIMMED : LIT
    this.part('ndBanner', Sprite).setState(barrier ? SpriteState.grey : SpriteState.normal)
    this.shown('ndLock', !!barrier && buttonId !== Button.guildRace && buttonId !== Button.duel)
    this.shown('ndWhy', !!barrier)
    if (!barrier) return
    const why = text(WHY[barrier], setRtColor(null, openLv, STRESSED))
    this.write('rtWhy', onDark(barrier === 'closed' ? setRtColor(null, why, SHORT) : why))
  }
}
