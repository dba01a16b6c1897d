import type { Texts } from '../../features'
import { series } from '../common/series'

export const i18n: Texts = {
  1003355: ['工坊用地：${str0}', 'Workshop plots: ${str0}', '공방 터: ${str0}'],
  1003356: ['雕像用地：${str0}', 'Statue plots: ${str0}', '조각상 터: ${str0}'],
  1003357: ['可探索岛屿：${str0}', 'Islands to explore: ${str0}', '탐험할 섬: ${str0}'],
  1003358: ['心情上限：${str0}', 'Highest mood: ${str0}', '기분 상한: ${str0}'],

  1003365: ['--:--:--', '--:--:--', '--:--:--'],
  1003366: ['请先放入两只精灵', 'Place two creatures first', '먼저 정령 둘을 올려 주세요'],
  1003367: ['需要一雌一雄', 'It takes a male and a female', '암수 한 쌍이어야 합니다'],
  1003368: ['两只精灵需属于同一蛋组', 'They need to be in the same egg group', '같은 알 그룹이어야 합니다'],
  1003371: [
    '花费${str0}钻石补满剩余的${str1}点幸福度吗？',
    'Spend ${str0} diamonds on the missing ${str1} happiness?',
    '다이아 ${str0}개로 부족한 행복도(${str1})를 채울까요?',
  ],
  1003372: [
    '取消后幸福度清零，材料不会返还。确定吗？',
    'Their happiness and what you paid will be lost. Take them back?',
    '행복도와 재료가 사라집니다. 정말 데려올까요?',
  ],

  1003373: ['亲密度', 'Friendship', '친밀도'],
  1003374: ['健康', 'Health', '건강'],
  1003383: ['它生病了，先治疗吧', 'It’s sick. Treat it first', '아파요. 먼저 치료해 주세요'],
  1003454: ['它很干净', 'It’s already clean', '이미 깨끗합니다'],
  1003455: ['它很健康', 'It’s perfectly healthy', '아주 건강합니다'],
  1003456: ['它脏兮兮的，先清洁吧', 'It’s grubby. Clean it first', '지저분해요. 먼저 씻겨 주세요'],
  1003435: [
    '喂食能恢复健康并增加亲密度，玩耍能提升心情。健康耗尽的宠物会生病，治好前不能出战；宠物每天需要清洁一次。\n抚摸和擦拭能提高蛋的孵化值，满值即可孵化。',
    'Feeding restores a pet’s health and builds friendship. Playing lifts the mood. A pet whose health runs out falls sick and can’t join a team until it’s treated, and every pet needs a wash once a day.\nStroke and polish an egg to warm it. At full warmth it hatches.',
    '먹이를 주면 건강과 친밀도가 오르고, 놀아 주면 기분이 오릅니다. 건강이 다한 펫은 병에 걸려 치료 전에는 출전할 수 없고, 하루에 한 번 씻겨야 합니다.\n알을 쓰다듬고 닦으면 부화도가 오르고, 가득 차면 부화합니다.',
  ],
  ...series(1003437, [
    ['你来啦！', 'You’re here!', '왔구나!'],
    ['有点心吗？', 'Got any snacks?', '간식 있어?'],
    ['好痒！', 'That tickles!', '간지러워!'],
    ['再睡五分钟……', 'Five more minutes…', '5분만 더…'],
    ['这里真暖和。', 'It’s so cosy in here.', '여기 참 포근해.'],
    ['我梦见你了。', 'I dreamed about you.', '네 꿈을 꿨어.'],
    ['我长大了吗？', 'Have I grown?', '나 좀 컸어?'],
    ['带我去冒险吧！', 'Take me on an adventure!', '모험에 데려가 줘!'],
    ['刚才是什么声音？', 'What was that noise?', '방금 무슨 소리야?'],
    ['再陪我一会儿。', 'Stay a little longer.', '조금만 더 있어 줘.'],
    ['不是我干的。', 'It wasn’t me.', '내가 안 그랬어.'],
    ['我在想事情。', 'Shh, I’m thinking.', '쉿, 생각 중이야.'],
    ['你闻起来像饼干。', 'You smell like biscuits.', '너한테 과자 냄새가 나.'],
    ['咚咚，谁呀？', 'Knock, knock. Who’s there?', '똑똑, 누구세요?'],
    ['今天真不错。', 'What a lovely day.', '오늘 날씨 좋다.'],
    ['我最喜欢你了。', 'You’re my favourite.', '네가 제일 좋아.'],
  ]),
}
