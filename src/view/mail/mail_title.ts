import { oneLine } from '../../mgrs/code_base/players_words'
import { spoken, type Translated, text } from '../../mgrs/code_base/say'
import type { Mail } from '../../protocol'

const NO_SUBJECT: Translated = ['无标题', 'No subject', '제목 없음']

export const mailTitle = ({ titleId, titleStr }: Mail.MailData): string =>
  (titleId ? text(titleId) : oneLine(titleStr ?? '')) || spoken(NO_SUBJECT)
