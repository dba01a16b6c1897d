import type { Content, NodeRecord } from '#engine'
import { type Caption, CloseHint, FestiveLight, Piece, Plinth, Txt } from '../../../core/kit'

/**
 * A view for a step that a creature has taken; a tap anywhere closes it. Its parts: "plinth", "ndAnim" before it,
 * the ribbon "ndTitle" with "txtTitle", "txtName" and "txtHint". The children stand under the plinth.
 */
export function Triumph({ title, children }: { title?: Caption; children?: Content }): NodeRecord {
  return (
    <node cover fields={{ winFull: true, winMask: true, switch: true }}>
      <node centerX={0} centerY={0}>
        <FestiveLight y={90} />
        <Plinth name="plinth" size={400} y={-70} />
        <node name="ndAnim" y={60} scale={2} />
        <Piece name="ndTitle" is="ribbon" y={400} width={480} scale={1.4}>
          <Txt name="txtTitle" text={title} as="popupTitle" dark y={8} />
        </Piece>
        <Txt name="txtName" as="result" dark y={292} />
        <column y={-160} anchor={[0.5, 1]} gap={12}>
          {children}
        </column>
        <CloseHint name="txtHint" y={-480} />
      </node>
    </node>
  )
}
