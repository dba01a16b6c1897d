import { instantiate, type Node } from '#engine'
import { Chips, FullView, signs } from '../../core/kit'
import { view_base } from '../view_base'

/** Every layout "<name>_shelf" of this folder; it fills the room under the chips. */
const SHELVES = Object.keys(import.meta.glob('./*_shelf.tsx')).map((path) =>
  path.slice(2, -'_shelf.tsx'.length),
)

export const layout = {
  ...(
    <FullView title={signs('Kit')}>
      <Chips name="shelves" top={-14} />
      <node name="room" left={0} right={0} top={76} bottom={0} />
    </FullView>
  ),
  needs: SHELVES.map((name) => `${name}_shelf`),
}

/** Shows every piece of the kit in each of its states, for those who build screens. */
export class kit_gallery extends view_base {
  private first = 0
  private shelf: Node | undefined

  override initData({ shelf = '' }: { shelf?: string } = {}): void {
    this.first = Math.max(0, SHELVES.indexOf(shelf))
  }

  override initWidget(): void {
    this.part('shelves', Chips).show(SHELVES, (index) => this.open(index), this.first)
    this.open(this.first)
  }

  private open(index: number): void {
    this.shelf?.destroy()
    this.shelf = instantiate(`${SHELVES[index]}_shelf`)
    this.part('room').addChild(this.shelf)
  }
}
