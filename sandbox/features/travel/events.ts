/*
 * Turns a compact list of happenings, grouped by land, into the travelevent table from which
 * trips.ts draws when a creature comes home. No event carries an id of its own: the place of its
 * land gives the type, and its place in the flattened list gives the key. The order of the entries
 * is therefore data, and inserting or moving one renumbers others.
 */
import { COINS, rewards } from '../../rewards'
import { type Said, type Tables, words } from '../../tables'

/**
 * The thing becomes part of two picture names, and the souvenir is an item id with its amount.
 * With a foe the event becomes a battle, and trips.ts holds the souvenir back until that battle is
 * won; without one it is handed over when the trip is claimed.
 */
type Event = [thing: string, name: Said, story: Said, souvenir: [item: number, count: number], foe?: number]

/** By land. The first event of each bears the name of the area. */
// biome-ignore format: a table
const AREAS: Record<string, Event[]> = {
  field: [
    ['tent-0', ['流萤草甸', 'Firefly Meadows', '반딧불 초원'], ['我在草甸上露营，数萤火虫数到睡着了。', 'I camped in the long grass and counted fireflies until I fell asleep.', '풀밭에서 야영하며 반딧불을 세다 잠들었어요.'], [COINS, 8000]],
    ['kite-7', ['断线的风筝', 'The runaway kite', '달아난 연'], ['我追了一下午风筝，主人送了我谢礼。', 'I chased a kite all afternoon. Its owner gave me this to say thanks.', '오후 내내 연을 쫓았더니 주인이 선물을 줬어요.'], [6022, 10]],
    ['apple-0', ['果园', 'The orchard', '과수원'], ['我帮忙摘苹果，只偷吃了三个。', 'I helped with the apple harvest, and only ate three.', '사과 따기를 도왔어요. 세 개밖에 안 먹었어요.'], [7021, 2]],
    ['honey-2', ['偷蜜贼', 'The honey thief', '꿀 도둑'], ['我找到一罐蜂蜜，可有人也盯上了它！', 'I found a whole pot of honey, but somebody else had their eye on it!', '꿀단지를 찾았는데 노리는 녀석이 또 있었어요!'], [7020, 3], 1042],
  ],
  beach: [
    ['shell-7', ['贝壳海岸', 'Seashell Coast', '조개 해안'], ['把贝壳放在耳边，能听见整片大海。', 'If you hold a shell to your ear, you can hear the whole sea.', '조개를 귀에 대면 바다 소리가 들려요.'], [COINS, 8000]],
    ['fish-5', ['大丰收', 'Catch of the day', '오늘의 월척'], ['我钓到一条好大的鱼！真的有那么大。', 'I caught a fish as big as a boat. Well, almost.', '배만 한 물고기를 잡았어요. 거의요.'], [6034, 5]],
    ['letter-2', ['漂流信', 'Washed ashore', '떠내려온 편지'], ['海浪送来一封信，里面夹着一份礼物。', 'The tide brought in a letter with a present tucked inside.', '파도에 실려 온 편지에 선물이 들어 있었어요.'], [6062, 1]],
    ['chest-1', ['沉船宝藏', 'Sunken treasure', '난파선의 보물'], ['我挖出一个宝箱，它的看守很不高兴。', 'I dug up a chest. Its keeper was not at all pleased.', '상자를 파냈더니 파수꾼이 화를 냈어요.'], [6061, 1], 1022],
  ],
  woods: [
    ['mushroom-0', ['低语林地', 'Whispering Woods', '속삭이는 숲'], ['下雨了，我在大蘑菇下躲了一整天。', 'It rained, so I spent the day under a very large mushroom.', '비가 와서 큰 버섯 아래서 하루를 보냈어요.'], [COINS, 8000]],
    ['lantern-1', ['林中灯火', 'A light in the trees', '숲속의 등불'], ['我迷路了，一盏灯笼领我走出了森林。', 'I got lost, and a lantern bobbed ahead of me all the way out.', '길을 잃었는데 등불이 길을 알려 줬어요.'], [6038, 3]],
    ['herb-3', ['采药人', 'The herbalist', '약초꾼'], ['一位老婆婆教我认草药，我打了一天喷嚏。', 'An old lady taught me all about herbs. I’m still sneezing.', '할머니께 약초를 배웠어요. 아직도 재채기가 나요.'], [6035, 1]],
    ['crystal-6', ['发光的水晶', 'The glowing crystal', '빛나는 수정'], ['树洞里有东西在发光，还有东西在低吼。', 'Something glowed in a hollow tree. Something else growled.', '나무 구멍에서 뭔가 빛나고, 뭔가 으르렁댔어요.'], [6033, 3], 1082],
  ],
  snow: [
    ['flag-0', ['星落高原', 'Starfall Heights', '별똥별 고원'], ['我登上了山顶！从这里能看见我们的家。', 'I made it to the top! I can see our house from here.', '정상에 올랐어요! 여기서 우리 집이 보여요.'], [COINS, 12000]],
    ['bell-2', ['山间钟声', 'The mountain bell', '산속의 종'], ['我敲了一下古钟，回声到现在还没停。', 'I rang the old bell just once. The echo is still going.', '낡은 종을 한 번 쳤는데 아직도 메아리쳐요.'], [6036, 2]],
    ['gloves-7', ['打雪仗', 'Snowball fight', '눈싸움'], ['我打雪仗输了，却交到了朋友。', 'I lost a snowball fight and won a friend.', '눈싸움은 졌지만 친구가 생겼어요.'], [7022, 2]],
    ['star-2', ['流星', 'A fallen star', '떨어진 별'], ['一颗星星落在雪地里，大家都跑来抢。', 'A star landed in the snow, and everybody raced to get there first.', '눈밭에 별이 떨어지자 모두가 달려갔어요.'], [6034, 20], 1063],
  ],
}

/**
 * Object.entries keeps the order in which these text keys are written, so field is type 1 and snow
 * type 4. The third event of beach gets type 2 and the pictures beach_letter-2 and stamp_letter-2.
 * Spreading an undefined foe adds nothing, so a peaceful event has no battle field, which is what
 * trips.ts tests.
 */
const events = Object.entries(AREAS).flatMap(([land, list], area) =>
  list.map(([thing, name, story, souvenir, foe]) => ({
    ...{ type: area + 1, name: words(...name), event: words(...story) },
    ...{ pic1: `${land}_${thing}`, pic2: `stamp_${thing}`, itemReward: rewards(souvenir) },
    ...(foe && { battle: 1, monster: foe }),
  })),
)

/**
 * Keys start at 1 and run on through the lands: field holds 1 to 4 and beach 5 to 8, so the letter
 * washed ashore is 7. Key 0 must stay free, because trips.ts uses 0 for no ambush.
 */
export const tables: Tables = { travelevent: Object.fromEntries(events.map((event, at) => [at + 1, event])) }
