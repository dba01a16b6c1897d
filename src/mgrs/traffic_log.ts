import { settings } from '../config'

const secrets = ['token', 'password', 'id_card', 'email', 'accountName']
/** An address also names the player. */
const inQuery = new RegExp(`\\b(${[...secrets, 'name', 'account'].join('|')})=[^&]*`, 'g')

/** A message, an address or a form as the log may show it. */
export function withoutSecrets(traffic: unknown): string {
  if (typeof traffic === 'string') return traffic.replace(inQuery, '$1=***')
  return JSON.stringify(traffic, (name, value) => (secrets.includes(name) ? '***' : value))
}

/** Shows what goes over the line, when the switch is on or the client is being debugged. */
export function logTraffic(text: string, traffic: unknown, always = settings.NetProtoLogOnOff) {
  if (always) console.log(text, withoutSecrets(traffic))
  else if (settings.LOCAL_DEBUG) console.debug(text, withoutSecrets(traffic))
}
