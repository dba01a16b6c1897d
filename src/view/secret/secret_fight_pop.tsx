import { type Content, Label } from '#engine'
import { lasting } from '../../core/component/grant'
import { getItemPath } from '../../core/component/picture_paths'
import { Banner, Btn, type Caption, Piece, Pop, Stars, Txt } from '../../core/kit'
import { usesLeft } from '../../mgrs/code_base/counts'
import { tell } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { colorOfPower, costOfLand, isOpenTo, LandItem, POINTS } from './land'
import { LandEntry } from './land_entry'

const Fact = ({ text, children }: { text: Caption; children: Content }) => (
  <Piece is="row" width={496} height={68}>
    <Txt text={text} as="label" role="note" left={24} centerY={2} />
    <row right={24} centerY={2} gap={6}>
      {children}
    </row>
  </Piece>
)

export const layout = (
  <Pop width={576} gap={16} title={['进入秘境', 'Ready to explore?', '비경 입장']}>
    <Banner width={496} height={184} wash="wind" hero="moth" />
    <column gap={6}>
      <Fact text={['难度', 'Difficulty', '난이도']}>
        <Stars name="stars" plain size={40} />
      </Fact>
      <Fact text={['推荐战力', 'Recommended power', '권장 전투력']}>
        <Txt name="txtPower" as="number" />
      </Fact>
      <Fact text={['装备几率', 'Gear chance', '장비 확률']}>
        <Txt name="txtRate" as="number" />
      </Fact>
      <Fact text={['消耗探索点', 'Exploration points', '탐험 포인트']}>
        <sprite name="spCost" width={40} height={40} />
        <Txt name="txtCost" as="number" />
      </Fact>
    </column>
    <Btn text={['进入', 'Enter', '입장']} kind="gold" as="wide" click="didClickSure" />
  </Pop>
)

const TOO_FEW_POINTS = 1003321

interface Offer {
  passId: number
  /** In percent. */
  rate: number
  /** In the list, from 1. */
  pos: number
  recPower: number
}

/** Asks before exploration points are spent on a land. */
export class secret_fight_pop extends view_base {
  private readonly entry = lasting(LandEntry)
  private offer!: Offer

  override initData(offer: Offer): void {
    this.offer = offer
  }

  override initWidget(): void {
    const { passId, rate, recPower } = this.offer
    this.part('stars', Stars).show(Config('adventureland')?.[passId]?.difficulty ?? 0)
    this.write('txtPower', recPower)
    this.write('txtRate', `${Math.min(100, Number(rate.toFixed(2)))}%`)
    for (const name of ['txtPower', 'txtRate'])
      zqx.CodeBase.getColorCfg(this.part(name, Label), colorOfPower(recPower))
    this.picture('spCost', getItemPath(LandItem.point))
    this.write('txtCost', this.cost)
  }

  didClickSure(): void {
    const { cost } = this
    if (!this.entry.waiting && cost > usesLeft(POINTS)) tell(TOO_FEW_POINTS)
    else this.entry.ask(this.offer.pos, cost)
  }

  private get cost(): number {
    const { pos, passId } = this.offer
    return isOpenTo(pos, passId) ? 0 : costOfLand(passId)
  }
}
