/*
 * Turns one log entry into a line of text with its time. The entry's logId is itself the id of the
 * text, and its args are values by position that fill the placeholders.
 */
import { BaseComponent } from '../../core/component/base_component'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { Panel, Rich, Txt } from '../../core/kit'
import { robotName } from '../../mgrs/code_base/opponents'
import { plain } from '../../mgrs/code_base/players_words'
import { text } from '../../mgrs/code_base/say'
import type { AlliFight } from '../../protocol'
import { momentOf } from './war'

export const layout = (
  <Panel
    is="row"
    width={608}
    align="start"
    padding={{ left: 22, top: 14, bottom: 18 }}
    use={looks('skin/row', 'skin/row-on')}
  >
    <Txt name="txtTime" as="note" role="note" />
    <Rich name="txtEntry" width={564} />
  </Panel>
)

const [WON, LOST] = [1003823, 1003824]

/** An entry of the war's log; the own guild's are lit. */
export class guild_hegemony_journal_unit extends BaseComponent {
  initData(_index: number, { cfg: { selfLog, time, logId, args } }: { cfg: AlliFight.AlliFightLog }): void {
    // A missing argument becomes an empty string.
    const arg = (at: number) => plain(args[at] ?? '')
    // A non-zero args[8] marks a robot, whose name is looked up by the id in args[7]; otherwise
    // args[2] is the name.
    const name = Number(args[8]) ? plain(robotName(Number(args[7]))) : arg(2)
    const result = text(Number(args[3]) ? WON : LOST)
    this.getComponent(SpriteList)!.index = selfLog === 1
    this.write('txtTime', momentOf(time))
    // The order is fixed by the texts: name and result stand third and fourth, and arguments 0 and
    // 1 come a second time after 5.
    this.write('txtEntry', text(logId, arg(0), arg(1), name, result, ...[4, 5, 0, 1, 6].map(arg)))
  }
}
