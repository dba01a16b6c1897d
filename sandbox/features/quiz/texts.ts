/*
 * Holds the quiz's texts by id, each in Chinese, English and Korean in that order.
 */
import type { Texts } from '../../features'

/**
 * The `${str0}` marks stand in plain quotes, so they stay in the text to be filled in later;
 * backticks would make TypeScript look for a variable of that name. Prices come in through such
 * marks, but the rules under 1003322 spell out five questions, 20 points and the pass mark of 60.
 * Change those words in all three languages along with QUESTIONS, POINTS and PASS_MARK in
 * `quiz.ts`.
 */
export const i18n: Texts = {
  1003289: ['精灵考试', 'Creature quiz', '정령 시험'],
  1003290: ['竞赛试卷', 'Competition paper', '경시 시험'],
  1003291: [
    '花费${str0}钻石去掉一个错误答案？',
    'Spend ${str0} diamonds to remove a wrong answer?',
    '다이아 ${str0}개로 오답 하나를 지울까요?',
  ],
  1003292: ['回答正确！', 'Correct!', '정답!'],
  1003294: ['没答对', 'Not quite', '아쉬워요'],
  1003295: ['下一题（${str0}）', 'Next question (${str0})', '다음 문제 (${str0})'],
  1003296: ['查看成绩（${str0}）', 'See your score (${str0})', '점수 보기 (${str0})'],
  1003297: ['${str0}成绩', '${str0}: your score', '${str0} 점수'],
  1003299: ['精灵考试', 'Creature quiz', '정령 시험'],
  1003305: ['被当场抓住了！', 'Caught red-handed!', '딱 걸렸어요!'],
  1003307: [
    '每题只能去掉一个答案',
    'You can only remove one answer per question',
    '문제마다 하나만 지울 수 있습니다',
  ],
  1003322: [
    '每天可以考一次。每张试卷5题，每题20分，限时60秒，答对即有奖励。每题可花钻石去掉一个错误答案。60分及格，可继续参加关于技能的竞赛。不及格时可以贿赂书虫，或冒险偷改分数。',
    'You can take the quiz once a day. Each paper has five questions worth 20 points, with 60 seconds for each, and every right answer earns a prize. Once per question you can pay to remove a wrong answer. Score 60 to go on to the competition paper, which is about skills. If you fall short, you can bribe the Bookworm or risk changing the score yourself.',
    '하루에 한 번 볼 수 있습니다. 시험마다 20점짜리 문제가 5개이며 제한 시간은 60초입니다. 맞히면 보상을 받습니다. 문제마다 한 번 다이아로 오답을 지울 수 있습니다. 60점 이상이면 스킬에 관한 경시 시험을 봅니다. 불합격하면 뇌물을 주거나 몰래 점수를 고칠 수 있습니다.',
  ],
  1003349: [
    '塞给书虫${str0}钻石，换一个及格？',
    'Slip the Bookworm ${str0} diamonds for a pass?',
    '책벌레에게 다이아 ${str0}개를 건네고 합격할까요?',
  ],
}
