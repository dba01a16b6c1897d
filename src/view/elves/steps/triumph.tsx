import type { Content, NodeRecord } from '#engine'
import { type Caption, Celebration } from '../../../core/kit'

/**
 * A view for a step that a creature has taken; a tap anywhere closes it. Its parts: the "moment", where the creature
 * stands, "ndAnim" before it, and the title "txtTitle". The children stand under the creature.
 */
export const Triumph = ({ title, children }: { title?: Caption; children?: Content }): NodeRecord => (
  <Celebration title={title} crest={<node />} beside={<node name="ndAnim" y={300} scale={4} />} bare>
    {children}
  </Celebration>
)
