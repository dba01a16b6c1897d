import type { Content, NodeProps, NodeRecord } from '#engine'
import { type Caption, Txt } from '../../core/kit'

export const BASE: Caption = ['基础属性', 'Base stat', '기본 능력치']
export const EXTRA: Caption = ['附加属性', 'Bonus stats', '추가 능력치']

/** Lines under a small heading. */
export const Headed = ({
  text,
  children,
  ...props
}: NodeProps & { text: Caption; children: Content }): NodeRecord => (
  <column gap={6} {...props}>
    <Txt text={text} as="label" role="note" width={544} />
    {children}
  </column>
)
