import type { BaseType } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { texts, useManagers } from '../core/world'
import { useWorld } from '../item/world'

const textIds = [
  1001205, 1001206, 1001207, 1001208, 1001209, 1001255, 1001256, 1001257, 1001450, 1001451, 1001516, 1001716,
  1001735, 1001736, 1001774, 1001811, 1001904, 1001942, 1002191, 1002473,
]
const colors = Object.fromEntries([1, 2, 3, 4, 5, 6, 26].map((id) => [id, { color: 'FFFFFF' }]))

/** Species 11 and 12 are of one kind, as are 21 and 22, and so on; the tens are the quality. */
const species = [11, 12, 21, 22, 31, 32, 41, 42, 51, 52]
const card = Object.fromEntries(
  species.map((id) => {
    const quality = Math.floor(id / 10)
    const names = { name: `S${id}`, charactername: 'trait' }
    return [
      id,
      {
        ...names,
        quality,
        allup: 100,
        sameId: [quality],
        attribute: [1],
        character: [1, 2],
        assess: 2,
        image: 1,
      },
    ]
  }),
)

const tables = {
  card,
  color: colors,
  i18n: texts(Object.fromEntries(textIds.map((id) => [id, `${id}`]))),
  configvalue: {
    10162: { content: '1|1|5|10|15|20' },
    10190: { content: '20|5|5|50|5|5' },
    10220: { content: '50|60|70|80|90' },
    10221: { content: '300|5|10' },
  },
  attribute: Object.fromEntries(
    [1, 2, 3, 4, 5, 6, 201, 202, 203, 204].map((id) => [id, { value: `A${id}`, icon: 'i' }]),
  ),
  buttonsort: { 1087: { key: [8] }, 1023: { key: [1] } },
  cardcharacter: { 1: { des: 'weak' }, 2: { des: 'strong' } },
  character: {
    1: { name: 'Calm', des1: 'even', des2: 'even' },
    2: { name: 'Bold', des1: 'up', des2: 'down' },
  },
  cardlevel: {},
  item: {},
  cardevolution: {},
  cardrank: {},
  cardawaken: {},
}

export function creature(uid: number, id: number, level = 1, more: Partial<BaseType.CardInfo> = {}) {
  const values = [1, 2, 3, 4, 5, 6].map((type) => ({ type, value: uid }))
  return {
    uid,
    id,
    cultureAttr: [{ type: 1, value: level }],
    selfAttr: values,
    effortAttr: values,
    attrList: values,
    power: 10,
    character: 1,
    sex: 1,
    ...more,
  } as BaseType.CardInfo
}

/** A trainer of level 9 with the given battle teams and further creatures. */
export function useCreatures(
  teams: (BaseType.CardInfo | undefined)[][],
  others: BaseType.CardInfo[] = [],
  assist: BaseType.CardInfo[] = [],
) {
  const members = teams.flat().filter((member) => member !== undefined)
  for (const member of members) member.enter = true
  const cardBag = [...members, ...others]
  const store = {
    bagInfo: {
      cardBag,
      cardUidData: Object.fromEntries(cardBag.map((each) => [each.uid, each])),
      mapBag: [],
      buygridcount: [] as { type: number; count: number }[],
    },
    teamInfo: {
      list: [
        ...teams.map((info, i) => ({ teamType: 1, index: i + 1, info })),
        { teamType: 5, index: 1, info: assist },
      ],
    },
    roleInfo: { roleData: { lv: 9, trainerlv: 2, gold: 100 } },
  }
  useWorld(tables, store)
  useManagers({ EntityMgr: { createRolePlayerById() {} } as never })
  return store
}

type Store = typeof zqx.NewStore
export const fire: Store['triggerDesignListener'] = (...event) => zqx.NewStore.triggerDesignListener(...event)
