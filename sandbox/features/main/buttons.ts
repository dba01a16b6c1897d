import { type Rows, type Tables, words } from '../../tables'

type Button = Rows['buttonsort']

/** The strips of the main screen; buttons at `NOWHERE` are tabs and functions without a button of their own. */
const [NOWHERE, LEFT, CITY, RIGHT, FIELD] = [0, 1, 2, 3, 5]

/** Strips of the event pages: offers for new players, events, welfare, draws, goals. */
const [FIRST, EVENTS, WELFARE, DRAWS, GOALS] = [21, 26, 44, 45, 46]

type Rule = Pick<Button, 'openType' | 'key'>
const always: Rule = { openType: 0, key: [0] }
const level = (lv: number): Rule => ({ openType: 1, key: [lv] })
const stage = (passed: number): Rule => ({ openType: 2, key: [passed] })
const petHouse = (lv: number): Rule => ({ openType: 6, key: [lv] })
const trainer = (lv: number, degree: number): Rule => ({ openType: 10, key: [lv, degree] })
const unbound: Rule = { openType: 14, key: [0] }
const never: Rule = { openType: 12, key: [0] }

type Place = [
  id: number,
  icon: string,
  name: [zh: string, en: string],
  rule: Rule,
  way?: number,
  more?: Partial<Button>,
]

const at = (posType: number, places: Place[]): [number, Button][] =>
  places.map(([id, icon, name, rule, type = 0, more], i) => [
    id,
    {
      ...rule,
      posType,
      order: i + 1,
      icon,
      name: words(...name),
      title: name[1].replaceAll(' ', '_'),
      type,
      ...more,
    },
  ])

/** A button of an event; it is there while the event is on. */
const during = (activity: number, more?: Partial<Button>): Partial<Button> => ({
  activityId: [activity],
  showtime: 1,
  ...more,
})

const locked = { display: 1 } as const

