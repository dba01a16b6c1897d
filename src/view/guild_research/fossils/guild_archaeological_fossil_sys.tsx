import { Button } from '../../../core/component/button'
import { Choice } from '../../../core/component/choice'
import { Pending } from '../../../core/component/pending'
import { getItemPath } from '../../../core/component/picture_paths'
import {
  AnimHolder,
  amountsOf,
  Btn,
  BtnFace,
  CostBtn,
  CostCells,
  Footer,
  FullView,
  Landscape,
  List,
  Piece,
  pressable,
  Rich,
  Stamp,
  Txt,
} from '../../../core/kit'
import { DIAMONDS } from '../../../global'
import { itemName } from '../../../mgrs/code_base/items'
import { refuse, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import type { Bonus } from '../../../tables/columns'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { placesText } from '../bonus_words'
import { guild_archaeological_fossil_btn_unit } from './guild_archaeological_fossil_btn_unit'
import { guild_archaeological_fossil_des_unit } from './guild_archaeological_fossil_des_unit'
import { guild_archaeological_fossil_prop_unit } from './guild_archaeological_fossil_prop_unit'
import {
  canRaisePiece,
  canRaiseSuit,
  type Fossil,
  fossilPicture,
  LEVEL,
  MOST_PIECES,
  pieceLevel,
  pieceRow,
  ringOf,
  SUITS,
  suitLevel,
  suitName,
  suitRows,
  TOP_LEVEL,
} from './suits'

const LINES = {
  cell: 'guild_archaeological_fossil_des_unit',
  gap: 2,
  empty: false,
  enterAnim: false,
} as const
const MAX = ['已满级', 'Max level', '최고 레벨'] as const
const [FOOT, PANEL] = [130, 408]

export const layout = (
  <FullView
    title={['化石', 'Fossils', '화석']}
    beside={
      <Footer>
        <row centerX={0} bottom={0} gap={4}>
          {SUITS.map((type) => (
            <prefab is="guild_archaeological_fossil_btn_unit" name={`suit${type}`} />
          ))}
        </row>
      </Footer>
    }
  >
    <Landscape name="site" land="dusk" left={0} right={0} top={-4} bottom={FOOT + PANEL + 4}>
      <node name="ndSuit" width={360} height={280} use={pressable('clickSuit')}>
        <sprite name="spSuit" width={380} height={285} y={6} />
        <Piece is="pill" width={150} height={44} y={-132}>
          <Txt name="txtSuitLevel" as="count" dark y={1} />
        </Piece>
        <Piece name="spSuitRed" is="dot" x={72} y={-114} hidden />
        <AnimHolder name="ndSuitAnim" scale={2} />
      </node>
      {Array.from({ length: MOST_PIECES }, (_, at) => (
        <prefab is="guild_archaeological_fossil_prop_unit" name={`piece${at}`} />
      ))}
    </Landscape>
    <Piece is="card" left={0} right={0} bottom={FOOT} height={PANEL}>
      <node name="ndSuitPanel" width={656} top={16} bottom={20}>
        <Txt name="txtSuitName" as="number" left={10} top={4} />
        <List {...LINES} name="gains" left={0} top={50} width={300} height={224} />
        <List {...LINES} name="milestones" right={0} top={50} width={348} height={224} />
        <Txt
          name="txtSuitRule"
          text={[
            '所有化石都高于套装等级时，套装即可升级。',
            'The set can level up once all its fossils are a level above it.',
            '모든 화석이 세트보다 높으면 세트를 올릴 수 있습니다.',
          ]}
          as="note"
          role="note"
          left={10}
          bottom={4}
          width={330}
          height={84}
          valign="center"
          overflow="shrink"
        />
        <Btn
          name="btnRaiseSuit"
          text={['套装升级', 'Level up set', '세트 강화']}
          width={300}
          right={0}
          bottom={0}
          click="raiseSuit"
        >
          <Piece name="spRaiseRed" is="dot" right={-4} top={-6} />
        </Btn>
        <Stamp name="spSuitMax" text={MAX} right={60} bottom={8} />
      </node>
      <node name="ndPiecePanel" width={656} top={16} bottom={20} hidden>
        <sprite name="spPiece" left={4} top={0} width={76} height={76} />
        <Txt name="txtPieceName" as="number" left={92} top={4} />
        <Txt name="txtPieceSuit" as="note" role="note" left={92} top={44} />
        <List {...LINES} name="pieceGains" left={0} top={92} width={400} height={170} />
        <Rich name="rtPlaces" size={24} role="stressed" left={10} bottom={14} width={330} />
        <node name="ndCost" cover>
          <node right={0} top={84} width={240} height={186}>
            <CostCells name="costs" most={240} />
          </node>
          <CostBtn name="btnRaisePiece" kind="gold" right={0} bottom={0} both>
            <Piece name="spPieceRed" is="dot" right={-4} top={-6} />
          </CostBtn>
        </node>
        <Stamp name="spPieceMax" text={MAX} right={40} centerY={0} />
      </node>
    </Piece>
  </FullView>
)

const [NOT_READY, TOO_LITTLE] = [1003714, 1001460]
const SUIT_RAISED = 509526
const COINS = 2

const isMoney = ({ id }: { id: number }) => id === DIAMONDS || id === COINS
const nothingOf = ([attribute, , flag]: Bonus): Bonus => [attribute, 0, flag]

/** The four suits of fossils: pieces are placed and raised, and with them their suit. */
export class guild_archaeological_fossil_sys extends view_base {
  private readonly raising = new Pending(this)
  private readonly tabs = new Choice(
    SUITS.map((type) => this.part(`suit${type}`, guild_archaeological_fossil_btn_unit)),
    { chosen: () => this.look(undefined), repeats: true },
  )
  /** None while the suit itself is shown. */
  private fossil: Fossil | undefined

  private get suit(): number {
    return this.tabs.entry ?? SUITS[0]!
  }

  override initWidget(): void {
    this.part('site', Landscape).showLand(fossilPicture('site'))
    this.tabs.show(SUITS)
    this.tabs.mark(0)
    this.addStateLister((fossil) => this.look(fossil), 'clickFossilProp')
    this.follow(this.draw)
    zqx.Net.request(Proto_MAP.AlliArchaeology.MsgFossilDataReq)
  }

  private look(fossil: Fossil | undefined): void {
    this.fossil = fossil
    this.draw()
  }

  private draw(): void {
    const { suit, fossil } = this
    const ring = ringOf(suit)
    this.tabs.show(SUITS)
    for (let at = 0; at < MOST_PIECES; at++)
      this.part(`piece${at}`, guild_archaeological_fossil_prop_unit).setData(ring[at])
    zqx.NewStore.triggerDesignListener('clickFossilPropSelect', fossil?.itemId)
    this.picture('spSuit', fossilPicture(`suit-${suit}`))
    this.write('txtSuitLevel', text(LEVEL, suitLevel(suit)))
    this.shown('spSuitRed', canRaiseSuit(suit))
    this.shown('ndSuitPanel', !fossil)
    this.shown('ndPiecePanel', !!fossil)
    if (fossil) this.drawPiece(fossil)
    else this.drawSuit(suit)
  }

  private lines(list: string) {
    return this.list(list, guild_archaeological_fossil_des_unit)
  }

  private drawSuit(type: number): void {
    const [level, rows, ready] = [suitLevel(type), suitRows(type), canRaiseSuit(type)]
    const gains = rows.find(({ lv }) => lv === (level || 1))?.attr ?? []
    const milestones = rows.flatMap(({ lv, txt, bufftype, extraattr }) => {
      const attr = bufftype?.[0] ?? extraattr?.[0]
      return attr ? { attr, goal: { lv, txt, reached: level >= lv } } : []
    })
    this.write('txtSuitName', suitName(type))
    this.lines('gains').showItem(gains.map((attr) => ({ attr: level ? attr : nothingOf(attr) })))
    this.lines('milestones').showItem(milestones)
    this.shown('btnRaiseSuit', level < TOP_LEVEL)
    this.shown('txtSuitRule', level < TOP_LEVEL)
    this.shown('spSuitMax', level >= TOP_LEVEL)
    this.shown('spRaiseRed', ready)
    this.part('btnRaiseSuit', BtnFace).show(ready ? 'gold' : 'grey')
  }

  private drawPiece(fossil: Fossil): void {
    const { type, itemId } = fossil
    const level = pieceLevel(fossil)
    const [now, next] = [pieceRow(itemId, level), pieceRow(itemId, level + 1)]
    const gains = now?.attr ?? next?.attr?.map(nothingOf) ?? []
    const costs = amountsOf(next?.consume)
    this.picture('spPiece', getItemPath(itemId))
    this.write('txtPieceName', itemName(itemId))
    this.write('txtPieceSuit', `${suitName(type)} · ${text(LEVEL, level)}`)
    this.lines('pieceGains').showItem(gains.map((attr, at) => ({ attr, next: next?.attr?.[at] })))
    this.write('rtPlaces', placesText((next ?? now)?.position))
    this.shown('ndCost', !!next)
    this.shown('spPieceMax', !next && !!now)
    this.shown('spPieceRed', canRaisePiece(fossil))

    const items = costs.filter((cost) => !isMoney(cost))
    const raise = () => this.raisePiece(fossil, items.at(-1)?.count ?? 1)
    const button = this.part('btnRaisePiece', CostBtn)
    this.part('costs', CostCells).show(items)
    button.showRest(costs.filter(isMoney), raise, raise)
    this.part('btnRaisePiece', Button).pays = costs.some(({ id }) => id === DIAMONDS)
    button.face.show('gold', level ? ['升级', 'Upgrade', '강화'] : ['放入', 'Place', '배치'])
  }

  private raisePiece(fossil: Fossil, count: number): void {
    const { type, itemId } = fossil
    if (!canRaisePiece(fossil)) return refuse(TOO_LITTLE)
    if (!this.raising.ask(Proto_MAP.AlliArchaeology.MsgUpgradeFossilReq, { type, itemId })) return
    zqx.NewStore.triggerDesignListener('clickFossilPropUpGrade', itemId)
    zqx.ViewMgr.showConsumeItemTips([{ id: itemId, count }])
  }

  raiseSuit(): void {
    if (!canRaiseSuit(this.suit)) return refuse(NOT_READY)
    if (this.raising.ask(Proto_MAP.AlliArchaeology.MsgUpgradeFossilSuitReq, { type: this.suit }))
      this.part('ndSuitAnim', AnimHolder).play(SUIT_RAISED, 1)
  }

  clickSuit(): void {
    this.look(undefined)
  }
}
