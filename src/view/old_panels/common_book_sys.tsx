/*
 * Runs the collection book: the upper chips pick the creatures or a kind of item, the lower chips
 * filter that page, and each choice fills one of two lists that share the same space. open shows
 * the right list and gives the lower chips a callback that holds the book and its qualities, so no
 * field has to remember the page. Species appear in blocks by quality with a count below, items in
 * one flat grid.
 */
import { Chips, FullView, List, painted, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { view_base } from '../view_base'
import {
  CREATURES,
  GROUPS,
  ITEM_BOOKS,
  type ItemBook,
  itemsOf,
  qualitiesOf,
  qualityName,
  speciesOf,
} from './book_pages'
import { common_book_unit } from './common_book_unit'
import { isCollected } from './common_book2_unit'

export const layout = (
  <FullView title={['收藏册', 'Collection book', '수집 도감']}>
    <Chips name="books" top={-14} />
    <node left={0} right={0} top={76} bottom={0} use={painted('card')}>
      <Chips name="filters" left={20} right={20} top={8} />
      <List
        name="groups"
        cell="common_book_unit"
        ending={['这一页到头了', 'That’s all for this page', '이 페이지는 여기까지예요']}
        left={20}
        right={20}
        top={100}
        bottom={72}
      />
      <List
        name="items"
        cell="common_itemicon_unit"
        columns={5}
        gap={24}
        ending={['这一页到头了', 'That’s all for this page', '이 페이지는 여기까지예요']}
        centerX={0}
        width={640}
        top={108}
        bottom={24}
        hidden
      />
      <Txt name="txtCount" as="label" role="stressed" bottom={28} />
    </node>
  </FullView>
)

const COLLECTED = 1002077

/** The older collection book: every species, with those that the player has had, and five kinds of items. */
export class common_book_sys extends view_base {
  override initWidget(): void {
    const names = [CREATURES, ...ITEM_BOOKS.map(({ name }) => name)]
    // The creatures take the first chip, so the books are shifted by one: chip 1 opens
    // ITEM_BOOKS[0], and chip 0 reads index -1, which is undefined and opens the creatures.
    this.part('books', Chips).show(names, (at) => this.open(ITEM_BOOKS[at - 1]))
    this.open(undefined)
  }

  /** Without a book of items it opens the creatures'. */
  private open(book: ItemBook | undefined): void {
    this.shown('groups', !book)
    this.shown('txtCount', !book)
    this.shown('items', !!book)
    const qualities = book ? qualitiesOf(book) : []
    // For creatures the chip's place is itself the group, while for items it is looked up. With
    // qualities [0, 3, 4], chip 2 asks for quality 4; among the creatures it asks for `type` 2.
    const filter = (at: number) => (book ? this.showItems(book, qualities[at]!) : this.showSpecies(at))
    this.part('filters', Chips).show(book ? qualities.map(qualityName) : GROUPS, filter, 0)
    filter(0)
  }

  private showSpecies(group: number): void {
    const species = speciesOf(group)
    // speciesOf sorts the best first and a Set keeps the order of insertion, so the blocks run
    // from the highest quality down. Species of qualities 5, 5 and 3 give a block of two and then
    // a block of one.
    const groups = [...new Set(species.map(({ quality }) => quality))].map((quality) => ({
      quality,
      list: species.filter((each) => each.quality === quality),
    }))
    this.list('groups', common_book_unit).showItem(groups, 0)
    // Both numbers cover only the chosen group, so they change with the filter.
    const collected = species.filter(({ id }) => isCollected(id)).length
    this.write('txtCount', `${text(COLLECTED)}${collected}/${species.length}`)
  }

  private showItems(book: ItemBook, quality: number): void {
    this.list('items', common_itemicon_unit).showItem(
      itemsOf(book, quality).map(({ id }) => ({ id, showName: true })),
      0,
    )
  }
}