const functions = [
  ...at(RIGHT, [
    [1013, 'mail', ['邮件', 'Mail'], always, 25],
    [1008, 'quest', ['任务', 'Tasks'], always, 211],
    [1007, 'map', ['冒险', 'Adventure'], level(8), 85, locked],
    [1011, 'friends', ['好友', 'Friends'], level(5), 24, locked],
    [1012, 'book', ['图鉴', 'Book'], always, 27],
  ]),
  ...at(CITY, [
    [1090, 'arena', ['竞技场', 'Arena'], level(15), 137, locked],
    [1043, 'compass', ['猎场', 'Hunting grounds'], level(18), 84],
    [1139, 'lantern-6', ['地下城', 'City below'], level(30), 135],
  ]),
  ...at(FIELD, [
    [1020, 'coat-2', ['装备', 'Trainer gear'], level(8), 34, locked],
    [1147, 'key', ['秘境', 'Secret land'], level(25), 200, locked],
    [1103, 'pick', ['矿山', 'Mine'], level(22), 85],
  ]),

  ...at(NOWHERE, [
    // Tabs of the bag, the creature book, the shop, the teams, the tasks and the adventures.
    [1001, 'bag', ['道具', 'Items'], always, 4],
    [1002, 'coat', ['时装', 'Outfits'], always, 5],
    [1003, 'medal', ['称号', 'Titles'], always, 6],
    [1015, 'book', ['精灵', 'Creatures'], always, 27],
    [1016, 'cards', ['组合', 'Sets'], always, 28],
    [1017, 'shard', ['碎片', 'Fragments'], always, 29],
    [1035, 'shop', ['杂货', 'Goods'], always, 71],
    [1036, 'bag', ['每日好物', 'Daily goods'], always, 72],
    [1037, 'diamond', ['珍品', 'Rare goods'], always, 73],
    [1049, 'friends', ['助阵', 'Assist team'], level(12), 91],
    [1050, 'flag', ['布阵', 'Formations'], level(10), 92],
    [1051, 'creature', ['跟随', 'Companions'], always, 93],
    [1123, 'quest', ['日常', 'Daily tasks'], always, 211],
    [1124, 'scroll', ['主线', 'Story tasks'], always, 212],
    [1046, 'clock', ['每日', 'Every day'], level(6), 85],
    [1047, 'battle', ['挑战', 'Challenges'], level(10), 118],
    [1048, 'hourglass', ['限时', 'For a time'], level(20), 85],

    // The bottom bar and the stage button.
    [1019, 'battle', ['快速战斗', 'Quick battle'], level(10), 32],
    [1069, 'creature', ['精灵', 'Creatures'], always, 21],
    [1092, 'guild', ['公会', 'Guild'], level(14), 123],
    [1096, 'egg-7', ['宠物', 'Pets'], level(28), 119],
    [1187, 'flag-1', ['自动挑战', 'On their own'], stage(10)],

    // What creatures can learn and wear.
    [1023, 'gem-3', ['力量石', 'Power stones'], level(24), 44, { isOpen: 1 }],
    [1028, 'ring', ['精灵装备', 'Creature gear'], level(20), 49],
    [1033, 'bag', ['携带物', 'Carried items'], level(26), 69],
    [1087, 'star', ['升星', 'Stars'], level(8)],
    [1088, 'feather', ['性格', 'Nature'], level(16)],
    [1140, 'crystal-6', ['巨化食物', 'Giant food'], level(40)],

    // Adventures and fights.
    [1029, 'shell', ['神兽岛', 'Isle of beasts'], level(32), 162],
    [1042, 'sack', ['派遣', 'Journeys'], level(16), 108],
    [1054, 'clock', ['每日副本', 'Daily trips'], level(8), 101],
    [1055, 'egg', ['巢穴', 'Nests'], level(27), 102],
    [1081, 'arena', ['对决', 'Duels'], always],
    [1082, 'stone', ['回声洞窟', 'Echo cave'], level(18), 116],
    [1083, 'boots', ['自行车赛', 'Bicycle race'], level(30), 242],
    [1084, 'star-6', ['星座', 'Star signs'], level(35), 129],
    [1086, 'health', ['训练中心', 'Training centre'], level(14), 131],
    [1091, 'battle', ['切磋', 'Sparring'], level(12)],
    [1095, 'lantern-6', ['地下城', 'City below'], level(30), 135],
    [1099, 'badge', ['道馆', 'Gyms'], level(10), 154],
    [1102, 'crown', ['试炼', 'Trial'], trainer(35, 2), 158],
    [1125, 'dice', ['抽取', 'Draws'], level(5)],
    [1150, 'horn', ['跨服首领', 'Great boss'], level(38), 260],
    [1165, 'scroll-1', ['悬赏', 'Bounties'], level(20), 276, { npcid: 1 }],
    [1169, 'sword', ['首领营地', 'Boss ground'], level(20), 121, { mapid: 10001 }],

    // The guild.
    [1116, 'boots', ['公会竞速', 'Guild race'], level(20), 170],
    [1136, 'map', ['公会秘境', 'Guild wilds'], level(20), 202],
    [1137, 'flag', ['联赛', 'League'], level(30), 234],
    [1138, 'flag-5', ['联赛决赛', 'League finals'], level(30), 235],
    [1142, 'horn', ['公会守护者', 'Guardian'], level(20), 248],
    [1148, 'fossil', ['化石', 'Fossils'], level(24)],
    [1152, 'rune', ['石板', 'Stone plate'], level(26), 262],
    [1153, 'sword', ['公会争霸', 'Guild war'], level(30), 264],

    // The breeding house and the library.
    [1032, 'book-4', ['图书馆', 'Library'], petHouse(1), 219],
    [1143, 'seed', ['果核', 'Kernels'], petHouse(1), 221],
    [1144, 'letter', ['委托', 'Errands'], petHouse(2), 222],
    [1145, 'egg-7', ['饲育', 'Breeding'], level(25), 223],

    [1027, 'cards', ['牌桌', 'Card table'], level(20), 252],
    [1135, 'potion', ['祝福', 'Blessing'], never],
    [1188, 'crystal-1', ['巨化', 'Giant form'], level(45)],
  ]),
]

