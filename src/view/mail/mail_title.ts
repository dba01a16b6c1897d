import { oneLine } from '../../mgrs/code_base/players_words'
import { text } from '../../mgrs/code_base/say'
import type { Mail } from '../../protocol'

export const mailTitle = ({ titleId, titleStr }: Mail.MailData): string =>
  titleId ? text(titleId) : oneLine(titleStr ?? '')
