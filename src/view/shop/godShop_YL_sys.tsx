import { Chips, List, Piece, Pop } from '../../core/kit'
import { Config } from '../../tables'
import { view_base } from '../view_base'
import { CARD_SHOPS } from './card_shops'
import { godShop_YL_unit } from './godShop_YL_unit'
import { itemOf, rowsOfShop } from './goods'

export const layout = (
  <Pop width={688} gap={4} title={['可能出现的精灵', 'Who may turn up', '등장하는 정령']}>
    <Chips name="shops" width={600} />
    <Piece is="inset" width={600} height={506}>
      <List
        name="creatures"
        cell="godShop_YL_unit"
        columns={3}
        grow
        left={20}
        right={20}
        top={20}
        bottom={20}
      />
    </Piece>
  </Pop>
)

const qualityOf = (id: number) => Config('item')?.[id]?.quality ?? 0

/** All creatures that each card shop can offer, the best first. */
export class godShop_YL_sys extends view_base {
  override initWidget(): void {
    this.part('shops', Chips).show(
      CARD_SHOPS.map(({ name }) => name),
      (index) => this.draw(index),
    )
    this.draw(0)
  }

  private draw(index: number): void {
    const creatures = rowsOfShop(CARD_SHOPS[index]!.type)
      .map((row) => ({ id: itemOf(row)?.id ?? 0, openLevel: row.levellimit?.[0] ?? 0 }))
      .sort((a, b) => qualityOf(b.id) - qualityOf(a.id))
    this.list('creatures', godShop_YL_unit).showItem(creatures, 0)
  }
}
