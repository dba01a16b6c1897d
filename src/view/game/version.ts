import { host as engineHost } from '#engine'
import { host, settings } from '../../config'
import { globals } from '../../global'
import { askToReload } from '../../mgrs/code_base/new_version'
import { text } from '../../mgrs/code_base/say'
import { hasTable } from '../../tables'
import { zqx } from '../../zqx'

interface NewestClient {
  result?: boolean | number
  client?: string | number
}

/** Asks the navigation service for the newest client; a player with another one is asked to load again. */
export function checkClientVer(): void {
  const { CVER } = settings
  if (!CVER || host.wx || host.qq || host.qg || !hasTable('i18n')) return
  const param = {
    module: 'Version',
    func: 'getVersion',
    plat: host.gparam?.platform || settings.PLANTFORM || 'MONO',
    client: 1,
    testver: settings.TestVer || '0',
    minigame: hostVersion(),
    v: zqx.CodeBase.getServTime(),
  }
  const compare = (newest: NewestClient | null) => {
    console.log(JSON.stringify(newest))
    if (!newest?.result || !newest.client || String(newest.client) === String(CVER)) return
    askToReload(text(1003001))
  }
  zqx.Http.getJson({ url: settings.HOST, param, succ: compare })
}

function hostVersion(): string | boolean {
  if (engineHost().bridge) {
    return String(zqx.SdkMgr.callNativeMethod({ funcName: 'getGameVersion', retType: 'string' }) ?? '')
  }
  return host.XqvConfig?.REMOTE_GAME_VER ?? !!globals.MiniGame
}
