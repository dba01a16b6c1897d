/*
 * Answers the page that plays the part of the platform's payment and download sheets. `Host/Sheet`
 * returns the sheet's words in one language, and `Host/Pay` carries out the pretend payment
 * through `takePayment`. The two calls share no state, so a sheet that is closed without paying
 * leaves nothing behind.
 */
import { offered } from '../../feature'
import { readBy } from '../../language'
import type { Calls } from '../../navigation'
import { type Words, words } from '../../tables'
import { playerWith, trainers } from '../role/role'
import { takePayment } from './products'

const BUTTONS = {
  cancel: words('取消', 'Cancel', '취소'),
  fail: words('失败', 'Fail', '실패'),
  close: words('关闭', 'Close', '닫기'),
}

const DOWNLOAD = {
  title: words(
    '模拟下载，不会安装任何东西',
    'Pretend download. Nothing is installed',
    '모의 다운로드입니다. 아무것도 설치되지 않습니다',
  ),
  goods: words('灯火旅途', 'Lantern Trail', '랜턴 트레일'),
  agree: words('下载', 'Download', '다운로드'),
  failed: words('下载失败', 'The download failed', '다운로드에 실패했습니다'),
}

function payment(rechargeId: string) {
  // An unknown product still gets a sheet, reading "?: $?". Paying for it then fails in
  // `takePayment`.
  const { name, price } = offered('products')[Number(rechargeId)] ?? {
    name: words('?', '?', '?'),
    price: '?',
  }
  // In the strings below the first `$` is the dollar sign and the second opens the placeholder:
  // product 103 reads "Handful: $1".
  return {
    title: words(
      '模拟支付，不会扣款',
      'Pretend payment. No money is taken',
      '모의 결제입니다. 실제로 청구되지 않습니다',
    ),
    goods: words(`${name.zh}：$${price}`, `${name.en}: $${price}`, `${name.kr}: $${price}`),
    agree: words('支付', 'Pay', '결제'),
    failed: words('支付失败', 'The payment failed', '결제에 실패했습니다'),
  }
}

/** What the page's sheet in `settings.js` asks. */
export const calls: Calls = {
  /** A download names nobody: it is taken for that of whoever came last. */
  'Host/Sheet'({ roleid, rechargeid }, { language }) {
    const reader = playerWith(Number(roleid)) ?? trainers().sort((a, b) => b.lastLogin - a.lastLogin)[0]
    // Both kinds of sheet fill the same four keys next to the buttons, so the page can treat them
    // alike.
    const sheet: Record<string, Words> = { ...BUTTONS, ...(rechargeid ? payment(rechargeid) : DOWNLOAD) }
    // If nobody has played yet there is no reader, and the language of the call decides.
    return Object.fromEntries(
      Object.entries(sheet).map(([name, said]) => [name, reader ? readBy(reader, said) : said[language]]),
    )
  },

  'Host/Pay'({ roleid, rechargeid }) {
    const player = playerWith(Number(roleid))
    // False for an unknown player as well as for a product that is not on sale, and nothing is
    // given in either case.
    return { result: !!player && takePayment(player, Number(rechargeid)) }
  },
}
