import { city } from '../../art/world/city'
import { field } from '../../art/world/field'
import type { People, Person } from './npcs'

type Resident = Omit<Person, 'scene'> & { id: number }

const { folk, gate } = city.places
const meadows = field.places.folk

const CITY: Resident[] = [
  {
    id: 1,
    name: ['赏金商人罗恩', 'Bounty Hunter Rowan', '현상금 사냥꾼 로완'],
    figure: 'm14',
    at: folk.trader!,
    line: [
      '新的悬赏令贴出来了。敢不敢接一张？',
      'Fresh bounties on the board. Are you brave enough to take one?',
      '새 현상 수배가 붙었어. 하나 맡아 볼 텐가?',
    ],
    way: 276,
  },
  {
    id: 2,
    name: ['会长格蕾塔', 'Guildmaster Greta', '길드장 그레타'],
    figure: 'f18',
    at: folk.guildMaster!,
    line: [
      '一个人走得快，一群人走得远。来看看公会吧。',
      'Alone you go fast. Together you go far. Come and see the guilds.',
      '혼자 가면 빨리 가고, 함께 가면 멀리 가지. 길드를 둘러보렴.',
    ],
    way: 123,
  },
  {
    id: 3,
    name: ['图书管理员伊芙', 'Eve the librarian', '사서 이브'],
    figure: 'f10',
    at: folk.librarian!,
    way: 219,
    button: 1032,
  },
  {
    id: 4,
    name: ['饲育员珀西', 'Percy the breeder', '사육사 퍼시'],
    figure: 'm30',
    at: folk.breeder!,
    leadsTo: 16002,
    button: 1140,
  },
  {
    id: 5,
    name: ['护士安妮', 'Nurse Annie', '간호사 애니'],
    figure: 'f6',
    at: folk.nurse!,
    line: [
      '让伙伴们歇一歇吧，训练也要讲节奏。',
      'Let your creatures rest. Breaks are part of good training.',
      '동료들을 쉬게 해 주세요. 휴식도 훈련이랍니다.',
    ],
    way: 131,
  },
  {
    id: 6,
    name: ['店主老豆', 'Shopkeeper Bean', '상점 주인 빈'],
    figure: 'm22',
    at: folk.shopkeeper!,
    line: [
      '早上刚到的货，手慢无！',
      'Fresh in this morning, and going fast!',
      '오늘 아침에 들어온 물건이야. 늦으면 없어!',
    ],
    way: 71,
  },
  {
    id: 7,
    name: ['馆主西奥', 'Gym Leader Theo', '관장 테오'],
    figure: 'm9',
    at: folk.gymLeader!,
    leadsTo: 130101,
    button: 1099,
  },
  {
    id: 8,
    name: ['邮差小鹿', 'Fawn the courier', '우편배달부 폰'],
    figure: 'f26',
    at: folk.postman!,
    line: [
      '有你的信！让我翻翻包……',
      'Mail for you! It’s in my bag somewhere…',
      '편지 왔어요! 가방 좀 찾아볼게요…',
    ],
    way: 25,
  },
  {
    id: 9,
    name: ['钓鱼人墨菲', 'Murphy the angler', '낚시꾼 머피'],
    figure: 'm33',
    at: folk.angler!,
    line: [
      '嘘，别说话。河里那位大家伙快咬钩了。',
      'Shh. The big one is just about to bite.',
      '쉿, 조용히. 큰 놈이 곧 물 거야.',
    ],
  },
  {
    id: 10,
    name: ['园丁阿莓', 'Berry the gardener', '정원사 베리'],
    figure: 'f34',
    at: folk.gardener!,
    line: [
      '这些灯笼花只在夜里开。白天它们在做梦。',
      'These lantern flowers open at night. By day they dream.',
      '이 등불꽃은 밤에만 피어요. 낮에는 꿈을 꾸죠.',
    ],
  },
  {
    id: 11,
    name: ['城门守卫巴特', 'Gatekeeper Bart', '문지기 바트'],
    figure: 'm41',
    at: folk.guard!,
    line: [
      '出城往南就是流萤草甸。想去哪儿，先看看地图。',
      'The meadows are just past the gate. Check the map before you head out.',
      '성문 남쪽은 반딧불 초원이다. 떠나기 전에 지도부터 봐 둬.',
    ],
    way: 136,
  },
  {
    id: 12,
    name: ['守灯老人', 'Old Lampkeeper', '등불지기 노인'],
    figure: 'm50',
    at: folk.elder!,
    line: [
      '每盏灯都记得点亮它的人。今天你点亮了几盏？',
      'Every lantern remembers who lit it. How many did you light today?',
      '등불은 자기를 밝혀 준 사람을 기억한단다. 오늘은 몇 개나 밝혔느냐?',
    ],
    way: 211,
  },
  {
    id: 20,
    name: ['灯芯博士', 'Doctor Wick', '윅 박사'],
    figure: 'm3',
    at: folk.study!,
    line: [
      '路上有伙伴，天黑也不怕。来，看看你的精灵。',
      'Nobody walks alone in this valley. Come on, let’s see your creatures.',
      '동료가 있으면 밤길도 무섭지 않지. 자, 네 정령을 보여 주렴.',
    ],
    way: 21,
  },
  // Drawn behind everybody who passes.
  { id: 32, name: ['草甸之门', 'To the meadows', '초원으로'], figure: '', at: gate, leadsTo: 10001 },
]

