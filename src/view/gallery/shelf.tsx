import type { Content, NodeRecord } from '#engine'
import { Panel, signs, Txt } from '../../core/kit'

/** Specimens under each other, as wide as the gallery. */
export const Shelf = ({ children }: { children: Content }): NodeRecord => (
  <scroll cover>
    <column left={0} right={0} gap={12}>
      {children}
    </column>
  </scroll>
)

/** Specimens on a page, under their name. */
export const Specimens = ({ of, children }: { of: string; children: Content }): NodeRecord => (
  <Panel is="card" left={0} right={0} gap={12} padding={{ top: 16, bottom: 28 }}>
    <Txt text={signs(of)} as="label" role="note" />
    {children}
  </Panel>
)
