import { storage } from '#engine'
import { globals } from '../../global'
import { readJson } from '../../lib/json'

const roleKey = (name: string) => `${name}${globals.RoleId}`
const accountKey = (name: string) => `${name}${globals.Account}`

const write = (key: string, value: unknown) => storage.set(key, JSON.stringify({ value }))

function read<T>(key: string): T | undefined {
  const stored = readJson(storage.get(key) ?? '{}') as { value?: T } | null | undefined
  if (!stored) console.warn('What the browser keeps cannot be read:', key)
  return stored?.value || undefined
}

/** Values kept on the device for the role; 0, false and "" read back as nothing. */
export const setStorageInfo = (name: string, value: unknown) => write(roleKey(name), value)
export const getStorageInfo = <T>(name: string) => read<T>(roleKey(name))
export const delStorageInfo = (name: string) => storage.remove(roleKey(name))

/** The same for the account. */
export const setStorageAccInfo = (name: string, value: unknown) => write(accountKey(name), value)
export const getStorageAccInfo = <T>(name: string) => read<T>(accountKey(name))
export const delStorageAccInfo = (name: string) => storage.remove(accountKey(name))
