/*
 * Checks which goods a shop lists, and its heading and countdown, with a small subclass of
 * common_shop_base. The subclass, its layout and its cell are made here, and the mall data comes
 * through the store of useWorld(). After the purchase event and one frame, the rows are read from
 * the last call of showItem, so no cells have to be inspected.
 */
import { expect, it, vi } from 'vitest'
import { Component, instantiate, Label, registerPrefab, stage } from '#engine'
import { ScrollView } from '../../src/core/component/scroll_view'
import { List } from '../../src/core/kit'
import { common_shop_base, type GoodsRow } from '../../src/view/item/common_shop_base'
import { zqx } from '../../src/zqx'
import { frames } from '../common/world'
import { texts } from '../core/world'
import { useWorld } from './world'

/**
 * The base needs these members from each shop. Type 4 selects goods 11 to 13 of the table and
 * leaves out 20, which has type 5.
 */
class stone_shop extends common_shop_base {
  protected override readonly _selectType = 4
  protected override readonly _wayName = 'trips'
  protected override _initView(): void {}
}

/**
 * The base looks its parts up by these names, so the names have to match.
 */
const layout = (
  <node>
    {['txtItemName', 'txtItemNum', 'txtGetWay', 'txtTimeRefresh'].map((name) => (
      <label name={name} />
    ))}
    <List name="vwShop" cell="goods_unit" width={100} height={100} />
  </node>
)

class goods_unit extends Component {
  initData(): void {}
}
// The list creates its cells by this name, so it must be registered before a shop is built.
registerPrefab({ name: 'goods_unit', layout: <node width={100} height={20} />, type: goods_unit })

// The clock stands at 1000: a refresh at 1075 is 75 seconds away, written 01:15, and one at 4900
// is 3900 seconds away, written 65:00 without hours. The offer [13, 12] is shown in the order of
// the table. Goods 11 and 12 are both bought to their limit, but showcountlimit keeps 12 in the
// list.
it.each([
  ['all goods of its type', {}, [11, 12, 13], ''],
  ['what is on offer', { refresh: [{ type: 4, list: [13, 12], time: 1075 }] }, [12, 13], 'new in 01:15'],
  ['all the minutes of a long wait', { refresh: [{ type: 4, time: 4900 }] }, [11, 12, 13], 'new in 65:00'],
  [
    'no more of what was bought to its limit',
    {
      list: [
        { id: 11, count: 1 },
        { id: 12, count: 1 },
      ],
    },
    [12, 13],
    '',
  ],
  ['nothing when there is nothing', { refresh: [{ type: 4, list: [20], time: 0 }] }, [], ''],
])('a shop shows %s', (_, MallInfo, ids, time) => {
  const goods = (id: number, more: object) => ({ id, type: 4, costtype: 5, ...more })
  useWorld(
    {
      i18n: texts({ 1001099: 'from ${str0}', 1001456: 'new in ${str0}' }),
      item: { 5: { name: 'Stone', type: 'PROP', quality: 1 } },
      mall: {
        11: goods(11, { countlimit: 1 }),
        12: goods(12, { countlimit: 1, showcountlimit: 1 }),
        13: goods(13, {}),
        20: { id: 20, type: 5 },
      },
    },
    { MallInfo },
  )
  // The spy still runs the real method; it is there to reveal the rows handed to the list.
  const showItem = vi.spyOn(ScrollView.prototype, 'showItem')
  const root = instantiate({ name: 'stone_shop', layout, type: stone_shop })
  stage.scene.addChild(root)
  // Stands for the server's answer about purchases, at which the shop fills its list again.
  zqx.NewStore.dispatchEvent('MsgMallBuyInfoRsp')
  frames(1)
  const rows = showItem.mock.lastCall![0] as GoodsRow[]
  expect(rows.map(({ mallCfg }) => mallCfg.id)).toEqual(ids)
  const text = (part: string) => root.parts!.component(part, Label).string
  // The heading is made from the goods' price item, so an empty shop has none.
  expect([text('txtItemName'), text('txtTimeRefresh')]).toEqual([ids.length ? 'Stone:' : '', time])
})
