import type { Layouts } from '../../src/generated/layouts'
import type { DataOf } from '../../src/layouts/names'
import { formationRow } from '../../src/mgrs/code_base/formations'
import { ownGuild } from '../../src/mgrs/code_base/guild'
import type { OpenData } from '../../src/mgrs/code_base/navigation'
import { nestRecord } from '../../src/mgrs/code_base/nests'
import type { Alliance, BaseType, OtherPeople } from '../../src/protocol'
import { Config } from '../../src/tables'
import type { ItemRow } from '../../src/tables/rows/item'
import { fragments } from '../../src/view/bag/wardrobe'
import { isGolden, qualityOf, spareItems } from '../../src/view/carry/carried'
import { Attempt } from '../../src/view/common/bicycleRace_buyBattleNum_pop'
import { zqx } from '../../src/zqx'

// What the veteran has

const owned = (bag: 'mapBag' | 'stoneBag' | 'carryBag') =>
  (zqx.NewStore.getData('bagInfo')[bag] ?? []).map((entry) => ({ ...entry, uid: entry.uid! }))
const item = (fits: (row: ItemRow) => unknown) =>
  owned('mapBag').find(({ id }) => fits(Config('item')![id]!))!
const ofType = (type: string) => item((row) => row.type === type)
const withEffect = (effect: string) => item(({ effecttype }) => effecttype === effect)
const worn = () => zqx.DataMgr.getDataInst('Card').getEquipList()[0]!
const stone = () => owned('stoneBag')[0]!
const carried = () => owned('carryBag')[0]!
const golden = () => owned('carryBag').find(isGolden)!
const gear = () => item((row) => row.type === 'CARDEQUIP')
const creature = (at = 0) => zqx.NewStore.getData('bagInfo').cardBag![at]!
const wearer = () => ({ creature: creature(), place: { uid: creature().uid, index: 1, pos: 1 } })

// What callers make of it

const first = <Row>(table: Record<number, Row> | undefined) => Object.values(table!)[0]!
const prize = { id: 1, count: 10 }
const line = (value: number): BaseType.EquipData => ({ id: 1, type: 1, value, range: [1, 9] })
const roll = (bagType: number, { uid }: { uid: number }) => ({
  data: { bagType, uid, oldList: [line(3)], newList: [line(5)] },
})
const details = () => ({ data: { cfg: gear(), parent: wearer() } })
const held = () => ({ data: carried(), parent: wearer() })
const nest = () => {
  const cfg = first(Config('nest'))
  return { item: nestRecord(cfg.id)!, cfg }
}
const homecoming = () => ({
  cfg: first(Config('travelevent')),
  elvelsId: creature().id,
  isShowReward: true,
  isHappen: false,
  attrRwd: [],
  cardRwd: undefined,
})
const beast = () => {
  const { islandId, bossList } = zqx.NewStore.getData('IslandData').list![0]!
  return { cardId: creature().id, islandId, bossData: bossList[0]! }
}
const ground = () => ({ item: zqx.NewStore.getData('HuntingData').list![0]!, costId: 1 })

