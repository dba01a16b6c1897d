import { getItemPath, getSignPath } from '../../core/component/picture_paths'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

const held = new Set<string>()

/** Fetches the icons of currencies, elements and attributes, which most screens show, and keeps those of this language. */
export function holdCommonIcons(): void {
  const currencies = Object.keys(Config('currency') ?? {}).filter((id) => Config('item')?.[id])
  const elements = Object.values(Config('card') ?? {}).flatMap(({ attribute }) => attribute ?? [])
  const attributes = Object.values(Config('attribute') ?? {}).flatMap(({ icon }) => icon || [])
  const wanted = new Set([...currencies.map(getItemPath), ...[...elements, ...attributes].map(getSignPath)])
  for (const path of held) {
    if (wanted.has(path)) continue
    held.delete(path)
    zqx.ResMgr.releaseWebRes(`${path}.png`)
  }
  for (const path of wanted) {
    if (held.has(path)) continue
    held.add(path)
    // Who shows it will ask again, and tell of the failure.
    zqx.ResMgr.loadWebRes(`${path}.png`, (error) => error && held.delete(path), 'later')
  }
}
