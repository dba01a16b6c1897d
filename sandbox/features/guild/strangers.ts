/*
 * Makes up the guilds that exist without real players, staffing them from the strollers on the
 * map. The first few strollers join every guild, and the others are rotated so that each guild
 * begins with a different leader as long as there are enough of them.
 */
import { type Said, words } from '../../tables'
import { strollers } from '../map/strollers'
import { endOf, roomAt } from './levels'

/**
 * Named because the code or the table refers to them again: this one accepts newcomers by itself,
 * and the other lists as many members as its level has room for.
 */
const OPEN_GUILD = 'Open Hearth'
const FULL_GUILD = 'Night Owls'

// biome-ignore format: a table
const GUILDS: [name: string, lv: number, members: number, ...motto: Said][] = [
  ['Lamplighters', 8, 14, '灯不灭，人不散。', 'We keep the lights on.', '등불은 꺼지지 않는다.'],
  ['Storm Chasers', 7, 13, '每周争霸，全员出战。', 'Everybody fights in the war.', '길드전은 전원 참가!'],
  [OPEN_GUILD, 6, 9, '门一直开着，进来烤火吧。', 'The door’s open. Come on in.', '문은 늘 열려 있어요.'],
  ['星河旅团', 6, 12, '一起去看更远的地方。', 'Always one hill further.', '언제나 한 걸음 더 멀리.'],
  ['Fossil Hunters', 5, 11, '自带铲子。', 'Bring your own shovel.', '삽은 각자 챙겨 오세요.'],
  ['Tea and Tactics', 4, 8, '先喝茶，再打架。', 'Tea first, battles after.', '차 먼저, 전투는 그다음.'],
  [FULL_GUILD, 3, roomAt(3), '天黑以后才热闹。', 'We wake when you go to bed.', '밤이 되어야 깨어납니다.'],
  ['Mossy Boots', 3, 7, '走得慢，看得多。', 'Slow walkers see more.', '천천히 걸으면 더 많이 보여요.'],
  ['青竹小筑', 2, 8, '休闲养老，随缘上线。', 'No duties, no hurry.', '의무도 서두름도 없어요.'],
  ['Ember Wardens', 2, 6, '火系精灵爱好者之家。', 'For fans of fire creatures.', '불 정령을 사랑하는 모임.'],
  ['Pebble Club', 1, 5, '从小石子做起。', 'Every mountain starts small.', '큰 산도 조약돌부터.'],
  ['First Steps', 1, 5, '新手互助。', 'Beginners help beginners.', '초보끼리 서로 도와요.'],
]

/** Those who talk in every guild's chat. */
const MATES = 4

/** Guilds that strollers lead. There are few strollers, so they belong to several; `people` begins with the leader. */
export function strangersGuilds() {
  const ids = strollers.map(({ look }) => look.roleId)
  const [mates, others] = [ids.slice(0, MATES), ids.slice(MATES)]
  return GUILDS.map(([name, lv, members, ...motto], i) => {
    // Guild 2 starts at the third of the others and wraps round to the first two at the end, so
    // nobody appears twice in one guild.
    const [leader, ...rest] = [...others.slice(i), ...others.slice(0, i)]
    // The contribution stays inside the listed level: level 3 gets 1200 - 180 = 1020, between 600
    // and 1200. The smallest size, 5, just fits the leader and the four mates.
    return {
      name,
      declar: words(...motto),
      auto: name === OPEN_GUILD,
      contribution: endOf(lv) - 60 * lv,
      active: 700 * lv,
      people: [leader!, ...mates, ...rest].slice(0, members),
    }
  })
}
