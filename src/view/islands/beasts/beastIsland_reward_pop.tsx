/*
 * Shows the outcome of one throw, a caught creature or an item on a board, and closes itself after
 * a three-second countdown. `initData` has to store `isLose` before `initWidget` runs, because the
 * title, the board and the scene are chosen from it there. The reward isn't handed in: it is the
 * last entry of `rwdList` in the island store.
 */
import {
  Btn,
  Celebration,
  ItemCell,
  isCreature,
  Moment,
  spoken,
  type Translated,
  Txt,
} from '../../../core/kit'
import { itemName } from '../../../mgrs/code_base/items'
import { zqx } from '../../../zqx'
import { common_itemicon_unit } from '../../item/common_itemicon_unit'
import { view_base } from '../../view_base'

const LIGHT = 10006
const SECONDS = 3
const NIGHT = 8
const CAUGHT: Translated = ['捕捉成功！', 'Caught!', '포획 성공!']
const BROKE_FREE: Translated = ['它挣脱了！', 'It broke free!', '빠져나갔어요!']

export const layout = (
  <Celebration
    foot={
      <column gap={8}>
        <Txt name="txtTime" as="label" role="note" dark />
        <Btn as="wide" text={['确定', 'OK', '확인']} kind="gold" click="close" />
      </column>
    }
  >
    <row gap={20}>
      <ItemCell name="ndItem" />
      <column align="start">
        <Txt name="txtName" as="rowTitle" />
        <Txt
          name="txtDropped"
          text={['它留下了这个。', 'It left this behind.', '이것을 남겼어요.']}
          role="note"
        />
      </column>
    </row>
  </Celebration>
)

/** What came of one throw. */
export class beastIsland_reward_pop extends view_base {
  private readonly moment = this.part('moment', Moment)
  private isLose = false
  private secondsLeft = SECONDS

  override initData({ isLose }: { isLose: boolean }): void {
    this.isLose = isLose
  }

  override initWidget(): void {
    const { isLose, moment } = this
    const { id = 0, count = 0 } = zqx.NewStore.getData('IslandData').rwdList?.at(-1) ?? {}
    // A win with a single creature goes to `meet`; any other reward goes to the item board. An id
    // of 0, as from an empty list, shows neither.
    const isCaught = !isLose && isCreature(id) && count === 1
    this.write('txtTitle', spoken(isLose ? BROKE_FREE : CAUGHT))
    if (isLose) moment.showLand(NIGHT)
    this.shown('txtDropped', isLose)
    this.shown('momentBoard', !!id && !isCaught)
    if (isCaught) moment.meet(id)
    else if (id) {
      moment.showBest({ id })
      this.part('ndItem', common_itemicon_unit).setData({ id, count: `X${count}` })
      this.write('txtName', itemName(id))
    }
    this.part('ndLight').addChild(zqx.ResMgr.createAnimById(LIGHT))
    this.tick()
    this.schedule(this.tick, 1)
  }

  override close(): void {
    super.close()
    // After a win the catch screen closes too; after a miss it stays open.
    if (!this.isLose) zqx.ViewMgr.closeUI('beastIsland_catch_sys')
  }

  /**
   * Writes the seconds, then takes one off: (3s) at once, (2s) and (1s) a second apart, and the
   * fourth call finds 0 and closes the view.
   */
  private readonly tick = (): void => {
    if (this.secondsLeft) this.write('txtTime', `(${this.secondsLeft--}s)`)
    else this.close()
  }
}
