import type { Calls } from '../../navigation'
import { type Words, words } from '../../tables'

interface Page {
  /** The caption of its link, the heading and the text. */
  button: Words
  title: Words
  content: Words
}

const PAGES: Record<string, Page> = {
  agreement: {
    button: words('用户协议', 'Agreement', '이용 약관'),
    title: words('用户协议', 'Agreement', '이용 약관'),
    content: words(
      '一、请友善对待其他训练师。\n二、请勿使用外挂。\n三、祝你玩得开心。',
      '1. Be kind to other trainers.\n2. Play fair.\n3. Have fun.',
      '1. 다른 트레이너에게 친절하게 대해 주세요.\n2. 부정 프로그램을 쓰지 마세요.\n3. 즐겁게 플레이하세요.',
    ),
  },
  privacy: {
    button: words('隐私政策', 'Privacy', '개인정보 처리방침'),
    title: words('隐私政策', 'Privacy', '개인정보 처리방침'),
    content: words(
      '练习世界不会把任何数据发送到网络上。',
      'The practice world sends nothing to the network.',
      '연습 월드는 어떤 데이터도 네트워크로 보내지 않습니다.',
    ),
  },
}

/** Shown by themselves: what one agrees to, and the age rating. */
const NOTICES: Record<string, Omit<Page, 'button'>> = {
  explain: {
    title: words('用户须知', 'Before you start', '시작하기 전에'),
    content: words(
      '这里是灯谷的练习世界，运行在你自己的电脑上。\n账号、角色和进度只保存在内存里，关闭后就会消失。',
      'This is a practice world on your computer.\nAccounts, trainers and progress are kept in memory and are gone when it stops.',
      '이곳은 사용자의 컴퓨터에서 실행되는 연습 월드입니다.\n계정, 캐릭터, 진행 상황은 메모리에만 저장되며 종료하면 사라집니다.',
    ),
  },
  age: {
    title: words('适龄提示', 'Age rating', '이용 등급'),
    content: words(
      '本游戏适合 12 岁及以上的玩家。',
      'This game is for players aged 12 and over.',
      '이 게임은 12세 이상 이용할 수 있습니다.',
    ),
  },
}

const AGE = '12'

export const calls: Calls = {
  /** The user agreement, with the age rating and the links of the login screen. */
  'Notice/getplozanNotice'(_, { language }) {
    const pages = Object.entries(PAGES).map(([key, { button, title, content }]) => [
      key,
      {
        open: '1',
        show: '1',
        toggle: 1,
        icon: '',
        button: button[language],
        title: title[language],
        content: content[language],
      },
    ])
    const notices = Object.entries(NOTICES).map(([key, { title, content }]) => [
      key,
      {
        open: key === 'age' ? AGE : '0',
        show: '0',
        toggle: 0,
        button: '',
        title: title[language],
        content: content[language],
      },
    ])
    return {
      result: true,
      cmopen: true,
      // Who has agreed in the window needs no tick box.
      toggle: 0,
      notice: Object.fromEntries([...notices, ...pages]),
    }
  },
}