/** What callers hand to the views that can't do without, by the view or the panel. */
export const DATA: { [Name in keyof Layouts]?: () => DataOf<Name> | OpenData } = {
  ancientRuins_out_pop: () => ({ desc: 1003336 }),
  arrangement_upLevel_pop: () => ({ data: formationRow(1, 1), nowData: { formId: 1, info: [1, 0] } }),
  beastIsland_beastStaus_pop: beast,
  beastIsland_catch_sys: beast,
  beastIsland_reward_pop: () => ({ isLose: false }),
  bicycleRace_buyBattleNum_pop: () => ({ type: Attempt.race, countId: 1, consume: 1 }),
  bicycleRace_reward_pop: () => ({ status: true, rewardPos: 1, selfType: 1, selfRankNum: 1 }),
  bicycleRace_support_pop: () => ({ type: [], num: 1 }),
  bigShop_t_pop: () => ({ rewId: first(Config('mall')).id }),
  bossBattle_YL_pop: () => ({ type: 1, ranktype: first(Config('rankingawards')).rankid }),
  carryOn_JC_pop: () => ({ heir: creature(), donor: creature(1) }),
  carryOn_addChange_pop: () => ({ old: carried(), new: carried() }),
  carryOn_details_JS_down_pop: held,
  carryOn_details_JS_pop: held,
  carryOn_details_pop: held,
  carryOn_risingStarReward_pop: () => ({ oldData: golden(), newData: golden() }),
  carryOn_risingStar_choice_pop: () => ({ quality: qualityOf(spareItems()[0]!), num: 1, uid: 0, chosen: [] }),
  carryOn_risingStar_pop: () => ({ data: golden() }),
  casino_reward_pop: () => ({ data: { status: 1 } }),
  cave_challenge_reward_pop: () => ({ floor: 3 }),
  check_information_pop: () => ({
    other: { roleId: 1, name: 'Odette', lv: 9, group: [] } as unknown as OtherPeople.MsgOtherPeopleDataRsp,
  }),
  common_Introduce_pop: () => ({ title: 'Rules', des: 'Be kind.' }),
  common_actDescribe_pop: () => ({ describe: 'Be kind.' }),
  common_fashion_details_pop: () => ({
    id: fragments(() => {}).flatMap((each) => (each === -1 ? [] : each.fusionItem))[0]!,
  }),
  common_reward_sys: () => ({ data: [prize] }),
  common_rolu_pop_1: () => ({ i18Id: 1002852, titleId: 1002851 }),
  common_skin_synthesis_pop: () => fragments(() => {}).find((each) => each !== -1)!,
  common_sumPreview_pop: () => ({ item: withEffect('REWARD') }),
  common_title_details_pop: () => ({
    id: Number(Object.entries(Config('item')!).find(([, { type }]) => type === 'TITLEITEM')![0]),
  }),
  compensation_rewardBack_pop: () => ({ name: 'exp', count: 2 }),
  elf_equipment_clearOver_pop: () => roll(2, gear()),
  elf_equipment_clear_pop: () => ({ data: details() }),
  elf_equipment_details_pop: details,
  elf_equipment_fuseReward_pop: () => ({ data: gear() }),
  elf_equipment_fuse_pop: () => ({ data: details() }),
  elf_equipment_risingStarReward_pop: () => ({ oldData: gear(), newData: gear() }),
  elf_equipment_risingStar_pop: () => ({ data: details() }),
  elves_travel_agreement_pop: () => ({ pos: 3 }),
  elves_travel_postcardEvent_pop: () => ({
    name: 'Meadows',
    item: [first(Config('travelevent'))],
    count: '0/1',
  }),
  elves_travel_postcard_sys: homecoming,
  elves_travel_reward_pop: () => ({ lv: 2 }),
  elves_travel_speed_pop: () => ({ id: creature().id, pos: 2 }),
  elves_travel_war_pop: homecoming,
  equip_advanced_pop: () => ({ item: worn() }),
  equip_clean_pop: () => ({ item: worn() }),
  equip_detail_pop: () => ({ item: worn() }),
  equip_reward_pop: () => ({ item: prize }),
  equip_upSuccess_pop: () => ({ item: worn() }),
  fit_consume_pop: () => ({ needData: first(Config('cardfit')).cardcost[0]! }),
  godShop_buy_pop: () => ({
    card: { cardId: creature().id, cost: 10, status: false },
    shopId: 1,
    currency: 1,
  }),
  guildCopy_battleResult_pop: () => ({ result: true, damage: 100 }),
  guildCopy_hurtRank_pop: () => ({ idx: 1, areaId: 1 }),
  guildCopy_landDescribe_pop: () => ({ id: 1 }),
  guildCopy_open_pop: () => ({ id: 1 }),
  guild_build_pop: () => ({ cfg: ownGuild()!, roleData: { contricount: 0 } as Alliance.AllianceMemberData }),
  guild_match_game_lose_pop: () => ({ again: 0, fraction: 10, maxScore: 20 }),
  guild_match_game_win_pop: () => ({ fraction: 30, maxScore: 20 }),
  guild_match_ranking_pop: () => ({ type: 0 }),
  guild_match_rwdBox_open_pop: () => ({ type: 0, have: 3 }),
  guild_match_rwdBox_pop: () => ({ num: [1, 2] }),
  guild_t_pop: () => ({ type: 3, index: 2 }),
  hitGoldEgg_buyItem_pop: () => ({ id: 1, cost: prize }),
  hunting_catch_sys: ground,
  hunting_oneCollection_pop: () => ({ ...ground(), cost: 1, costGold: 10, curCostId: 1 }),
  item_choice_sys: () => ({ item: item(({ effectvalue }) => effectvalue?.includes(3)), isBag: true }),
  item_detail_pop: () => ({ item: ofType('PROP'), isBag: true }),
  item_fuse_pop: () => ({ item: withEffect('CHIP'), isBag: true }),
  item_kimsvolume_detail_pop: () => ({ item: withEffect('VOUCHER'), isBag: true }),
  item_sell_pop: () => ({ item: ofType('PROP'), price: 10, costId: 2, max: 5 }),
  mine_details_pop: () => ({
    data: {
      desc: 'Vein',
      name: '',
      occupyBool: false,
      list: { pos: 1, meid: 1 },
      item: first(Config('mine')),
      mineRew: first(Config('mineReward')),
    },
  }),
  p_rikiishi_clearOver_pop: () => roll(4, stone()),
  p_rikiishi_clear_pop: () => ({ data: stone() }),
  p_rikiishi_details_pop: () => ({ ...stone(), parent: wearer() }),
  p_rikiishi_synthesisAll_pop: () => ({ data: owned('stoneBag').map(({ uid }) => uid) }),
  pass_check_t_pop: () => ({ type: 1, level: 1, max: 10, rwdList: [], pay: 0 }),
  training_goldDice_sys: () => ({ type: 1, uid: creature().uid }),
  undergroundCity_elvesSelect_pop: () => ({ index: 0, uidList: [], isStart: false }),
  undergroundCity_taskDescribe_pop: () => ({ task: zqx.NewStore.getData('dungeonsData').task![0]! }),
  weather_sys: () => ({ weatherId: Number(Object.keys(Config('weather')!)[0]) }),
  zelmora_challenge_sys: nest,
  zelmora_rewardPreview_pop: nest,
  zodiac_arrangement_sys: () => ({ teamType: 1, index: 1 }),
}
