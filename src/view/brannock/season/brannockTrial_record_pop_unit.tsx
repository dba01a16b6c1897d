/*
 * Draws one line of the battle log, with the attacker on the own side, the receiver on the foe's
 * side, and the result, tier, score and time between them. Everything comes from the log entry
 * itself, so the line shows the tier and score recorded there and not the current ones.
 */
import { Label } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Avatar, Piece, Txt } from '../../../core/kit'
import { robotName } from '../../../mgrs/code_base/opponents'
import type { Brannocks } from '../../../protocol'
import { zqx } from '../../../zqx'
import { emblemOf, foeName } from '../trial'

/**
 * The side is the prefix of the part names: own gives ownHead and ownName, which initData looks
 * up.
 */
const Fighter = ({ side, x }: { side: string; x: number }) => (
  <column x={x} y={4} gap={0}>
    <Avatar name={`${side}Head`} />
    <Txt
      name={`${side}Name`}
      as="label"
      width={180}
      height={32}
      align="center"
      valign="center"
      overflow="shrink"
    />
  </column>
)

export const layout = (
  <Piece is="row" width={620} height={156}>
    <Fighter side="own" x={-208} />
    <Fighter side="foe" x={208} />
    <Txt name="ndWon" text={['胜利', 'Won', '승리']} as="number" role="enough" y={48} />
    <Txt name="ndLost" text={['失败', 'Lost', '패배']} as="number" role="short" y={48} />
    <row y={2} gap={6}>
      <sprite name="spEmblem" width={56} height={56} />
      <Txt name="txtScore" as="rowTitle" />
      <Txt name="txtChange" as="label" />
    </row>
    <Txt name="txtTime" as="note" role="note" y={-42} />
  </Piece>
)

const [GAINED, LOST, UNCHANGED] = [1, 5, 8]

/** A trial battle that the player has fought. */
export class brannockTrial_record_pop_unit extends BaseComponent {
  initData(_index: number, { attacker, receiver, dan, score, add, win, time }: Brannocks.BattleLog): void {
    const { getColorCfg, _getDateByTimeStamp } = zqx.CodeBase
    const date = _getDateByTimeStamp(time)
    this.part('ownHead', Avatar).show({ head: attacker.head })
    this.part('foeHead', Avatar).show({ head: receiver.head })
    this.write('ownName', attacker.name)
    // A robot's name is tried first. Without one, foeName decides, and it gets the attacker's id
    // to notice a player who fought their own copy.
    this.write('foeName', robotName(receiver.robotPoolId) || foeName(receiver, attacker.roleId))
    // Both labels sit in the same place, so exactly one of them may be visible.
    this.shown('ndWon', win)
    this.shown('ndLost', !win)
    this.picture('spEmblem', emblemOf(dan))
    this.write('txtScore', score)
    // A negative number brings its own sign, so the plus is added for the rest: 12 gives (+12), 0
    // gives (+0) and -8 gives (-8).
    this.write('txtChange', `(${add < 0 ? '' : '+'}${add})`)
    getColorCfg(this.part('txtChange', Label), add > 0 ? GAINED : add < 0 ? LOST : UNCHANGED)
    this.write('txtTime', `${date.Mo}-${date.D} ${date.H}:${date.Mi}:${date.S}`)
  }
}
