import { Btn } from '../../core/kit'
import { view_base } from '../view_base'

export const layout = (
  <node cover fields={{ winFull: true }}>
    <Btn
      name="btnLogin"
      text={['登录', 'Sign in', '로그인']}
      as="wide"
      kind="gold"
      click="clickLogin"
      centerX={0}
      width={480}
      bottom={230}
    />
  </node>
)

export interface SdkLoginData {
  /** Begins the login anew. */
  retry?: () => void
  /** Nothing else leads on: it waits for the player. */
  stays?: boolean
}

/** Lets the player try the host's login again. */
export class sdk_login_pop extends view_base {
  private data: SdkLoginData = {}

  override initData(data: SdkLoginData = {}): void {
    this.data = data
  }

  override start(): void {
    if (!this.data.stays) this.close()
  }

  clickLogin(): void {
    this.close()
    this.data.retry?.()
  }
}
