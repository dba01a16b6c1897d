import type { Content, NodeRecord } from '#engine'
import { type Caption, Piece, PieceBtn, Txt } from '../../core/kit'
import { Purses, showRules } from '../breeding'
import { view_base } from '../view_base'

/** What lies over a map of the player's own: its name, the rules and the purses. */
export const HeadUpLayout = ({ title, children }: { title: Caption; children?: Content }): NodeRecord => (
  <node cover fields={{ winFull: true }}>
    <Piece is="tooltip" left={8} right={8} top={8} height={132}>
      <PieceBtn name="btnHelp" is="help" left={8} centerY={2} click="didClickGuide" />
      <Txt
        text={title}
        as="rowTitle"
        size={32}
        dark
        left={100}
        right={400}
        centerY={2}
        height={88}
        valign="center"
        overflow="shrink"
      />
      <Purses count={2} lines={2} right={16} top={16} />
    </Piece>
    {children}
  </node>
)

const RULES = 1003482

export class HeadUp extends view_base {
  didClickGuide(): void {
    showRules(RULES)
  }
}
