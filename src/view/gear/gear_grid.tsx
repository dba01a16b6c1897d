import type { NodeProps, NodeRecord } from '#engine'
import { type Caption, List, painted } from '../../core/kit'

/** Named gear cells in a well, as many in a row as fit. Its name leads to the list. */
export const GearGrid = ({
  name,
  cell,
  empty,
  ...place
}: NodeProps & { cell: string; empty: Caption }): NodeRecord => (
  <node {...place} use={painted('inset')}>
    <List
      name={name}
      cell={cell}
      columns={0}
      gap={0}
      grow
      left={12}
      right={12}
      top={16}
      bottom={8}
      empty={empty}
      enterAnim={false}
    />
  </node>
)
