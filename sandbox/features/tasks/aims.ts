import { total } from '../../deeds'
import type { RewardList } from '../../rewards'
import { type Rows, type Words, words } from '../../tables'
import { creaturesOf } from '../elves/roster'
import { roleOf } from '../role/role'
import { stagesOf } from '../stages/stages'
import type { Task } from './tasks'

/** What tasks ask for: a name, a text with a place for the goal, a picture, and where the work is done. */
export interface Aim extends Pick<Rows['task'], 'goto'>, Pick<Task, 'progress' | 'from'> {
  name: Words
  text: Words
  /** For a goal of 1. */
  once?: Words
  icon: string
}

export const AIMS = {
  creatures: {
    name: words('广交伙伴', 'Good Company', '든든한 동료'),
    text: words('拥有${str0}只精灵', 'Have ${str0} creatures', '정령 ${str0}마리 보유'),
    once: words('拥有第一只精灵', 'Meet your first creature', '첫 정령 만나기'),
    icon: 'egg-3',
    progress: (player) => creaturesOf(player).length,
  },
  level: {
    name: words('步步高升', 'Rising Star', '떠오르는 별'),
    text: words('训练师达到${str0}级', 'Reach level ${str0}', '트레이너 ${str0}레벨 달성'),
    icon: 'exp',
    progress: (player) => roleOf(player).lv,
  },
  stage: {
    name: words('一路向前', 'Onward', '앞으로'),
    text: words('通过第${str0}关', 'Pass stage ${str0}', '스테이지 ${str0} 통과'),
    icon: 'flag-0',
    progress: (player) => stagesOf(player),
  },
  meadows: {
    name: words('初出城门', 'Out of the Gate', '성문 밖으로'),
    text: words('走出城门，去草甸看看', 'Go and see the meadows', '성문을 나가 초원 둘러보기'),
    icon: 'map',
    progress: (player) => (roleOf(player).lastfield > 0 ? 1 : 0),
  },
  visit: {
    name: words('每日报到', 'Welcome Back', '출석 체크'),
    text: words('今天来过灯谷', 'Visit the valley', '오늘 접속하기'),
    icon: 'lantern-1',
    progress: () => 1,
  },
  capsules: {
    name: words('扭蛋乐趣', 'Lucky Dip', '캡슐의 재미'),
    text: words('扭蛋${str0}次', 'Open ${str0} capsules', '캡슐 ${str0}개 열기'),
    once: words('扭一次蛋', 'Open a capsule', '캡슐 열기'),
    icon: 'capsule-0',
    progress: (player) =>
      total(player, 'Activity.MsgNormalDrawReq') + total(player, 'Activity.MsgSeniorDrawReq'),
    goto: 36,
  },
  trips: {
    name: words('小小冒险家', 'Day Tripper', '꼬마 모험가'),
    text: words('挑战每日副本${str0}次', 'Enter ${str0} daily dungeons', '일일 던전 ${str0}회 도전'),
    once: words('挑战一次每日副本', 'Enter a daily dungeon', '일일 던전 도전하기'),
    icon: 'signpost-3',
    progress: 'DailyCopy.MsgBattleReq',
    goto: 101,
    from: 8,
  },
  gyms: {
    name: words('道馆来客', 'Gym Goer', '도장 손님'),
    text: words('在道馆对战${str0}次', 'Fight ${str0} gym battles', '도장에서 ${str0}회 대결'),
    once: words('在道馆对战一次', 'Fight in a gym', '도장에서 대결하기'),
    icon: 'badge-0',
    progress: 'Budokan.MsgStartBattleReq',
    from: 10,
  },
  guild: {
    name: words('志同道合', 'One of Us', '한 식구'),
    text: words('加入公会', 'Join a guild', '길드 가입하기'),
    icon: 'guild',
    progress: (player) => (roleOf(player).aid > 0 ? 1 : 0),
    from: 14,
  },
  battles: {
    name: words('勇闯关卡', 'Trail Walker', '길 위의 도전자'),
    text: words('挑战关卡${str0}次', 'Fight ${str0} stages', '스테이지 ${str0}회 도전'),
    icon: 'battle',
    progress: 'MainPass.MsgMainPassFightReq',
    goto: 31,
  },
  training: {
    name: words('茁壮成长', 'Growing Up', '무럭무럭'),
    text: words('升级精灵${str0}次', 'Level up creatures ${str0} times', '정령 ${str0}회 레벨 업'),
    once: words('升级一次精灵', 'Level up a creature', '정령 레벨 업 하기'),
    icon: 'creature',
    progress: 'Card.MsgCardUpLvReq',
    goto: 21,
  },
  shopping: {
    name: words('逛逛商店', 'Shopper', '단골손님'),
    text: words('在商店购物${str0}次', 'Shop ${str0} times', '상점에서 ${str0}회 구매'),
    once: words('在商店购物一次', 'Buy from the shop', '상점에서 구매하기'),
    icon: 'shop',
    progress: 'Mall.MsgBuyMallItemReq',
    goto: 71,
  },
  gifts: {
    name: words('好朋友', 'Good Friend', '좋은 친구'),
    text: words('赠送友情点${str0}次', 'Send ${str0} gifts', '선물 ${str0}회 보내기'),
    once: words('给好友赠送友情点', 'Send a friend a gift', '친구에게 선물 보내기'),
    icon: 'friends',
    progress: 'Friend.MsgGiveFriendPointReq',
    goto: 24,
    from: 5,
  },
  chat: {
    name: words('畅所欲言', 'Small Talk', '수다쟁이'),
    text: words('在世界频道发言${str0}次', 'Chat ${str0} times', '월드 채팅 ${str0}회'),
    once: words('在世界频道发言', 'Say hello in the chat', '월드 채팅에서 인사하기'),
    icon: 'chat',
    progress: 'Chat.MsgSendWorldChatReq',
    goto: 26,
    from: 15,
  },
  quick: {
    name: words('速战速决', 'In a Hurry', '속전속결'),
    text: words('快速战斗${str0}次', 'Do ${str0} quick battles', '빠른 전투 ${str0}회'),
    once: words('进行一次快速战斗', 'Do a quick battle', '빠른 전투 하기'),
    icon: 'hourglass-1',
    progress: 'MainPass.MsgFastbattleReq',
    goto: 32,
    from: 10,
  },
  spending: {
    name: words('出手大方', 'Big Spender', '큰손'),
    text: words('消费${str0}钻石', 'Spend ${str0} diamonds', '다이아 ${str0}개 소비'),
    icon: 'diamond',
    progress: 'spent',
    goto: 71,
  },
  tasks: {
    name: words('勤劳能干', 'Busy Bee', '부지런한 일꾼'),
    text: words('完成${str0}个任务', 'Finish ${str0} tasks', '임무 ${str0}개 완료'),
    icon: 'quest',
    progress: 'Task.MsgFinishTaskReq',
  },
} satisfies Record<string, Aim>

export const textOf = ({ text, once }: Aim, goal: number) => (goal === 1 && once) || text

export function taskFor(type: number, aim: Aim, goal: number, reward: RewardList, row?: Task['row']): Task {
  const { name, icon, progress, from, goto } = aim
  return {
    type,
    text: textOf(aim, goal),
    goal,
    reward,
    progress,
    from,
    row: { taskname: name, icon, goto, ...row },
  }
}

/** With ids that count on from the first. */
export const numbered = <Entry>(firstId: number, entries: readonly Entry[]): Record<number, Entry> =>
  Object.fromEntries(entries.map((entry, i) => [firstId + i, entry]))
