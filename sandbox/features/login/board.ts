import type { Calls } from '../../navigation'

/** The notices by language, 1 Chinese and 2 English; Korean readers get the English ones. */
const NOTICES: Record<string, { title: string; text: string }[]> = {
  1: [
    {
      title: '欢迎来到灯谷',
      text: '守灯人又开始招募训练师了！<br/>创建角色，选择一位伙伴，跟着灯光去冒险吧。',
    },
    { title: '夏夜灯会', text: '灯会期间，每晚八点广场上有惊喜。' },
  ],
  2: [
    {
      title: 'Welcome to Lantern Valley',
      text: 'The lantern keepers are looking for trainers again!<br/>Name your trainer, choose a friend, and follow the light.',
    },
    { title: 'Summer lantern fair', text: 'A surprise waits on the square at eight every evening.' },
  ],
}

const boardOf = (language = '1') => NOTICES[language] ?? NOTICES[2]!

export const calls: Calls = {
  // A notice's id is its language and its place.
  'Notice/getNoticeList': ({ language = '1' }) => ({
    result: true,
    data: boardOf(language).map(({ title }, i) => ({ id: Number(language) * 100 + i, title, type: 1 })),
  }),
  'Notice/GetNotice': ({ id }) => ({
    result: true,
    notice: boardOf(String(Math.floor(Number(id) / 100)))[Number(id) % 100]?.text ?? '',
  }),

  /** The user agreement, with the age rating and the links of the login screen. */
  'Notice/getplozanNotice': () => ({
    result: true,
    cmopen: true,
    toggle: 1,
    toggleTitle: '我已阅读并同意 ',
    toggleSplit: ' 和 ',
    toggleTips: '请先阅读并同意用户协议\nPlease accept the agreement first',
    notice: {
      age: {
        open: '12',
        show: '0',
        toggle: 0,
        button: '',
        title: '适龄提示 · Age rating',
        content: '本游戏适合 12 岁及以上的玩家。\nThis game is for players from 12 years on.',
      },
      explain: {
        open: '0',
        show: '0',
        toggle: 0,
        button: '',
        title: '用户须知 · Before you start',
        content:
          '这里是灯谷的练习世界，运行在你自己的电脑上。\n账号、角色和进度只保存在内存里，关闭后就会消失。\n\nThis is a practice world on your own computer.\nAccounts, trainers and progress live in its memory and end with it.',
      },
      agreement: {
        open: '1',
        show: '1',
        toggle: 1,
        button: '用户协议',
        icon: '',
        title: '用户协议 · Agreement',
        content:
          '一、请友善对待其他训练师。\n二、请勿使用外挂。\n三、祝你玩得开心。\n\n1. Be kind to other trainers.\n2. Play fair.\n3. Have fun.',
      },
      privacy: {
        open: '1',
        show: '1',
        toggle: 1,
        button: '隐私政策',
        icon: '',
        title: '隐私政策 · Privacy',
        content: '练习世界不会把任何数据发送到网络上。\n\nThe practice world sends nothing to the network.',
      },
    },
  }),

  'Notice/getPlateNumber': () => ({ result: true, data: { platenumber: '灯谷练习世界 · Practice world' } }),
  'Notice/getWelcomeSpeech': () => ({ result: true, data: { welcomespeech: '欢迎回来！' } }),
  'Notice/getgameqq': () => ({ result: false }),
  'Notice/zuvoAssociationInfo': () => ({ result: false }),

  // Variants of the login pictures; no seconds of waiting for the health notice.
  'Notice/minigameparameter': () => ({
    result: true,
    data: { xqv_logo: 1, xqv_bg: 1, xqv_load: 1, xqv_cm: 0 },
  }),
  'Notice/checkPhone': () => ({ result: false }),
  'Version/getVersion': () => ({ result: true, client: '1' }),

  /** Nobody may pose as the staff. */
  'Notice/checkBlockWord'({ word = '', langue }) {
    const result = !/admin|gm|官方|客服/i.test(word)
    return {
      result,
      msg: result ? '' : langue === '1' ? '含有不能使用的词' : 'Some words cannot be used here',
    }
  },

  'Log/Rec': () => ({ result: true }),
}
