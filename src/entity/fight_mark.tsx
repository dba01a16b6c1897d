import { component, type NodeProps, type NodeRecord } from '#engine'
import { swort_fight } from './swort_fight'

/** Hovers over what is to be fought next, or is being fought. */
export const FightMark = (props: NodeProps): NodeRecord => (
  <node {...props}>
    <node scale={0.7} use={component(swort_fight)} />
  </node>
)
