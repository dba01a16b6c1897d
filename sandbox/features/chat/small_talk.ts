import { type Words, words } from '../../tables'

/** Short talks among the people of the valley: each line is said by somebody else. */
export const TALKS: Words[][] = [
  [
    words('有人一起去草甸吗？', 'Anyone up for the meadows?', '초원에 같이 갈 사람?'),
    words('带我一个，北门见？', 'Count me in. North gate?', '저요! 북문에서 볼까요?'),
    words('是南门！你每次都说北门', 'South gate! You always say north.', '남문이라니까요! 맨날 북문이래'),
    words('总有一天我会说对的', 'One day I’ll be right.', '언젠가는 맞히겠죠'),
  ],
  [
    words(
      '喷泉旁边那只小家伙是谁的？好可爱',
      'Whose is the little one by the fountain? So cute',
      '분수 옆에 있던 꼬마 누구 정령이에요? 너무 귀여워요',
    ),
    words(
      '我的！它叫豆包，见人就要吃的',
      'Mine! That’s Dumpling. He begs everyone for snacks',
      '제 정령이요! 이름은 만두인데 아무한테나 간식 달라고 해요',
    ),
  ],
  [
    words('我的灯又灭了', 'My lantern went out again', '등불이 또 꺼졌어요'),
    words(
      '找点灯人吧，笑一笑就给修',
      'Ask the lamplighters. They’ll fix it for a smile',
      '등불지기한테 가 보세요. 웃어 주면 고쳐 줘요',
    ),
  ],
  [
    words(
      '求问，火系打岩系真的不行吗？',
      'Is Fire really that bad against Stone?',
      '불 속성은 바위한테 정말 약한가요?',
    ),
    words(
      '很吃亏，换水系或者叶系吧',
      'Pretty bad. Try Water or Leaf',
      '많이 불리해요. 물이나 풀로 바꿔 보세요',
    ),
    words('谢谢大佬！', 'Thanks, you’re a lifesaver!', '고수님 감사합니다!'),
  ],
  [
    words(
      '第三个道馆怎么过？我一直输',
      'How do you beat the third gym? I keep losing',
      '세 번째 도장 어떻게 깨요? 계속 져요',
    ),
    words(
      '带个有根的去，再带点耐心',
      'Bring something with roots. Patience helps too.',
      '뿌리 있는 애를 데려가세요. 인내심도 챙기고요',
    ),
  ],
  [
    words(
      '山上的雾好浓，连路都看不清',
      'The fog in the hills is so thick I can’t see the road',
      '산에 안개가 짙어서 길도 안 보여요',
    ),
    words(
      '雾天容易遇到夜系精灵哦',
      'Good weather for finding Night creatures, though',
      '안개 낀 날엔 밤 속성 정령이 잘 나와요',
    ),
  ],
  [
    words(
      '是我的错觉吗，珀西的精灵吃得比他自己还好',
      'Is it just me, or do Percy’s creatures eat better than he does?',
      '퍼시네 정령들이 퍼시보다 잘 먹는 것 같지 않아요?',
    ),
    words(
      '你见过他吃早饭吗？没有吧',
      'Ever seen him have breakfast? No? There you go.',
      '퍼시가 아침 먹는 거 본 적 있어요? 없죠?',
    ),
  ],
  [
    words(
      '捡到一只小狐狸，尾巴尖是白色的，谁家的？',
      'Found a stray fox with a white-tipped tail. Anyone missing one?',
      '꼬리 끝이 하얀 아기 여우를 찾았어요. 주인 계신가요?',
    ),
    words(
      '在图书馆门口见过它，应该是伊芙的',
      'I’ve seen it outside the library. Probably Eve’s',
      '도서관 앞에서 봤어요. 이브네 여우일 거예요',
    ),
  ],
  [
    words(
      '终于升级了！三个星期，两双靴子，还有一位一下雨就不肯走路的伙伴',
      'Next level at last! Three weeks, two pairs of boots and one very grumpy companion who refuses to walk in the rain',
      '드디어 레벨 업! 3주 동안 장화 두 켤레, 그리고 비만 오면 안 걷겠다는 동료와 함께했네요',
    ),
    words('恭喜恭喜！！', 'Congratulations!!', '축하해요!!'),
    words('我们会记住那两双靴子的', 'The boots will be remembered.', '장화의 희생을 잊지 않겠습니다'),
  ],
  [
    words('晚上的灯会有人去吗', 'Anyone going to the lantern fair tonight?', '오늘 밤 등불 축제 가는 분?'),
    words(
      '去！听说今年有会唱歌的灯',
      'Me! I hear there’s a singing lantern this year',
      '저요! 올해는 노래하는 등불이 있대요',
    ),
  ],
  [
    words('大家晚安', 'Good night, everyone', '다들 안녕히 주무세요'),
    words('好梦！', 'Sleep well!', '좋은 꿈 꾸세요!'),
    words('我这儿还是中午 :)', 'It’s noon here :)', '여긴 한낮인데요 :)'),
  ],
]

