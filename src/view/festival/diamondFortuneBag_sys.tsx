import { List, Piece, Rich, TimeLeft, Txt } from '../../core/kit'
import { globals } from '../../global'
import { text } from '../../mgrs/code_base/say'
import { onDark } from '../../skin/on_dark'
import { Bag, BagState, BlessBagView } from './bless_bag'
import { bagPrize, blessingNeeded, blessingTasks } from './blessing'
import { datesLine } from './dates'
import { diamondFortuneBag_unit } from './diamondFortuneBag_unit'
import { BLESS_BAG } from './festivals'

export const layout = (
  <node left={0} right={0} top={0} bottom={0}>
    <node left={0} right={0} top={0} height={420}>
      <mask left={8} right={8} top={8} bottom={8}>
        <sprite name="spGround" width={928} height={420} />
        <Bag right={160} y={-84} />
      </mask>
      <Piece is="banner-rim" cover />
      <Txt
        text={['钻石福袋', 'Lucky bag', '복주머니']}
        as="result"
        dark
        outlineWidth={5}
        left={26}
        top={24}
      />
      <Rich name="txtAbout" size={24} lineHeight={32} dark left={30} top={106} width={330} />
      <TimeLeft name="time" left={30} bottom={20} />
    </node>
    <Piece is="card" left={0} right={0} top={430} height={182}>
      <BagState centerX={0} top={24} />
    </Piece>
    <List name="tasks" cell="diamondFortuneBag_unit" left={0} right={0} top={622} bottom={0} gap={8} />
  </node>
)

const [RULES, ABOUT] = [1001422, 1003999]

/** The bless bag, with the tasks that fill it. */
export class diamondFortuneBag_sys extends BlessBagView {
  override initWidget(): void {
    super.initWidget()
    this.picture('spGround', `${globals.ResNetPath}other/icon_zsfd_bj`)
    this.part('time', TimeLeft).say(datesLine(BLESS_BAG))
    this.write('txtAbout', onDark(`${text(RULES)}：${text(ABOUT, blessingNeeded(), bagPrize())}`))
    this.follow(this.drawTasks, 'MsgTaskUpdate', 'MsgGetTaskCompletedRsp')
  }

  private drawTasks(): void {
    this.list('tasks', diamondFortuneBag_unit).showItem(blessingTasks())
  }

  protected opened(): void {
    this.rest()
  }
}
