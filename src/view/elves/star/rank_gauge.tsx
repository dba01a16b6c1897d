import { type NodeProps, type NodeRecord, ProgressBar } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Bar, Figure, Landscape, Piece, Stand, Strip, Txt } from '../../../core/kit'
import { Growth } from '../../../mgrs/code_base/creatures'
import { zqx } from '../../../zqx'
import type { Subject } from '../steps/subject'
import type { RankStep } from './breakthrough_rules'

const LENGTH = 156
/** The part of it that fills. */
const FILLING = LENGTH - 16
const INJECTING = 10007
const READY = 10008

/** A creature with its rank, beside a gauge that injections fill. */
export class RankGauge extends BaseComponent {
  static layout = (props: NodeProps): NodeRecord => (
    <node width={116} height={172} {...props}>
      <Landscape land="dusk" width={92} height={108} x={16} y={28}>
        <Stand name="creature" size={84} y={-38} />
      </Landscape>
      <Strip is="pill" x={16} y={-54} height={38} gap={4} padding={{ left: 4, right: 14 }}>
        <Piece is="crown" width={36} height={27} />
        <Txt name="txtRank" as="label" role="stressed" dark />
      </Strip>
      <node x={-44}>
        <Bar name="gauge" is="bar-blue" width={LENGTH} rotation={-90} scale={[1, 0.8]} />
        <node name="marker" scale={0.8} />
      </node>
    </node>
  )

  show({ card, grown }: Subject, { row, share }: RankStep): void {
    this.part('creature', Figure).showCreature(card.image)
    this.write('txtRank', grown(Growth.RANK))
    this.part('gauge', ProgressBar).progress = share
    const marker = this.part('marker')
    marker.y = FILLING * (share - 0.5)
    for (const flame of [...marker.children]) flame.destroy()
    marker.addChild(zqx.ResMgr.createAnimById(row.change ? READY : INJECTING))
  }
}
