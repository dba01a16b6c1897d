import { persist } from '#engine'
import { lang } from '../../global'
import { zqx } from '../../zqx'
import { spoken } from './say'

const NEW_VERSION = [
  '发现新版本，请刷新页面',
  'A new version is available. Please reload the page',
  '새 버전이 있습니다. 페이지를 새로고침해 주세요',
] as const

/** Milliseconds until a server that says nothing is not waited for. */
const PATIENCE = 5000

/** What the server has now; the browser keeps it from then on. */
async function fetchNewest(file: string, redirect: RequestRedirect = 'follow'): Promise<string> {
  const answer = await fetch(file, { cache: 'reload', redirect, signal: AbortSignal.timeout(PATIENCE) })
  if (answer.status >= 500) throw new Error(`${file}: answered with status ${answer.status}`)
  return answer.text()
}

/**
 * The browser itself would ask only for the page anew, and take the settings that it keeps. Where they can't be had,
 * the page can't either: it stays, and so does the request.
 */
async function reloadPage(askAgain: () => void): Promise<void> {
  // To a login on another host only the page itself can follow, no script.
  for (const redirect of ['follow', 'manual'] as const) {
    try {
      await fetchNewest('./settings.js', redirect)
      return location.reload()
    } catch (error) {
      // Silence, which older browsers call an "AbortError": a slow line may only need longer.
      if (error instanceof DOMException) return location.reload()
    }
  }
  askAgain()
}

export const askToReload = (describe: string): void =>
  zqx.ViewMgr.showAlert({
    // The texts may be what is missing.
    title: lang.TipsTitle || spoken(['提示', 'Notice', '알림']),
    describe,
    oneButton: true,
    showCloseBtn: false,
    bgBlockTouch: true,
    load: true,
    sureCallback: () => void reloadPage(() => askToReload(describe)),
  })

/** A script has gone with a release, and the player has been asked to load the page again. */
export class PageIsOld extends Error {}

/** Loads a script that the page didn't begin with. */
export async function loadScript<T>(load: () => Promise<T>): Promise<T> {
  try {
    return await persist(load)
  } catch (error) {
    // Scripts go together.
    looking ??= lookForRelease().finally(() => {
      looking = undefined
    })
    throw (await looking) ? new PageIsOld(String(error)) : error
  }
}

let looking: Promise<boolean> | undefined

async function lookForRelease(): Promise<boolean> {
  const isOld = await isPageOld().catch(() => false)
  // In place of any offer to try again, which would lead nowhere.
  if (isOld) setTimeout(() => askToReload(spoken(NEW_VERSION)))
  return isOld
}

const firstScript = (page: Document) => page.querySelector('script[type=module]')?.getAttribute('src')

/** Whether the server's page begins with another script by now. Who answers in its place has none. */
async function isPageOld(): Promise<boolean> {
  const page = new DOMParser().parseFromString(await fetchNewest(location.href), 'text/html')
  const newest = firstScript(page)
  return !!newest && newest !== firstScript(document)
}
