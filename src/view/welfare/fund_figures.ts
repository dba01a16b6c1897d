import type { Translated } from '../../mgrs/code_base/say'

/** What the fund pays in all, and how many times its price that is, as each language counts. */
export function fundFigures(total: number, times: number): Translated {
  const myriads = `${Math.floor(total / 10_000) || ''}${total < 10_000 ? '' : '만'}${total % 10_000 || ''}`
  return [
    `共${total}钻石，${times}倍返还`,
    `${total / 1000}K in all, ${times}× back`,
    `총 ${myriads}, ${times}배 환급`,
  ]
}
