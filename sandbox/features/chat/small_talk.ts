/** Short talks among the people of the valley: each line is said by somebody else. */
export const TALKS: string[][] = [
  ['有人一起去森林吗？', '我！五分钟后城门见', '等等我，我先去补点药'],
  [
    'Anyone for the meadows?',
    'Count me in. North gate?',
    'South gate! You always say north.',
    'One day I will be right.',
  ],
  ['刚才喷泉旁边那只小家伙是谁的？好可爱', '我的！它叫豆包，见人就要吃的'],
  ['My lantern went out again', 'Ask the lamplighters. They fix it for a smile'],
  ['求问，火系打石系真的不行吗？', '很吃亏，换水系或者叶系吧', '谢谢大佬！'],
  ['How do you get past the third gym? I keep losing', 'Bring something with roots. Patience helps too.'],
  ['今天的雾好浓，连路都看不清', '雾天容易遇到夜系精灵哦'],
  [
    'Is it just me or does Percy feed his creatures better than himself',
    'Have you seen him at breakfast? No? There you go.',
  ],
  ['收留一只乱跑的小狐狸，尾巴尖是白色的，谁家的？', '在图书馆门口看见过它，应该是伊芙的'],
  [
    'Level 30 at last! Three weeks, two pairs of boots and one very grumpy companion who refuses to walk in the rain',
    'Congratulations!!',
    'The boots will be remembered.',
  ],
  ['晚上的灯会有人去吗', '去！听说今年有会唱歌的灯'],
  ['Good night everyone', 'Sleep well!', 'It is noon here :)'],
]

interface Answer {
  asks: RegExp
  zh: string[]
  en: string[]
}

/** What people say to a trainer who speaks to them; the first that fits. */
const ANSWERS: Answer[] = [
  {
    asks: /你好|大家好|嗨|哈喽|早上好|晚上好|\b(hi|hello|hey|good (morning|evening))\b/i,
    zh: ['你好呀！', '嗨，今天天气不错', '欢迎欢迎，第一次见你说话'],
    en: ['Hello there!', 'Hi! Lovely day for a walk', 'Hey! Good to see a new face'],
  },
  {
    asks: /谢|\bthank/i,
    zh: ['不客气～', '小事一桩'],
    en: ['Any time!', 'You are welcome'],
  },
  {
    asks: /再见|晚安|拜拜|下线|\b(bye|good night|see you)\b/i,
    zh: ['晚安，灯给你留着', '回见！'],
    en: ['See you! We keep the lights on', 'Bye! Mind the puddles'],
  },
  {
    asks: /哪里|在哪|怎么去|\bwhere\b/i,
    zh: ['打开地图看看，广场南边就是城门', '我也找了好久，问问图书管理员吧'],
    en: [
      'Have a look at the map. The gate is south of the square',
      'Ask the librarian, she knows every path',
    ],
  },
  {
    asks: /一起|组队|有人吗|\b(anyone|join|together|team)\b/i,
    zh: ['带我一个！', '可以呀，等我喂完精灵'],
    en: ['Count me in!', 'Sure, let me feed my creatures first'],
  },
  {
    asks: /[?？]/,
    zh: ['好问题，我也想知道', '应该是吧？你试试看', '问问会长格蕾塔？'],
    en: ['Good question. I wonder too', 'I think so? Try it and tell us', 'Maybe Greta knows'],
  },
  {
    asks: /.?/,
    zh: ['哈哈哈', '说得对', '真的假的？', '我昨天也这么想'],
    en: ['Ha, true', 'You think so?', 'I said the same thing yesterday', 'Now I am curious'],
  },
]

export const isChinese = (text: string) => /\p{Script=Han}/u.test(text)

/** The answers that fit a text, in its language. */
export function answersTo(text: string): string[] {
  const { zh, en } = ANSWERS.find(({ asks }) => asks.test(text))!
  return isChinese(text) ? zh : en
}
