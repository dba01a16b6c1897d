import type { Node, NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../core/component/base_component'
import { Figure, Stand, Txt } from '../core/kit'
import { nameColor } from '../skin/look'
import { Config } from '../tables'
import { zqx } from '../zqx'

const NAME = 36
/** The height of the tallest, as a share of their size. */
const TALLEST = 0.86

/** A creature that guards a place on a map, under its name. It stands at its node's place. */
export class MapCreature extends BaseComponent {
  /** Where things stand close, a `tight` name lies at its feet and is no wider than itself. */
  static layout({ size = 200, tight, ...props }: NodeProps & { size?: number; tight?: boolean }): NodeRecord {
    return (
      <node width={size * 0.9} height={size} anchor={[0.5, 0.1]} fields={{ isTight: tight }} {...props}>
        <Stand name="figure" size={size} />
        {tight ? (
          <Txt name="name" as="mapName" dark width={size * 1.2} align="center" overflow="shrink" />
        ) : (
          <Txt name="name" as="label" dark />
        )}
      </node>
    )
  }

  isTight: boolean | undefined
  /** How far it reaches above its feet, with its name. */
  top = 0

  get nameTag(): Node {
    return this.part('name')
  }

  show(species: number, prefix = ''): void {
    const row = Config('card')?.[species]
    if (!row) return console.error('A guardian of no species', species)
    this.write('name', prefix + zqx.CodeBase.getConfigRealStr(row, 'name'))
    this.part('name').color = nameColor('onDark', row.quality)
    if (!row.image) return
    const figure = this.part('figure', Figure)
    figure.showCreature(row.image)
    const scale = (Config('image')?.[row.image]?.scale || 100) / 100
    this.top = TALLEST * scale * figure.size + NAME
    if (!this.isTight) this.part('name').y = this.top - NAME / 2
  }
}
