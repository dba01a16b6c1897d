import type { NodeProps, NodeRecord } from '#engine'
import { CreatureCell, inlaid, List } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { AlliFight } from '../../protocol'

const [SIZE, GAP, LEVEL] = [88, 6, 1002390]

export const layout = CreatureCell.layout({ size: SIZE })

/** Six of these cells side by side, in the list "team". */
export const TeamRow = (place: NodeProps): NodeRecord => (
  <List
    name="team"
    cell="guild_hegemony_challenge_elves_unit"
    direction="horizontal"
    gap={GAP}
    width={6 * (SIZE + GAP) - GAP}
    height={SIZE}
    enterAnim={false}
    use={inlaid}
    {...place}
  />
)

export const teamCells = (team: readonly AlliFight.CardData[]) =>
  team.map(({ cardId, lv }) => ({ id: cardId, lv }))

/** A creature of a defender or an attacker. */
export class guild_hegemony_challenge_elves_unit extends CreatureCell {
  initData(_index: number, { id, lv }: { id: number; lv: number }): void {
    this.show(id, { level: text(LEVEL, lv) })
  }
}
