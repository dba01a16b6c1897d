/*
 * Gives the texts of the two ruins by number, in Chinese, English and Korean.
 */
import type { Texts } from '../../features'

/**
 * The ${str0} sits in plain quotes, so it stays in the text as written instead of being filled in
 * here; a translation has to keep it. The long texts spell out rules that live in the code of the
 * games: tiles 1 to 15, an attempt spent at the start, a step for every card turned, and a sweep
 * once both ruins are solved. A change there needs a change here.
 */
export const i18n: Texts = {
  1001189: ['今日剩余次数：${str0}', 'Attempts left today: ${str0}', '오늘 남은 횟수: ${str0}'],
  1003327: [
    '解开${str0}之谜，最多可获得：',
    'Solve the ${str0} to win up to:',
    '${str0}의 수수께끼를 풀면 받는 최고 보상:',
  ],
  1003329: ['沙漠遗迹·用时', 'Desert ruins: times', '사막 유적: 시간'],
  1003331: ['宝塔遗迹·步数', 'Pagoda ruins: flips', '보탑 유적: 횟수'],
  1003340: ['今天的挑战次数已用完', 'No attempts left today', '오늘의 도전 횟수를 모두 사용했습니다'],
  1003464: [
    '点击空位旁的石板，把它滑进空位。按1到15排好，壁画就完整了。点击“开始”消耗一次次数并开始计时，越快奖励越好。两处遗迹都通关后即可扫荡，按最佳成绩领取奖励。',
    'Tap a tile next to the gap to slide it over. Put the tiles in order from 1 to 15 to restore the mural. Starting takes one attempt and sets the clock running: the faster you are, the better the reward. Once you’ve solved both ruins, you can skip the game and take the reward of your best result.',
    '빈칸 옆의 조각을 눌러 밀어 넣으세요. 1부터 15까지 맞추면 벽화가 완성됩니다. 시작하면 횟수를 1 사용하고 시간이 흐릅니다. 빠를수록 보상이 좋습니다. 두 유적을 모두 풀면 소탕으로 최고 기록의 보상을 받을 수 있습니다.',
  ],
  1003465: [
    '每次翻开两张牌。相同的会消除，不同的会翻回去。每翻一张算一步，步数越少奖励越好。每局消耗一次次数。两处遗迹都通关后即可扫荡，按最佳成绩领取奖励。',
    'Turn over two cards at a time. A pair leaves the table; other cards turn back. Every card you turn is one flip: the fewer flips, the better the reward. Each game takes one attempt. Once you’ve solved both ruins, you can skip the game and take the reward of your best result.',
    '카드를 두 장씩 뒤집으세요. 같은 카드는 사라지고 다른 카드는 다시 덮입니다. 적게 뒤집을수록 보상이 좋습니다. 한 판에 횟수를 1 사용합니다. 두 유적을 모두 풀면 소탕으로 최고 기록의 보상을 받을 수 있습니다.',
  ],
}
