import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { type Amount, AnimHolder, CellFrame, ItemCell, Piece, signs, Txt } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { yxExchange_item_unit } from './yxExchange_item_unit'

type Point = readonly [x: number, y: number]

const MIDDLE: Point = [0, 0]
/** The lines of the optional slots join those of the outer ones here. */
const [LEFT, RIGHT]: [Point, Point] = [
  [-135, 64],
  [135, 64],
]
/** By slot: its place, and the way from there to the middle. */
const WAYS: (readonly [Point, ...Point[]])[] = [
  [[-232, 110], MIDDLE],
  [[0, 224], MIDDLE],
  [[232, 110], MIDDLE],
  [[-205, -156], LEFT, MIDDLE],
  [[205, -156], RIGHT, MIDDLE],
]

const THIN = 0.7

function Line({ way, lit, ...props }: NodeProps & { way: readonly Point[]; lit?: boolean }): NodeRecord {
  const stretches = way.slice(1).map(([x, y], at) => {
    const [fromX, fromY] = way[at]!
    return (
      <Piece
        is={lit ? 'bar-orange' : 'bar'}
        x={(x + fromX) / 2}
        y={(y + fromY) / 2}
        width={(Math.hypot(x - fromX, y - fromY) + 12) / THIN}
        rotation={(Math.atan2(fromY - y, x - fromX) * 180) / Math.PI}
        scale={THIN}
      />
    )
  })
  return <node {...props}>{stretches}</node>
}

/** The slots "slot0" to "slot4" around what they make, with a lit line from each that is satisfied. */
export class RecipeBoard extends BaseComponent {
  static layout({ slot, ...props }: NodeProps & { slot: string }): NodeRecord {
    return (
      <node {...props}>
        {WAYS.map((way, at) => (
          <Line name={`groove${at}`} way={way} />
        ))}
        {WAYS.map((way, at) => (
          <Line name={`line${at}`} way={way} lit hidden />
        ))}
        {WAYS.map(([[x, y]], at) => (
          <prefab is={slot} name={`slot${at}`} x={x} y={y} />
        ))}
        <CellFrame scale={1.4}>
          <Txt text={signs('?')} as="result" dark />
        </CellFrame>
        <ItemCell name="ndResult" scale={1.4} hidden />
        <Txt name="txtResult" as="rowTitle" role="stressed" dark y={-102} />
        <AnimHolder name="ndShine" />
      </node>
    )
  }

  /** The first so many; the others are left out. */
  takeSlots(count: number): yxExchange_item_unit[] {
    for (const at of WAYS.keys()) for (const part of ['slot', 'groove']) this.shown(part + at, at < count)
    return Array.from({ length: count }, (_, at) => this.part(`slot${at}`, yxExchange_item_unit))
  }

  /** `satisfied` counts from 1. */
  show(satisfied: readonly number[], result: Amount | undefined, tap: () => void): void {
    for (const at of WAYS.keys()) this.shown(`line${at}`, satisfied.includes(at + 1))
    this.shown('ndResult', !!result)
    this.write('txtResult', result && itemName(result.id))
    if (result) this.part('ndResult', common_itemicon_unit).setData({ ...result, click: tap })
  }

  shine(animation: number): void {
    this.part('ndShine', AnimHolder).play(animation, 1)
  }
}
