import type { Calls } from '../../navigation'

interface Page {
  /** The caption of its link, the heading and the text; each in Chinese and English. */
  button: [zh: string, en: string]
  title: [zh: string, en: string]
  content: [zh: string, en: string]
}

const PAGES: Record<string, Page> = {
  agreement: {
    button: ['用户协议', 'Agreement'],
    title: ['用户协议', 'Agreement'],
    content: [
      '一、请友善对待其他训练师。\n二、请勿使用外挂。\n三、祝你玩得开心。',
      '1. Be kind to other trainers.\n2. Play fair.\n3. Have fun.',
    ],
  },
  privacy: {
    button: ['隐私政策', 'Privacy'],
    title: ['隐私政策', 'Privacy'],
    content: ['练习世界不会把任何数据发送到网络上。', 'The practice world sends nothing to the network.'],
  },
}

/** Shown by themselves: what one agrees to, and the age rating. */
const NOTICES: Record<string, Omit<Page, 'button'>> = {
  explain: {
    title: ['用户须知', 'Before you start'],
    content: [
      '这里是灯谷的练习世界，运行在你自己的电脑上。\n账号、角色和进度只保存在内存里，关闭后就会消失。',
      'This is a practice world on your own computer.\nAccounts, trainers and progress live in its memory and end with it.',
    ],
  },
  age: {
    title: ['适龄提示', 'Age rating'],
    content: ['本游戏适合 12 岁及以上的玩家。', 'This game is for players from 12 years on.'],
  },
}

const AGE = '12'

export const calls: Calls = {
  /** The user agreement, with the age rating and the links of the login screen. */
  'Notice/getplozanNotice'(_, { chinese }) {
    const own = ([zh, en]: [string, string]) => (chinese ? zh : en)
    const pages = Object.entries(PAGES).map(([key, { button, title, content }]) => [
      key,
      {
        open: '1',
        show: '1',
        toggle: 1,
        icon: '',
        button: own(button),
        title: own(title),
        content: own(content),
      },
    ])
    const notices = Object.entries(NOTICES).map(([key, { title, content }]) => [
      key,
      {
        open: key === 'age' ? AGE : '0',
        show: '0',
        toggle: 0,
        button: '',
        title: own(title),
        content: own(content),
      },
    ])
    return {
      result: true,
      cmopen: true,
      toggle: 1,
      toggleTitle: own(['我已阅读并同意 ', 'I have read the ']),
      toggleSplit: own([' 和 ', ' and ']),
      toggleTips: own(['请先阅读并同意用户协议', 'Please accept the agreement first']),
      notice: Object.fromEntries([...notices, ...pages]),
    }
  },
}
