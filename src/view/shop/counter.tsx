import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getMascotPath, getRewardPath } from '../../core/component/picture_paths'
import { Piece } from '../../core/kit'
import { color } from '../../skin/look'

const RIM = 8
const across = { left: 0, right: 0 }
const Ware = (props: NodeProps) => <sprite width={56} height={56} bottom={14} {...props} />

/** In a shop's banner: the keeper behind a counter with two wares, under an awning. */
export class Counter extends BaseComponent {
  static layout = (props: NodeProps): NodeRecord => (
    <node cover {...props}>
      <mask left={RIM} right={RIM} top={RIM} bottom={RIM}>
        <sprite name="keeper" width={176} height={176} left={27} bottom={-28} />
        <Piece is="line" {...across} bottom={0} height={24} color={color.ink} />
        <Piece is="line" {...across} bottom={0} height={21} color={color.brassLight} />
        <Piece is="line" {...across} bottom={0} height={17} color={color.well} />
        <Ware name="ware0" left={4} />
        <Ware name="ware1" left={174} />
        <node {...across} top={0} height={50}>
          <sprite frame="skin/awning" tiled left={0} right={0} bottom={0} height={72} />
        </node>
      </mask>
      <Piece is="banner-rim" cover />
    </node>
  )

  show(keeper: string, wares: readonly [string, string]): void {
    this.part('keeper').scaleX = -1
    this.picture('keeper', getMascotPath(keeper))
    for (const [at, ware] of wares.entries()) this.picture(`ware${at}`, getRewardPath(ware))
  }
}
