import { zqx } from '../../zqx'

const RED = '#FF0000'

/** Tells the player why not: with a text, or the id of one and what stands in it. */
export function refuse(reason: string | number | undefined, ...values: unknown[]): void {
  if (typeof reason !== 'number') return zqx.ViewMgr.showTips(reason, RED)
  const text = zqx.CodeBase.getI18nValue(reason)
  zqx.ViewMgr.showTips(values.length ? zqx.CodeBase.formatString(text, ...values) : text, RED)
}
