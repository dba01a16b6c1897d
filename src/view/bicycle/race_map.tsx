import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { Piece, Txt } from '../../core/kit'
import { color } from '../../skin/look'
import { LANES, type Race } from './race'

const LENGTH = 300
const APART = 23

/** The whole track in small: a marker for each rider, the leader's in gold. */
export class RaceMap extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <Piece is="tooltip" width={LENGTH + 96} height={152} {...props}>
        {LANES.map((lane) => (
          <node x={4 - LENGTH / 2} y={(3 - lane) * APART + 1}>
            <Piece is="line" x={LENGTH / 2} width={LENGTH} height={3} color={color.plumPale} />
            <sprite
              name={`marker${lane}`}
              width={32}
              height={32}
              use={looks('skin/round', 'skin/round-gold')}
            >
              <Txt name={`number${lane}`} as="badge" dark y={1} />
            </sprite>
          </node>
        ))}
      </Piece>
    )
  }

  override initWidget(): void {
    for (const lane of LANES) this.write(`number${lane}`, lane)
  }

  show({ riders, finish, leader }: Race): void {
    for (const rider of riders) {
      const marker = this.part(`marker${rider.lane}`, SpriteList)
      marker.node.x = (rider.x / finish) * LENGTH
      marker.index = rider === leader
    }
  }
}
