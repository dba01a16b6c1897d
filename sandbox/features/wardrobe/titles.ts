import { TITLES } from '../../art/titles'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { onAll, rows } from '../../rewards'
import { type Tables, words } from '../../tables'
import type { StatSources } from '../elves/stats'
import type { Goods } from '../item/goods'
import { about, item } from '../item/items'
import { reappear } from '../map/presence'
import { changeRole, roleOf } from '../role/role'

/** The title that an item gives; all others are won at a level. */
const PEN_PAL = 5
/** Its name and picture stand for every title that is a reward. */
export const TITLE_ITEM = 2600059
const CHANGE = 2

const IDS = TITLES.map((_, at) => at + 1)
const goalOf = (title: number) => (title === PEN_PAL ? 1 : 20 * (title - 1) || 1)

export const tables: Tables = {
  item: {
    [TITLE_ITEM]: item('TITLEITEM', 5, 'medal-0', ['称号', 'Title', '칭호'], {
      effectvalue: [PEN_PAL],
      ...about('戴在头顶的荣誉。', 'An honour to wear above your name.', '이름 위에 다는 명예입니다.'),
    }),
  },
  title: rows(TITLES.length, (id) => {
    const [zh, en, kr] = TITLES[id - 1]!
    const goal = goalOf(id)
    return {
      name: words(zh, en, kr),
      word:
        id === PEN_PAL
          ? words('收下邮局的礼物', 'Collect the post office’s gift', '우체국의 선물 받기')
          : words(`等级达到${goal}`, `Reach level ${goal}`, `${goal}레벨 달성`),
      get_data: goal,
      sourse: en.replaceAll(' ', '_'),
      attr: [...onAll(5 * id), [5, 100, 1]],
    }
  }),
}

/** `seen` are the titles that the trainer has looked at since they were won. */
const honoursOf = state((player) => ({ seen: new Set([1]), given: 0, toldLevel: roleOf(player).lv }))

function recordOf(player: Player, id: number) {
  const { seen, given } = honoursOf(player)
  const { lv, title } = roleOf(player)
  const condition = id === PEN_PAL ? given : lv
  const acitived = condition >= goalOf(id)
  return { id, condition, red: acitived && !seen.has(id), acitived, dressed: id === title }
}

const recordsOf = (player: Player) => IDS.map((id) => recordOf(player, id))

function push(player: Player, ids: number[]) {
  const list = recordsOf(player).flatMap((title) => (ids.includes(title.id) ? { opt: CHANGE, title } : []))
  if (list.length > 0) player.send('Title.MsgTitleUpdate', { list })
}

export const goods: Goods = {
  title: {
    is: (id) => id === TITLE_ITEM,
    give(player) {
      honoursOf(player).given = 1
      push(player, [PEN_PAL])
    },
  },
}

/** A level brings the titles nearer that are not won yet. */
export function settled(player: Player) {
  const [before, { lv }] = [honoursOf(player).toldLevel, roleOf(player)]
  if (lv === before) return
  honoursOf(player).toldLevel = lv
  push(
    player,
    IDS.filter((id) => Math.min(before, lv) < goalOf(id)),
  )
}

export const statSources: StatSources = { titleInfo: (player) => ({ list: recordsOf(player) }) }

export const messages: Handlers = {
  'Title.MsgTitleReq': (player) => player.send('Title.MsgTitleRsp', { titlelist: recordsOf(player) }),

  'Title.MsgRemoveRedReq'(player, { id }) {
    honoursOf(player).seen.add(id)
    push(player, [id])
  },

  // What is worn already is taken off.
  'Title.MsgTitleDress'(player, { id }) {
    if (!IDS.includes(id) || !recordOf(player, id).acitived) return player.refuse()
    const { title } = roleOf(player)
    changeRole(player, { title: id === title ? 0 : id })
    reappear(player)
    push(player, [title, id])
  },
}
