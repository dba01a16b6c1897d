import { AnimHolder, Banner, Btn, ItemCell, Pop, spoken, type Translated, Txt } from '../../../core/kit'
import { itemName } from '../../../mgrs/code_base/items'
import { zqx } from '../../../zqx'
import { common_itemicon_unit } from '../../item/common_itemicon_unit'
import { view_base } from '../../view_base'

const LIGHT = 10006
const SECONDS = 3
const CAUGHT: Translated = ['捕捉成功！', 'Caught!', '포획 성공!']
const BROKE_FREE: Translated = ['它挣脱了！', 'It broke free!', '빠져나갔어요!']

export const layout = (
  <Pop width={576} gap={16}>
    <Banner name="banner" wash="light" focus="middle" width={496} height={240}>
      <AnimHolder name="light" />
      <ItemCell name="ndItem" scale={1.3} />
    </Banner>
    <Txt name="txtName" as="rowTitle" />
    <Txt
      name="txtDropped"
      text={['它留下了这个。', 'It left this behind.', '이것을 남겼어요.']}
      role="note"
    />
    <Btn text={['确定', 'OK', '확인']} kind="gold" click="close" />
    <Txt name="txtTime" as="label" role="note" />
  </Pop>
)

/** What came of one throw. */
export class beastIsland_reward_pop extends view_base {
  private isLose = false
  private secondsLeft = SECONDS

  override initData({ isLose }: { isLose: boolean }): void {
    this.isLose = isLose
  }

  override initWidget(): void {
    const { isLose } = this
    const { id, count = 0 } = zqx.NewStore.getData('IslandData').rwdList?.at(-1) ?? {}
    this.write('txtTitle', spoken(isLose ? BROKE_FREE : CAUGHT))
    this.part('banner', Banner).show({ wash: isLose ? 'night' : 'light' })
    this.shown('txtDropped', isLose)
    this.shown('ndItem', !!id)
    if (id) {
      this.part('ndItem', common_itemicon_unit).setData({ id, count: `X${count}` })
      this.write('txtName', itemName(id))
    }
    this.part('light', AnimHolder).play(LIGHT, -1)
    this.tick()
    this.schedule(this.tick, 1)
  }

  override close(): void {
    super.close()
    if (!this.isLose) zqx.ViewMgr.closeUI('beastIsland_catch_sys')
  }

  private readonly tick = (): void => {
    if (this.secondsLeft) this.write('txtTime', `(${this.secondsLeft--}s)`)
    else this.close()
  }
}