/** What people say to a trainer who speaks to them; the first that fits. */
const ANSWERS: { asks: RegExp; answers: Words[] }[] = [
  {
    asks: /再见|晚安|拜拜|下线|안녕히|잘 자|바이|\b(bye|good night|see you)\b/i,
    answers: [
      words('晚安，灯给你留着', 'See you! We’ll leave the lights on', '또 봐요! 등불은 켜 둘게요'),
      words('回见！小心水坑', 'Bye! Mind the puddles', '잘 가요! 웅덩이 조심하고요'),
    ],
  },
  {
    asks: /你好|大家好|嗨|哈喽|早上好|晚上好|안녕|반가|\b(hi|hello|hey|good (morning|evening))\b/i,
    answers: [
      words('你好呀！', 'Hello there!', '안녕하세요!'),
      words('嗨，今天天气不错', 'Hi! Lovely day for a walk', '안녕! 산책하기 좋은 날이네요'),
      words('欢迎欢迎，第一次见你说话', 'Hey! Good to see a new face', '처음 뵙네요. 반가워요!'),
    ],
  },
  {
    asks: /谢|고마|감사|\bthank/i,
    answers: [
      words('不客气～', 'Any time!', '언제든지요!'),
      words('小事一桩', 'You’re welcome', '별말씀을요'),
    ],
  },
  {
    asks: /哪里|在哪|怎么去|어디|\bwhere\b/i,
    answers: [
      words(
        '打开地图看看，广场南边就是城门',
        'Check the map. The gate is south of the square',
        '지도를 보세요. 성문은 광장 남쪽이에요',
      ),
      words(
        '问问图书管理员吧，她哪条路都认识',
        'Ask the librarian, she knows every path',
        '사서한테 물어보세요. 모르는 길이 없어요',
      ),
    ],
  },
  {
    asks: /一起|组队|有人吗|같이|파티|\b(anyone|join|together|team)\b/i,
    answers: [
      words('带我一个！', 'Count me in!', '저도 끼워 주세요!'),
      words('可以呀，等我喂完精灵', 'Sure, let me feed my creatures first', '좋아요, 정령들 밥만 주고요'),
    ],
  },
  {
    asks: /[?？]/,
    answers: [
      words('好问题，我也想知道', 'Good question. I’d like to know too', '좋은 질문이네요. 저도 궁금해요'),
      words('应该是吧？你试试看', 'I think so? Try it and let us know', '아마 그럴걸요? 해 보고 알려 주세요'),
      words('问问会长格蕾塔？', 'Greta might know', '그레타라면 알지도 몰라요'),
    ],
  },
  {
    asks: /.?/,
    answers: [
      words('哈哈，说得对', 'Ha, true', 'ㅋㅋ 맞아요'),
      words('真的假的？', 'You think so?', '정말요?'),
      words('我昨天也这么想', 'I said the same thing yesterday', '저도 어제 그 생각 했어요'),
      words('这我就好奇了', 'Now I’m curious', '갑자기 궁금해지네요'),
    ],
  },
]

export const answersTo = (text: string) => ANSWERS.find(({ asks }) => asks.test(text))!.answers
