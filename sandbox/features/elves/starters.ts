/*
 * Describes the three creatures that a new trainer can choose from, one table row for each entry
 * of `STARTERS`.
 */
import { type Tables, words } from '../../tables'
import { STARTERS } from './species'

/**
 * The order matters: the guide's handler takes `STARTERS[index - 1]`, so row 1 has to show the
 * first one.
 */
const [fox, fish, leek] = STARTERS as [number, number, number]

export const tables: Tables = {
  createrole: {
    1: {
      cardid: fox,
      describe: words(
        '烛狐尾尖有一朵小火苗，夜路上从不迷路。',
        'A small flame burns on its tail. It never loses its way at night.',
        '꼬리 끝에 작은 불꽃이 타오릅니다. 밤길에도 결코 길을 잃지 않아요.',
      ),
    },
    2: {
      cardid: fish,
      describe: words(
        '露鳍在晨雾里游泳，最爱听别人讲故事。',
        'It swims through the morning mist and loves a good story.',
        '아침 안개 속을 헤엄치며 재미있는 이야기를 무척 좋아합니다.',
      ),
    },
    3: {
      cardid: leek,
      describe: words(
        '葱芽贪睡，却总在朋友需要时醒来。',
        'It sleeps all day, but wakes up when a friend needs it.',
        '온종일 자지만 친구에게 필요할 때는 꼭 깨어납니다.',
      ),
    },
  },
}
