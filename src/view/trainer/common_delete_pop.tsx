import { EditBox } from '#engine'
import { Whirls } from '../../core/component/whirls'
import { Btn, Field, Pop, Txt } from '../../core/kit'
import { globals, lang } from '../../global'
import { NO_ANSWER, refuse, tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

export const layout = (
  <Pop width={576} title={['注销账号', 'Delete account', '계정 삭제']}>
    <Txt
      width={496}
      align="center"
      text={[
        '注销后角色无法恢复。确定的话，请输入下面的文字：',
        'Your trainer will be gone for good. To confirm, type this:',
        '삭제한 캐릭터는 복구할 수 없습니다. 계속하려면 아래 문구를 입력하세요:',
      ]}
    />
    <Txt name="txtConfirm" as="rowTitle" role="short" width={496} align="center" />
    <Field name="editBox" width={440} align="center" />
    <Btn text={['注销', 'Delete', '삭제']} kind="red" click="didClickDelete" />
  </Pop>
)

const WORD = 1004012
const WRONG = 1004019
/** Seconds in which a quick line brings a refusal. */
const PROMPT = 1

/** Deletes the account of a player who has typed the word for it. */
export class common_delete_pop extends view_base {
  private word = ''

  override initWidget(): void {
    this.word = text(WORD)
    this.write('txtConfirm', this.word)
  }

  didClickDelete(): void {
    if (globals.DeleteNow) return refuse(lang.ClickOver)
    if (!this.word || this.part('editBox', EditBox).string !== this.word) return tell(WRONG)
    if (!zqx.Net.linked) return tell(lang.TxtNetErrorTips)
    const sent = zqx.Net.request(Proto_MAP.Role.MsgDelMyAccountReq, {})
    globals.DeleteNow = true
    const endWhirl = new Whirls(zqx.Game).awaitTapped()
    // Also when the player closes this window meanwhile.
    zqx.Game.scheduleOnce(
      () => {
        endWhirl()
        const isAwaited = globals.DeleteNow
        globals.DeleteNow = false
        // Nothing answers it but a refusal.
        if (!isAwaited || sent?.fate === 'refused' || sent?.inDoubt) return
        // The line broke, and a new login has found the trainer still there.
        if (sent?.fate === 'lost' && zqx.Net.online) refuse(NO_ANSWER)
        else zqx.SdkMgr.switchAccount()
      },
      Math.max(PROMPT, zqx.Net.requests.patience),
    )
  }
}
