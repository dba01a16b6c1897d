import type { Mail } from '../../protocol'
import { zqx } from '../../zqx'

export const mailTitle = ({ titleId, titleStr }: Mail.MailData): string =>
  titleId ? zqx.CodeBase.getI18nValue(titleId) : (titleStr ?? '')
