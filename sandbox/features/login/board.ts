import type { Calls } from '../../navigation'
import { tables } from '../../tables'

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

  'Notice/getPlateNumber': (_, { chinese }) => ({
    result: true,
    data: { platenumber: chinese ? '灯谷练习世界' : 'Practice world' },
  }),
  'Notice/getWelcomeSpeech': (_, { chinese }) => ({
    result: true,
    data: { welcomespeech: chinese ? '欢迎回来！' : 'Welcome back!' },
  }),
  'Notice/getgameqq': () => ({ result: false }),
  'Notice/zuvoAssociationInfo': () => ({ result: false }),

  // Variants of the login pictures; no seconds of waiting for the health notice.
  'Notice/minigameparameter': () => ({
    result: true,
    data: { xqv_logo: 1, xqv_bg: 1, xqv_load: 1, xqv_cm: 0 },
  }),
  'Notice/checkPhone': () => ({ result: false }),
  'Version/getVersion': () => ({ result: true, client: '1' }),

  /** Nobody may pose as the staff, or be rude. */
  'Notice/checkBlockWord'({ word = '', langue }) {
    const rude = Object.values(tables.stopword).some((row) => word.includes(row.word))
    const result = !rude && !/^(admin|gm)|官方|客服/i.test(word)
    return {
      result,
      msg: result ? '' : langue === '1' ? '含有不能使用的词' : 'Some words cannot be used here',
    }
  },

  'Log/Rec': () => ({ result: true }),
}