const FIELD: Resident[] = [
  {
    id: 41,
    name: ['巡林员海伦', 'Ranger Helen', '순찰대원 헬렌'],
    figure: 'f42',
    at: meadows.ranger!,
    line: [
      '草丛在动？那多半是精灵。要去别处的话，我有地图。',
      'Rustling grass means creatures. If you want to move on, I have a map.',
      '풀숲이 흔들리면 정령이 있다는 뜻이야. 다른 곳에 가려면 내 지도를 봐.',
    ],
    way: 136,
  },
  {
    id: 42,
    name: ['露营者奥斯卡', 'Oscar the camper', '야영객 오스카'],
    figure: 'm45',
    at: meadows.camper!,
    line: [
      '汤还要煮一会儿。坐下来烤烤火吧。',
      'The soup won’t be ready for a while. Come and sit by the fire.',
      '수프는 좀 더 끓여야 해. 앉아서 불 좀 쬐고 가.',
    ],
  },
  {
    id: 43,
    name: ['湖边的小满', 'Minnie the angler', '낚시꾼 미니'],
    figure: 'f48',
    at: meadows.angler!,
    line: [
      '听说湖底有一盏从没熄过的灯。',
      'They say there’s a lantern at the bottom of the lake that has never gone out.',
      '호수 바닥에 한 번도 꺼진 적 없는 등불이 있대.',
    ],
  },
  {
    id: 44,
    name: ['旅人阿舟', 'Drift the wanderer', '나그네 드리프트'],
    figure: 'm52',
    at: meadows.wanderer!,
    line: [
      '我走过六片原野，每一片的星星都不一样。',
      'I’ve crossed six fields, and each has stars of its own.',
      '들판을 여섯 곳 지나왔는데, 별이 저마다 다르더군.',
    ],
  },
  {
    id: 45,
    name: ['打盹的贝拉', 'Sleepy Bella', '잠꾸러기 벨라'],
    figure: 'f56',
    at: meadows.sleeper!,
    line: ['呼……再睡五分钟……', 'Mmm… five more minutes…', '음냐… 5분만 더…'],
  },
]

/** They wait on the square for a trainer who has just arrived. */
const FIRST_STEPS: Resident[] = [
  { id: 17, name: ['灯芯博士', 'Doctor Wick', '윅 박사'], figure: 'm3', at: folk.doctor! },
  { id: 18, name: ['小试牛刀的尼克', 'Rival Nick', '라이벌 닉'], figure: 'm7', at: folk.rival! },
]

const inScene = (scene: number, residents: Resident[], row?: Person['row']): People =>
  Object.fromEntries(residents.map(({ id, ...person }) => [id, { ...person, scene, row }]))

export const people: People = {
  ...inScene(20001, CITY),
  ...inScene(10001, FIELD),
  ...inScene(20001, FIRST_STEPS, { map: 0 }),
}
