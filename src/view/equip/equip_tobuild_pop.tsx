import { Pending } from '../../core/component/pending'
import { Btn, BtnFace, Buttons, CostBtn, Gauge, Pop, Txt } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { usesLeft } from '../../mgrs/code_base/counts'
import { tell } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openRecharge } from '../common/open_ways'
import { equip_base_pop } from './equip_base_pop'
import { Lines } from './equip_masterAttr_unit'
import { BASE, EXTRA, Headed } from './heading'
import { baseLines, subLines } from './lines'
import { isUpgrade, type Piece, smeltPoints } from './piece'
import { PieceHead } from './piece_head'

export const layout = (
  <Pop title={['装备打造', 'Forge gear', '장비 제작']} gap={16}>
    <PieceHead name="head" />
    <Headed name="ndBase" text={BASE}>
      <Lines name="base" />
    </Headed>
    <Headed name="ndExtra" text={EXTRA}>
      <Lines name="extra" />
    </Headed>
    <row gap={16} height={48}>
      <Txt text={['熔炼值', 'Forge points', '제작 포인트']} as="label" role="note" />
      <Gauge name="points" width={280} />
    </row>
    <Buttons>
      <CostBtn name="btnRenew" text={['刷新', 'Refresh', '새로고침']} />
      <Btn
        name="btnBuild"
        text={['打造', 'Forge', '제작']}
        kind="gold"
        width={224}
        click="didClickBuild"
        pays
      />
    </Buttons>
  </Pop>
)

const RENEWALS = 1
const TOO_FEW_POINTS = 1002001
const BUILT = 1002008
const NO_OFFER = ['请先刷新出一件装备', 'Refresh to get a piece on offer', '먼저 새로고침하세요'] as const

const offer = () => zqx.NewStore.getData('equipSmeltData').list?.[0]

function pointsFor({ id }: Piece): number {
  const { smeltfales = 0, lv = 0 } = Config('equipment')?.[id] ?? {}
  return Math.floor((smeltfales * lv) / 4)
}

/** Builds the piece on offer for smelting points, or asks for another offer. */
export class equip_tobuild_pop extends equip_base_pop {
  private readonly asking = new Pending(this)

  override initWidget(): void {
    super.initWidget()
    this.addStateLister(({ makeup }) => makeup && tell(BUILT), 'MsgMakeEquipRsp')
    this.follow(this.showRenewal)
  }

  protected override get piece(): Piece {
    return offer() ?? { id: 0 }
  }

  protected override showHead(): void {
    super.showHead({ showUp: isUpgrade(this.piece) })
  }

  protected draw(piece: Piece): void {
    const extra = subLines(piece.equipdata)
    this.showLines('base', baseLines(piece))
    this.showLines('extra', extra)
    this.shown('ndBase', !!offer())
    this.shown('ndExtra', extra.length > 0)
    this.part('points', Gauge).show(smeltPoints(), pointsFor(piece))
    this.part('btnBuild', BtnFace).show(offer() ? 'gold' : 'grey')
  }

  private showRenewal(): void {
    const { getMoneyCount } = zqx.CodeBase
    const free = usesLeft(RENEWALS) > 0
    this.part('btnRenew', CostBtn).show(
      { id: DIAMONDS, count: free ? 0 : getMoneyCount(RENEWALS) },
      () => this.asking.ask(Proto_MAP.Equip.MsgMakeEquipReq, { makeup: false }),
      () => openRecharge(),
    )
  }

  didClickBuild(): void {
    if (!offer()) tell(NO_OFFER)
    else if (smeltPoints() < pointsFor(this.piece)) tell(TOO_FEW_POINTS)
    else this.asking.ask(Proto_MAP.Equip.MsgMakeEquipReq, { makeup: true })
  }
}
