import { Figure, factsOf, ItemCell, List, Pop, painted, Stand, Txt } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { text } from '../../mgrs/code_base/say'
import { qualityColor, textColor } from '../../skin/look'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { view_base } from '../view_base'
import { type Homecoming, Way } from './agency'
import { elves_travel_PostCardAttr_unit } from './elves_travel_PostCardAttr_unit'
import { souvenirOf } from './homecomings'
import { Postcard } from './postcard'

const HEADING = { as: 'label', top: 10 } as const

export const layout = (
  <Pop title={1002373} width={688} gap={12}>
    <Postcard name="postcard" width={608}>
      <Stand name="traveller" size={220} x={-150} y={-166} />
    </Postcard>
    <node width={608} height={196} use={painted('row')}>
      <Txt name="txtDear" as="stressed" left={24} top={14} />
      <Txt name="txtEvent" left={24} right={24} top={54} height={82} valign="center" overflow="shrink" />
      <Txt name="txtSigned" as="stressed" right={24} bottom={20} />
    </node>
    <node width={608} height={176} use={painted('inset')}>
      <Txt text={1002374} {...HEADING} left={24} />
      <List
        name="efforts"
        cell="elves_travel_PostCardAttr_unit "
        left={24}
        top={52}
        width={190}
        height={116}
        gap={0}
        empty={false}
      />
      <node name="ndFriend" x={20} width={170} top={0} bottom={0}>
        <Txt text={1002375} {...HEADING} />
        <ItemCell name="friend" bottom={18} />
      </node>
      <node name="ndReward" x={200} width={170} top={0} bottom={0}>
        <Txt text={1002376} {...HEADING} />
        <ItemCell name="reward" bottom={18} />
      </node>
      <Txt
        name="txtLost"
        text={['战斗失败，\n没有纪念品', 'Battle lost,\nno souvenir', '패배해서\n기념품 없음']}
        as="label"
        align="center"
        x={200}
      />
    </node>
  </Pop>
)

const [DEAR, SIGNED] = [1002372, 1002377]

/** What a creature writes home, and what it brings. */
export class elves_travel_postcard_sys extends view_base {
  private homecoming!: Homecoming

  override initData(homecoming: Homecoming): void {
    this.homecoming = homecoming
  }

  override initWidget(): void {
    const { cfg, elvelsId, isShowReward, isHappen, attrRwd, cardRwd } = this.homecoming
    const traveller = factsOf(elvelsId)
    const reward = souvenirOf(cfg)
    const quality = Config('item')?.[reward?.id ?? 0]?.quality
    this.part('postcard', Postcard).show(cfg)
    if (traveller) this.part('traveller', Figure).showCreature(traveller.card.image)
    this.write('txtDear', text(DEAR, roleData().name))
    this.write('txtSigned', traveller && text(SIGNED, traveller.name))
    this.write('txtEvent', zqx.CodeBase.getConfigRealStr(cfg, 'event'))
    this.part('txtEvent').color = (quality && qualityColor.onPage[quality]) || textColor.onPage.normal

    this.list('efforts', elves_travel_PostCardAttr_unit).showItem(attrRwd)
    this.shown('ndFriend', !!cardRwd)
    if (cardRwd)
      this.part('friend', common_itemicon_unit).setData({ id: cardRwd.cardId, count: `X${cardRwd.count}` })
    this.shown('ndReward', reward && isShowReward && !isHappen)
    if (reward) this.part('reward', common_itemicon_unit).setData(reward)
    this.shown('txtLost', !isShowReward)
    if (isHappen) zqx.CodeBase.openDesignatedUI(Way.battle, { ...this.homecoming })
  }
}
