import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../core/component/base_component'
import { Figure, Stand, Txt } from '../core/kit'
import { qualityColor, textColor } from '../skin/look'
import { Config } from '../tables'
import { zqx } from '../zqx'

interface MapCreatureProps extends NodeProps {
  size?: number
  /** Where things stand close, its name lies at its feet and is no wider than itself. */
  tight?: boolean
}

/** A creature that guards a place on a map, under its name and what else is to be told. It stands at its node's place. */
export class MapCreature extends BaseComponent {
  static layout({ size = 200, tight, children, ...props }: MapCreatureProps): NodeRecord {
    return (
      <node width={size * 0.9} height={size} anchor={[0.5, 0.1]} {...props}>
        <Stand name="figure" size={size} />
        {tight ? (
          <Txt name="name" as="mapName" dark width={size * 1.2} align="center" overflow="shrink" />
        ) : (
          <column name="above" anchor={[0.5, 0]} gap={4}>
            {children}
            <Txt name="name" as="label" dark />
          </column>
        )}
      </node>
    )
  }

  show(species: number, prefix = ''): void {
    const row = Config('card')?.[species]
    if (!row) return console.error('A guardian of no species', species)
    this.write('name', prefix + zqx.CodeBase.getConfigRealStr(row, 'name'))
    this.part('name').color = qualityColor.onDark[row.quality ?? 0] ?? textColor.onDark.normal
    if (!row.image) return
    const figure = this.part('figure', Figure)
    figure.showCreature(row.image)
    // Clear of the tallest horns.
    const above = this.node.child('above')
    if (above) above.y = (figure.size * (Config('image')?.[row.image]?.scale || 100)) / 100
  }
}