const events = [
  ...at(LEFT, [
    [1009, 'shop', ['商店', 'Shop'], always, 71],
    [1010, 'egg-2', ['扭蛋', 'Capsules'], always, 36],
    [1085, 'rank', ['排行', 'Rankings'], level(10), 130, locked],
    [1021, 'gift', ['首充礼', 'First gift'], always, 42, { viewpos: FIRST }],
    [1146, 'flag', ['七日目标', 'Seven days'], level(2), 251, { viewpos: GOALS }],
    [1026, 'event', ['活动', 'Events'], level(3), 47, { viewpos: EVENTS }],
    [1044, 'coin', ['福利', 'Welfare'], level(3), 86, { viewpos: WELFARE }],
    [1120, 'hammer', ['抽取', 'Draws'], level(5), 194, { viewpos: DRAWS }],
    [1118, 'clock', ['在线礼', 'Online gift'], always, 182],
    [1094, 'ticket', ['旅途手册', 'Journey pass'], level(12), 140, during(10330)],
    [1112, 'diamond', ['初次充值', 'First purchase'], always, 181, during(10227)],
    [1100, 'sack', ['补偿', 'Make up'], level(10), 156],
    [1166, 'compass-2', ['大转盘', 'Great wheel'], level(10), 277, during(10356)],
    [1164, 'scroll-1', ['悬赏首领', 'Bounty boss'], level(10), 276, during(10361)],
    [1167, 'balloon', ['假日福利', 'Holiday'], level(5), 278, during(10360)],
    [1190, 'gift-6', ['登录礼', 'Login gift'], level(3), 311, during(10372)],
    [1191, 'ticket-1', ['特惠', 'Offers'], level(8), 315, during(10373)],
    [1193, 'lantern-1', ['灯会', 'Lantern fair'], level(3), 310, during(10375)],
    [1194, 'coins', ['灯会基金', 'Lantern fund'], level(5), 313, during(10376)],
    [1201, 'sack-7', ['福袋', 'Lucky bag'], level(5), 321, during(10379)],
    [1213, 'plush', ['庆典', 'Festival'], level(5), 332, during(10387)],
    [1230, 'egg-5', ['七日赠礼', 'Seven gifts'], level(5), 351, during(10407)],
    // The same events in another dress.
    [1206, 'candy', ['甜蜜时光', 'Sweet days'], level(3), 325, during(10375)],
    [1207, 'flower', ['花语基金', 'Flower fund'], level(5), 327, during(10376)],
    [1208, 'cake', ['甜蜜特惠', 'Sweet offers'], level(8), 326, during(10373)],
    [1215, 'kite', ['欢乐特惠', 'Merry offers'], level(8), 334, during(10397)],
    [1228, 'flower-7', ['花会', 'Flower fair'], level(3), 349, during(10372)],
    [1229, 'ticket-3', ['特惠', 'Offers'], level(8), 350, during(10373)],
    // Events that stand on the main screen as well as among the others.
    [1157, 'rank', ['冲级赛', 'Level race'], level(3), 267, during(10352, { viewpos: EVENTS })],
    [1159, 'moon', ['七日登录', 'Seven logins'], level(2), 271, during(10354, { viewpos: EVENTS })],
    [1161, 'flag-2', ['假日签到', 'Holiday days'], level(3), 273, during(10359, { viewpos: EVENTS })],
    [1175, 'coins-1', ['返利', 'Rebate'], level(3), 300, during(10363, { viewpos: EVENTS })],
    [1176, 'battery', ['连续充值', 'Day by day'], level(3), 289, during(10364, { viewpos: EVENTS })],
    [1177, 'plush-2', ['招财猫', 'Fortune cat'], level(3), 301, during(10357, { viewpos: DRAWS })],
    [1178, 'sack-3', ['团购', 'Together'], level(3), 302, during(10229, { viewpos: EVENTS })],
    [1179, 'crown', ['充值榜', 'Ranking'], level(3), 288, during(10365, { viewpos: EVENTS })],
    [1180, 'horn', ['神兽兑换', 'Divine beast'], level(3), 303, during(10213, { viewpos: EVENTS })],
    [1181, 'apple-1', ['翻南瓜', 'Pumpkins'], level(3), 304, during(10143, { viewpos: DRAWS })],
    [1182, 'horn-2', ['神兽祈愿', 'Beast draw'], level(3), 305, during(10368, { viewpos: DRAWS })],
    [1183, 'sword-1', ['消费赛', 'Spending race'], level(3), 306, during(10222, { viewpos: EVENTS })],
    [1184, 'balloon-3', ['吉祥乐园', 'Park'], level(3), 307, during(10226, { viewpos: DRAWS })],
    [1185, 'scroll', ['限时任务', 'Event tasks'], level(3), 308, during(10369, { viewpos: EVENTS })],
    [1186, 'crown-5', ['跨服充值榜', 'Great ranking'], level(3), 287, during(10366, { viewpos: EVENTS })],
    [1197, 'lantern-0', ['嘉年华', 'Carnival'], level(3), 317, during(10377, { viewpos: EVENTS })],
    [1200, 'cake-2', ['兑换', 'Exchange'], level(3), 320, during(10378, { viewpos: EVENTS })],
    [1203, 'sack-7', ['福袋', 'Lucky bag'], level(3), 323, during(10379, { viewpos: DRAWS })],
    [1209, 'candy-7', ['嘉年华', 'Carnival'], level(3), 328, during(10377, { viewpos: EVENTS })],
    [1212, 'coat-7', ['变装赛', 'Fancy dress'], level(3), 330, during(10386, { viewpos: EVENTS })],
    [1214, 'letter', ['绑定账号', 'Keep your account'], never, 333, { viewpos: WELFARE }],
    [1216, 'kite-2', ['欢乐兑换', 'Merry exchange'], level(3), 336, during(10378, { viewpos: EVENTS })],
    [1219, 'cards', ['翻牌有礼', 'Turn a card'], level(3), 342, during(10399, { viewpos: DRAWS })],
    [1220, 'egg-6', ['超级扭蛋', 'Great capsule'], level(3), 340, during(10398, { viewpos: DRAWS })],
    [1223, 'sack-5', ['超级团购', 'Great together'], level(3), 338, during(10400, { viewpos: EVENTS })],
    [1225, 'apple', ['南瓜再来', 'More pumpkins'], level(3), 345, during(10402, { viewpos: DRAWS })],
    [1227, 'flower-1', ['花语兑换', 'Flower exchange'], level(3), 348, during(10378, { viewpos: EVENTS })],
    [1232, 'moon-5', ['连续登录', 'Login row'], level(3), 353, during(10406, { viewpos: EVENTS })],
  ]),
  ...at(FIRST, [
    [1022, 'gift', ['首充礼', 'First gift'], always, 43, during(10062)],
    [1024, 'coins', ['消费返还', 'Spend and gain'], always, 45, during(10169)],
  ]),
  ...at(GOALS, [[1030, 'flag', ['七日目标', 'Seven days'], level(2), 250, during(10343)]]),
  ...at(EVENTS, [
    [1158, 'moon', ['七日登录', 'Seven logins'], level(2), 270, during(10354)],
    [1160, 'flag-2', ['假日签到', 'Holiday days'], level(3), 272, during(10359)],
    [1031, 'coins', ['每日消费', 'Daily spending'], level(3), 63, during(10217)],
    [1034, 'diamond', ['每日充值', 'Daily purchase'], level(3), 64, during(10215)],
    [1038, 'diamond', ['累计充值', 'Purchases'], level(3), 65, during(10043)],
    [1039, 'crown', ['终身累充', 'All purchases'], level(3), 66, during(10186)],
    [1040, 'ticket', ['单笔充值', 'One purchase'], level(3), 67, during(10042)],
    [1041, 'sack', ['日充加赠', 'Purchase plus'], level(3), 79, during(10225)],
    [1052, 'ingot', ['限时投资', 'Investment'], level(3), 98, during(10148)],
    [1066, 'sword-1', ['消费赛', 'Spending race'], level(3), 105, during(10222)],
    [1104, 'bow', ['活动狩猎', 'Great hunt'], level(3), 161, during(10158)],
    [1105, 'gift-5', ['超值礼包', 'Great gift'], level(3), 168, during(10335)],
    [1113, 'sack-3', ['团购', 'Together'], level(3), 183, during(10229)],
    [1114, 'horn', ['神兽兑换', 'Divine beast'], level(3), 184, during(10213)],
    [1149, 'coins-5', ['跨服消费', 'Valley spending'], level(3), 259, during(10351)],
    [1154, 'attack', ['战力赛', 'Power race'], level(3), 269, during(10353)],
    [1155, 'attack', ['战力赛', 'Power race'], level(3), 268, during(10353)],
    [1156, 'rank', ['冲级赛', 'Level race'], level(3), 266, during(10352)],
    [1163, 'key-6', ['神秘兑换', 'Strange goods'], level(3), 274, during(10358)],
    [1168, 'battery', ['连续充值', 'Day by day'], level(3), 283, during(10364)],
    [1170, 'crown', ['充值榜', 'Ranking'], level(3), 281, during(10365)],
    [1171, 'crown-5', ['跨服充值榜', 'Great ranking'], level(3), 282, during(10366)],
    [1173, 'coins-1', ['返利', 'Rebate'], level(3), 285, during(10363)],
    [1174, 'scroll', ['限时任务', 'Event tasks'], level(3), 286, during(10369)],
    [1198, 'lantern-0', ['嘉年华', 'Carnival'], level(3), 318, during(10377)],
    [1199, 'cake-2', ['兑换', 'Exchange'], level(3), 319, during(10378)],
    [1210, 'candy-7', ['嘉年华', 'Carnival'], level(3), 329, during(10377)],
    [1211, 'coat-7', ['变装赛', 'Fancy dress'], level(3), 331, during(10386)],
    [1217, 'kite-2', ['欢乐兑换', 'Merry exchange'], level(3), 335, during(10378)],
    [1222, 'sack-5', ['超级团购', 'Great together'], level(3), 337, during(10400)],
    [1226, 'flower-1', ['花语兑换', 'Flower exchange'], level(3), 347, during(10378)],
    [1231, 'moon-5', ['连续登录', 'Login row'], level(3), 352, during(10406)],
  ]),
  ...at(WELFARE, [
    [1115, 'clock', ['每日', 'Every day'], level(3), 185, during(10220)],
    [1045, 'rank', ['等级礼', 'Level gifts'], level(3), 87, during(10224)],
    [1053, 'ingot-3', ['成长基金', 'Growth fund'], level(3), 99, during(10216)],
    [1067, 'shop', ['每日特惠', 'Daily offers'], level(3), 106, during(10218)],
    [1106, 'cards-5', ['月卡', 'Month card'], level(3), 169, during(10219)],
    [1107, 'flag-3', ['通关礼', 'Stage gifts'], level(3), 177, during(10228)],
    [1108, 'speed', ['加速卡', 'Speed card'], level(3), 164, during(10219)],
    [1109, 'cards-2', ['终身卡', 'Life card'], level(3), 178, during(10219)],
    [1195, 'letter', ['绑定账号', 'Keep your account'], unbound, 312],
  ]),
  ...at(DRAWS, [
    [1121, 'hammer', ['砸金蛋', 'Golden egg'], level(5), 191, during(10223)],
    [1110, 'apple-1', ['翻南瓜', 'Pumpkins'], level(5), 179, during(10143)],
    [1111, 'egg-2', ['超级蛋', 'Great egg'], level(5), 176, during(10209)],
    [1117, 'shop', ['神兽商店', 'Divine goods'], level(5), 180, during(10209)],
    [1122, 'balloon-3', ['吉祥乐园', 'Park'], level(5), 188, during(10226)],
    [1162, 'plush-2', ['招财猫', 'Fortune cat'], level(5), 275, during(10357)],
    [1172, 'horn-2', ['神兽祈愿', 'Beast draw'], level(5), 284, during(10368)],
    [1202, 'sack-7', ['福袋', 'Lucky bag'], level(5), 322, during(10379)],
    [1204, 'dice', ['幸运宾果', 'Bingo'], level(5), 324, during(10381)],
    [1218, 'cards', ['翻牌有礼', 'Turn a card'], level(5), 341, during(10399)],
    [1221, 'egg-6', ['超级扭蛋', 'Great capsule'], level(5), 339, during(10398)],
    [1224, 'apple', ['南瓜再来', 'More pumpkins'], level(5), 346, during(10402)],
  ]),
]

export const tables: Tables = {
  buttonsort: Object.fromEntries([...functions, ...events]),
  buttonrwd: {},
}
