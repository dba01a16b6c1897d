import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { CreatureCell, Piece, Txt } from '../../../core/kit'
import { nameColor, textColor } from '../../../skin/look'
import { CELL_SCALE } from './bill'

interface Filling {
  /** A species or an item; without one the slot is an empty frame of the quality. */
  face: number | undefined
  quality: number
  name: string
  chosen: number
  need: number
  tap(): void
}

/** The place for what a step uses up, in line with the cells of its costs. */
export class FodderSlot extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    const name = { width: 112, height: 52, align: 'center', overflow: 'shrink' } as const
    return (
      <node width={112} height={186} scale={CELL_SCALE} {...props}>
        <Piece is="pill" width={100 / 0.72} scale={0.72} centerX={0} top={97} />
        <CreatureCell name="ndFodder" size={100} y={43} />
        <Piece name="add" is="plus" y={43} scale={0.62} />
        <Txt name="count" as="count" size={22} color={textColor.onDark.enough} y={-22} />
        <Txt name="name" as="mapName" bottom={0} {...name} />
      </node>
    )
  }

  show({ face, quality, name, chosen, need, tap }: Filling): void {
    const marks = { quality, dimmed: !!face && !chosen, tap }
    this.part('ndFodder', CreatureCell).show(face, marks)
    this.shown('add', !chosen)
    this.write('count', `${chosen}/${need}`)
    this.part('count').color = textColor.onDark[chosen >= need ? 'enough' : 'short']
    this.write('name', name)
    this.part('name').color = nameColor('onPage', quality)
  }
}
