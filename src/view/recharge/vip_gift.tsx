import { type NodeProps, type NodeRecord, ScrollView } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { CostBtn, Piece, PieceBtn, Rewards, Rich, Stamp, Txt } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import type { Privilege, VipRow } from '../../tables/rows/vip'
import { zqx } from '../../zqx'
import { FormerPrice, WAS } from './former_price'

const TITLE = 1001197
const PRIVILEGES = 1001198
const [SWEEPING, SOME_MORE, ALL_MORE] = [1001199, 1001200, 1001201]
const [BOUGHT, LEVEL_TOO_LOW] = [1001202, 1001204]
const [TOO_FEW_DIAMONDS, GO] = [1001047, 1001048]

/** In the order of the text's places. */
const VALUES: Privilege[] = [
  'stone',
  'gspellnum',
  'buynum',
  'fightimes',
  'saveitem',
  'pktime',
  'savespell',
  'speed',
  'jlpktime',
  'richang',
  'buyfb',
  'ywbox',
  'ywmon',
  'ywboss',
]

function privilegesOf(row: VipRow): string {
  const lines = [text(PRIVILEGES, ...VALUES.map((name) => row[name] ?? 0))]
  if (row.sweeping) lines.push(text(SWEEPING))
  if (row.shol?.length) lines.push(text(row.shol.includes(2) ? ALL_MORE : SOME_MORE))
  return lines.join('\n')
}

const hasBought = (level = 0) => !!zqx.NewStore.getData('VipData').list?.includes(level)

/** Leafs through the VIP levels: what each allows, and its gift. */
export class VipGift extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <Piece is="ribbon" width={400} top={0} centerX={0}>
          <Txt name="txtLevel" as="rowTitle" dark y={8} width={270} align="center" overflow="shrink" />
        </Piece>
        <PieceBtn
          clickDelay={0}
          name="btnLower"
          is="arrow-left"
          left={0}
          top={-4}
          click={['didClickLeftOrRight', '-1']}
        />
        <PieceBtn
          clickDelay={0}
          name="btnHigher"
          is="arrow-right"
          right={0}
          top={-4}
          click={['didClickLeftOrRight', '1']}
        />
        <Piece is="inset" left={4} right={4} top={88} bottom={272}>
          <scroll name="privileges" left={28} right={20} top={16} bottom={16}>
            <Rich name="rtPrivileges" width={540} size={24} lineHeight={38} />
          </scroll>
        </Piece>
        <Txt
          text={['礼包内含', 'This level’s gift', '선물 구성']}
          as="label"
          role="note"
          centerX={0}
          bottom={232}
        />
        <Rewards name="contents" bottom={120} centerX={0} most={580} />
        <FormerPrice name="txtFormer" right={340} bottom={44} />
        <CostBtn name="btnBuy" text={['购买', 'Buy', '구매']} kind="gold" right={16} bottom={14} />
        <Piece name="ndDot" is="dot" right={8} bottom={74} />
        <Stamp name="ndBought" text={['已购买', 'Bought', '구매 완료']} left={40} bottom={22} scale={0.85} />
      </node>
    )
  }

  /** Leads a player who is short to where diamonds are sold. */
  toDiamonds: (() => void) | undefined
  private readonly buying = new Pending(this).untilDiffers(({ id }) => hasBought(id))
  private level = 0

  override initWidget(): void {
    this.follow(this.draw)
  }

  didClickLeftOrRight(_: unknown, step: string): void {
    if (!Config('vip')?.[this.level + Number(step)]) return
    this.level += Number(step)
    this.draw()
    this.part('privileges', ScrollView).scrollTo({ y: 0 })
  }

  didClickBuyGift(): void {
    if (hasBought(this.level)) return tell(BOUGHT)
    if (!this.reached) return tell(LEVEL_TOO_LOW)
    if (this.part('btnBuy', CostBtn).cost.enough) {
      this.buying.ask(Proto_MAP.VipSystem.MsgBuyVipGiftReq, { id: this.level })
      return
    }
    zqx.ViewMgr.showAlert({
      describe: text(TOO_FEW_DIAMONDS),
      sureText: text(GO),
      oneButton: true,
      showCloseBtn: false,
      sureCallback: () => this.isValid && this.toDiamonds?.(),
    })
  }

  private get reached(): boolean {
    return this.level <= (roleData().vip ?? 0)
  }

  private draw(): void {
    const { level, reached } = this
    const bought = hasBought(level)
    const levels = Config('vip') ?? {}
    const row = levels[level]
    if (!row) return
    const button = this.part('btnBuy', CostBtn)
    const buy = () => this.didClickBuyGift()
    this.write('txtLevel', text(TITLE, level))
    this.write('rtPrivileges', privilegesOf(row))
    this.write('txtFormer', `${text(WAS)}${row.orginal}`)
    this.part('contents', Rewards).show(row.reward)
    button.show(row.cost, buy, buy)
    button.face.show(bought || !reached ? 'grey' : 'gold')
    this.shown('ndDot', reached && !bought)
    this.shown('txtFormer', !bought)
    this.shown('ndBought', bought)
    this.shown('btnLower', !!levels[level - 1])
    this.shown('btnHigher', !!levels[level + 1])
  }
}
