import { persist } from '#engine'
import { zqx } from '../../zqx'
import { spoken } from './say'

const NEW_VERSION = [
  '发现新版本，请刷新页面',
  'A new version is available. Please reload the page',
  '새 버전이 있습니다. 페이지를 새로고침해 주세요',
] as const

/** Milliseconds until a server that says nothing is not waited for. */
const PATIENCE = 5000

/** From the server, whatever the browser keeps; it then keeps this one. */
const fetchNewest = (file: string) => fetch(file, { cache: 'reload', signal: AbortSignal.timeout(PATIENCE) })

/** The browser itself would ask only for the page anew, and keep the old settings. */
export function reloadPage(): void {
  const reload = () => location.reload()
  fetchNewest('./settings.js').then(reload, reload)
}

export const askToReload = (describe: string): void =>
  zqx.ViewMgr.showAlert({
    describe,
    oneButton: true,
    showCloseBtn: false,
    bgBlockTouch: true,
    load: true,
    sureCallback: reloadPage,
  })

/** Loads a script that the page didn't begin with. After a release it may be gone: then the player is told. */
export const loadScript = <T>(load: () => Promise<T>): Promise<T> =>
  persist(load).catch((error) => {
    isPageOld().then(
      (old) => old && askToReload(spoken(NEW_VERSION)),
      () => {},
    )
    throw error
  })

/** Whether the server's page begins with another script than this one. */
async function isPageOld(): Promise<boolean> {
  const script = document.querySelector('script[type=module]')!.getAttribute('src')!
  const page = await fetchNewest(location.href)
  return page.ok && !(await page.text()).includes(script)
}
