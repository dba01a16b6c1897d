/*
 * Shows the bless bag as a full page, with its tasks in a horizontal list below. The bag's
 * filling, request and opening animation come from `BlessBagView`; this class adds the ground, the
 * dates, the tasks and the rules. Unlike a window that closes after the opening, the page stays
 * and returns the bag to rest.
 */
import { Festival, Ground, Host, List, Piece, spoken, TimeLeft, type Translated } from '../../core/kit'
import { globals } from '../../global'
import { text } from '../../mgrs/code_base/say'
import { color as look } from '../../skin/look'
import { openRules } from '../common/open_rules'
import { DrawDoor } from '../draws'
import { Bag, BagState, BlessBagView } from './bless_bag'
import { bagPrize, blessingNeeded, blessingTasks } from './blessing'
import { datesLine } from './dates'
import { diamondFortuneBag_unit } from './diamondFortuneBag_unit'
import { BLESS_BAG } from './festivals'

const TITLE: Translated = ['钻石福袋', 'Lucky bag', '복주머니']
/** The tags with the tasks, and what stands under them. */
const [TAGS, STATE] = [300, 108]

/**
 * The foot is 300 + 108 = 408 high: the list takes the upper 300, and `BagState`, 96 high, stands
 * in the lower 108.
 */
export const layout = (
  <Festival
    title={TITLE}
    doors={[<DrawDoor to="rules" click="clickRules" />]}
    height={500}
    rise={24}
    foot={TAGS + STATE}
    counter={[
      <Piece is="line" left={-16} right={-16} top={0} height={5} color={look.brassDark} />,
      <List
        name="tasks"
        cell="diamondFortuneBag_unit"
        direction="horizontal"
        left={-8}
        right={-16}
        top={0}
        height={TAGS}
        gap={0}
      />,
      <BagState dark centerX={0} bottom={0} />,
    ]}
  >
    <Bag x={80} />
    <Host is="jelly" size={200} x={290} y={-236} />
  </Festival>
)

const [RULES, ABOUT] = [1001422, 1003999]

/** The bless bag, with the tasks that fill it. */
export class diamondFortuneBag_sys extends BlessBagView {
  /**
   * The base call must stay: it cuts the bag's window, registers the drawing and the answer's
   * listener, and asks for the bag's state.
   */
  override initWidget(): void {
    super.initWidget()
    this.part('land', Ground).showLand(`${globals.ResNetPath}other/icon_zsfd_bj`)
    this.part('time', TimeLeft).say(datesLine(BLESS_BAG))
    this.follow(this.drawTasks)
  }

  private drawTasks(): void {
    this.list('tasks', diamondFortuneBag_unit).showItem(blessingTasks())
  }

  /**
   * The opening animation has replaced the resting one, which has to be started again here.
   */
  protected opened(): void {
    this.rest()
  }

  clickRules(): void {
    openRules(spoken(TITLE), text(ABOUT, blessingNeeded(), bagPrize()), { title: RULES })
  }
}
