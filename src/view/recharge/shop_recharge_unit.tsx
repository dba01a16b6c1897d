import { Sprite } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { folder } from '../../core/component/picture_paths'
import { Piece, pressable, SaleTag, spoken, Txt, worded } from '../../core/kit'
import { lang } from '../../global'
import { isBtnOpen } from '../../mgrs/code_base/buttons'
import { remaining } from '../../mgrs/code_base/limits'
import type { RechargeEntry } from '../../mgrs/data/active/recharge_shop'
import { color } from '../../skin/look'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

const line = { width: 168, align: 'center', overflow: 'shrink' } as const

export const layout = (
  <Piece is="row" width={192} height={276} use={pressable('didClickBtn', { pays: true })}>
    <Txt name="txtName" as="label" y={112} {...line} />
    <sprite name="spPackage" y={38} width={124} height={124} />
    <row name="ndDiamonds" y={-42} gap={4}>
      <Piece is="cur-diamond" width={34} height={34} />
      <Txt name="txtDiamonds" as="number" />
    </row>
    <sprite name="spTitle" y={-42} />
    <row name="ndBonus" right={8} y={-4} gap={2}>
      <Txt name="txtBonus" as="count" dark />
      <Piece is="cur-diamond" width={28} height={28} />
    </row>
    <Piece is="btn-small-blue" width={168} height={68} y={-94}>
      <Txt name="txtPrice" as="button" dark outline={color.blueRim} y={5} {...line} width={136} />
    </Piece>
    <SaleTag name="tagTimes" left={-4} top={42} scale={0.85} />
    <Txt name="txtCorner" as="badge" role="stressed" dark right={10} y={-8} rotation={-10} />
  </Piece>
)

const GIFT = 4
const GIFT_TILT = -13
const FIRST_CHARGE_TIERS = [105, 106, 107, 108]
const FIRST_CHARGE_BUTTON = 1112

/** How many times the diamonds come; 0 when the package has no badge. */
function multiplierOf({ times, triple, limitCount = 0, buyCount }: RechargeEntry): number {
  if (!times || !remaining(limitCount, buyCount)) return 0
  return triple ? times : 2
}

const isFirstCharge = (id: number) =>
  FIRST_CHARGE_TIERS.includes(id) &&
  zqx.NewStore.getData('FirstRecharge').status === 0 &&
  isBtnOpen(FIRST_CHARGE_BUTTON)

/** A package of the recharge shop; a tap pays for it. */
export class shop_recharge_unit extends BaseComponent {
  private entry: RechargeEntry | undefined

  override initWidget(): void {
    this.addStateLister(() => this.drawBadge(), 'MsgFirstRechargeInfoRsp')
  }

  initData(_index: number, entry: RechargeEntry): void {
    this.entry = entry
    const { name, price, diamond, type, topName, titlename, icon } = entry
    const hasDiamonds = Number(diamond) > 0
    this.write('txtName', name || '')
    this.write('txtPrice', `${lang.MoneySign}${price}`)
    this.write('txtCorner', topName)
    this.write('txtDiamonds', diamond)
    this.write('txtBonus', `+${diamond}`)
    this.shown('ndDiamonds', !titlename && hasDiamonds)
    this.shown('ndBonus', type === GIFT && hasDiamonds)
    this.shown('spTitle', !!titlename)
    this.picture('spPackage', icon && folder('mall') + icon)
    this.part('spPackage').rotation = type === GIFT ? GIFT_TILT : 0
    if (titlename) this.showTitle(titlename)
    this.drawBadge()
  }

  didClickBtn(): void {
    this.entry?.click(this.entry)
  }

  private showTitle(name: string): void {
    const title = this.part('spTitle', Sprite)
    this.autoSetSprite(title, folder('mall') + name, () => {
      const { width, height } = title.node
      title.node.setScale(Math.min(168 / width, 36 / height))
    })
  }

  private drawBadge(): void {
    const { entry } = this
    if (!entry) return
    const first = isFirstCharge(entry.buyid) && Config('recharge')?.[entry.buyid]?.newtimes
    const times = multiplierOf(entry)
    const ordinary = times === 2 ? spoken(['双倍', 'Double', '2배']) : times ? `×${times}` : ''
    this.part('tagTimes', SaleTag).show(
      first ? worded(['仅首笔充值×${str0}', 'First top-up ×${str0}', '첫 충전만 ×${str0}'], first) : ordinary,
    )
  }
}
