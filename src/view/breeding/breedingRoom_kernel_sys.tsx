import { Pending } from '../../core/component/pending'
import { type Amount, amountsOf, Banner, Btn, CostCells, FullView, List, Piece, Txt } from '../../core/kit'
import { tellPrice } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { view_base } from '../view_base'
import { breedingRoom_kernel_unit, GAINS } from './breedingRoom_kernel_unit'
import { askForHouse, canPay, houseInfo } from './house'

export const layout = (
  <FullView title={['饲育屋', 'Nursery', '보금자리']}>
    <Banner
      wash="leaf"
      hero="hare"
      things={['egg-7', 'egg-5']}
      title={['扩建', 'Room to grow', '증축']}
      line={[
        '饲育屋越大，家园越热闹',
        'A bigger nursery opens up more of your homeland',
        '보금자리가 커질수록 마이홈도 넓어집니다',
      ]}
      top={0}
      bottom={706}
    />
    <Piece is="card" left={0} right={0} bottom={0} height={696}>
      <List
        name="svGains"
        cell="breedingRoom_kernel_unit"
        gap={8}
        empty={false}
        centerX={0}
        width={648}
        top={20}
        height={416}
      />
      <node name="ndCost" centerX={0} width={648} bottom={28} height={200} hidden>
        <CostCells name="costs" most={300} left={12} centerY={-4} />
        <Btn
          text={['升级', 'Upgrade', '업그레이드']}
          kind="gold"
          as="wide"
          width={320}
          right={0}
          centerY={0}
          click="didClickBtn"
        />
      </node>
      <column name="ndTop" centerX={0} bottom={56} gap={8} hidden>
        <Piece is="crown" width={96} height={96} />
        <Txt
          text={['饲育屋已达到最高等级', 'The nursery is at its highest level', '보금자리가 최고 레벨입니다']}
          as="rowTitle"
        />
      </column>
    </Piece>
  </FullView>
)

/** The level of the breeding room, and the price of the next. */
export class breedingRoom_kernel_sys extends view_base {
  private readonly raising = new Pending(this, (how) => {
    if (how === 'answered') this.price.forEach(tellPrice)
  })
  private price: Amount[] = []

  override initWidget(): void {
    this.follow(this.draw)
    askForHouse()
  }

  private draw(): void {
    const { house } = houseInfo()
    if (!house) return
    const now = Config('rearing')?.[house.lv]
    if (!now) return console.error(`The breeding room has no level ${house.lv}.`)
    this.price = amountsOf(now.cost)
    const grows = this.price.length > 0
    const next = grows ? Config('rearing')?.[house.lv + 1] : undefined
    this.list('svGains', breedingRoom_kernel_unit).showItem(GAINS.map((_, type) => ({ type, now, next })))
    this.shown('ndCost', grows)
    this.shown('ndTop', !grows)
    this.part('costs', CostCells).show(this.price)
  }

  didClickBtn(): void {
    if (this.price.length && canPay(this.price))
      this.raising.ask(Proto_MAP.PetHouse.MsgPetHouseLevelUpReq, {})
  }
}
