import type { Content, NodeRecord } from '#engine'
import { Btn, type Caption, CreaturePicker, Pop, Txt } from '../../../core/kit'

interface FodderPopProps {
  title?: Caption
  cell: string
  /** Stands over the list. */
  children?: Content
}

/** A window to choose what a step uses up, with the parts "picker" and "txtCount". Closing it keeps the choice. */
export function FodderPop({ title, cell, children }: FodderPopProps): NodeRecord {
  return (
    <Pop title={title} width={688} gap={12}>
      {children}
      <CreaturePicker name="picker" cell={cell} width={616} height={520} columns={4} />
      <node width={608} height={84}>
        <row left={8} centerY={4} gap={10}>
          <Txt text={['已选择', 'Picked', '선택됨']} as="label" role="note" />
          <Txt name="txtCount" as="number" />
        </row>
        <Btn text={['完成', 'Done', '완료']} kind="gold" right={0} click="close" />
      </node>
    </Pop>
  )
}
