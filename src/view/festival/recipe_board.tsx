import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getIconPath } from '../../core/component/picture_paths'
import { type Amount, AnimHolder, ItemCell, Piece, signs, Txt } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { SLOTS } from './recipes'
import { yxExchange_item_unit } from './yxExchange_item_unit'

const PLACES = Array.from({ length: SLOTS }, (_, at) => at)
const STEP = 136
const POT = { x: -28, y: -140 }
/** The middle of the ingredients that swim in the soup, clear of the cloud, and how far apart they are. */
const SOUP = { x: -72, y: -28, apart: 54 }
/** How high over it an ingredient leaves the shelf, and where on its way light hangs. */
const [FALL, TRAIL] = [124, [0.4, 0.55, 0.7, 0.85]] as const

/** Ingredients "slot0" to "slot4" on a shelf, over the pot that they go into and a cloud with what comes of them. */
export class RecipeBoard extends BaseComponent {
  static layout({ slot, ...props }: NodeProps & { slot: string }): NodeRecord {
    return (
      <node {...props}>
        <Piece is="kitchen-shelf" y={176} />
        <Piece is="kitchen-pot" {...POT} scale={0.9} />
        {PLACES.map((at) => (
          <sprite
            name={`soup${at}`}
            width={60}
            height={60}
            x={SOUP.x + (at - 2) * SOUP.apart}
            y={SOUP.y - 14 * (at % 2)}
            hidden
          >
            {TRAIL.map((way) => (
              <Piece
                is="glow"
                x={way * ((at - 2) * (STEP - SOUP.apart) - SOUP.x)}
                y={way * FALL}
                width={30}
                height={30}
              />
            ))}
          </sprite>
        ))}
        {PLACES.map((at) => (
          <prefab is={slot} name={`slot${at}`} x={(at - 2) * STEP} y={236} />
        ))}
        <Piece is="kitchen-cloud" x={210} y={10} scale={0.92}>
          <Txt name="txtUnknown" text={signs('?')} as="result" y={12} />
          <ItemCell name="ndResult" y={22} hidden />
          <Txt
            name="txtResult"
            as="mapName"
            y={-50}
            width={220}
            height={30}
            align="center"
            overflow="shrink"
          />
          <AnimHolder name="ndShine" />
        </Piece>
      </node>
    )
  }

  /** The first so many; the others are left out. */
  takeSlots(count: number): yxExchange_item_unit[] {
    for (const at of PLACES) this.shown(`slot${at}`, at < count)
    return PLACES.slice(0, count).map((at) => this.part(`slot${at}`, yxExchange_item_unit))
  }

  /** `items` are in the pot, by slot. */
  show(items: readonly (number | undefined)[], result: Amount | undefined, tap: () => void): void {
    for (const at of PLACES) {
      this.shown(`soup${at}`, !!items[at])
      if (items[at]) this.picture(`soup${at}`, getIconPath(items[at]))
    }
    this.shown('txtUnknown', !result)
    this.shown('ndResult', !!result)
    this.write('txtResult', result && itemName(result.id))
    if (result) this.part('ndResult', common_itemicon_unit).setData({ ...result, click: tap })
  }

  shine(animation: number): void {
    this.part('ndShine', AnimHolder).play(animation, 1)
  }
}
