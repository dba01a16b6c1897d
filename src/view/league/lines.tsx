/*
 * Supplies the parts that join a bracket's cells: lines that callers stretch through their props,
 * and a replay button.
 */
import type { Node, NodeProps, NodeRecord } from '#engine'
import { type BtnProps, Piece, pressable } from '../../core/kit'
import { color } from '../../skin/look'

export const LINE = 6

/** A stretch of a bracket's lines. */
export const Line = (props: NodeProps): NodeRecord => (
  <Piece is="line" width={LINE} height={LINE} color={color.plumPale} {...props} />
)

export function lightLine(line: Node, lit: boolean): void {
  line.color = lit ? color.gold : color.plumPale
}

/**
 * `use` comes after the spread, so a caller's props can't replace the press handling.
 */
export const ReplayBtn = ({ click, ...props }: NodeProps & Pick<BtnProps, 'click'>): NodeRecord => (
  <Piece is="play" width={50} height={50} {...props} use={pressable(click, { autoGrey: true })} />
)
