import type { Calls } from '../../navigation'
import { tables, words } from '../../tables'

/** The notices by language, 1 Chinese, 2 English and 3 Korean. */
const NOTICES: Record<string, { title: string; text: string }[]> = {
  1: [
    {
      title: '欢迎来到灯谷',
      text: '守灯人又开始招募训练师了！<br/>带上你的伙伴，跟着灯光去冒险吧。',
    },
    { title: '夏夜灯会', text: '灯会期间，每晚八点广场上有惊喜。' },
  ],
  2: [
    {
      title: 'Welcome to Lantern Valley',
      text: 'The lantern keepers are looking for trainers again!<br/>Bring your partner, and follow the light.',
    },
    { title: 'Summer lantern fair', text: 'There’s a surprise in the square at eight every evening.' },
  ],
  3: [
    {
      title: '등불 골짜기에 오신 걸 환영해요',
      text: '등불지기들이 다시 트레이너를 찾고 있습니다!<br/>동료와 함께 빛을 따라 모험을 떠나세요.',
    },
    { title: '여름밤 등불 축제', text: '축제 기간에는 매일 저녁 8시에 광장에서 깜짝 행사가 열립니다.' },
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

  'Notice/getPlateNumber': (_, { language }) => ({
    result: true,
    data: { platenumber: words('灯谷练习世界', 'Practice world', '연습 월드')[language] },
  }),
  'Notice/getWelcomeSpeech': (_, { language }) => ({
    result: true,
    data: { welcomespeech: words('欢迎回来！', 'Welcome back!', '다시 오신 것을 환영합니다!')[language] },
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
  'Notice/checkBlockWord'({ word = '' }, { language }) {
    const rude = Object.values(tables.stopword).some((row) => word.includes(row.word))
    const result = !rude && !/^(admin|gm)|官方|客服/i.test(word)
    return {
      result,
      msg: result
        ? ''
        : words('含有不能使用的词', 'Some of those words aren’t allowed', '사용할 수 없는 단어가 있습니다')[
            language
          ],
    }
  },

  'Log/Rec': () => ({ result: true }),
}
