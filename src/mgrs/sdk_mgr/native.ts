import { host } from '#engine'

/** The letters by which Android finds a method. */
const RESULTS = {
  int: 'I',
  bool: 'Z',
  boolean: 'Z',
  void: 'V',
  byte: 'B',
  char: 'C',
  long: 'J',
  short: 'S',
  float: 'F',
  double: 'D',
  class: 'Ljava/lang/Class;',
  string: 'Ljava/lang/String;',
} as const

export interface NativeCall {
  funcName: string
  /** Goes out as text, an object as JSON. */
  param?: unknown
  retType?: keyof typeof RESULTS
}

export const isNative = () => host().bridge !== undefined

/** The native host's answer; null where there is none. */
export function callNativeMethod({ funcName, param, retType = 'void' }: NativeCall): unknown {
  if (typeof funcName !== 'string') {
    console.error("callNativeMethod error: The 'funcName' variable is not a string.")
    return null
  }
  const { bridge, system } = host()
  if (!bridge) return null
  const argument = textOf(param)
  if (system === 'iOS') return bridge.callStatic(argument ? `${funcName}:` : funcName, '', argument) ?? null
  if (system === 'Android') {
    const signature = `(${argument ? RESULTS.string : ''})${RESULTS[retType]}`
    return bridge.callStatic(funcName, signature, argument) ?? null
  }
  console.error(`callNativeMethod error: There is no '${system}' platform method.`)
  return null
}

/** Nothing for a function without argument. */
function textOf(param: unknown): string | undefined {
  const text = typeof param === 'object' && param ? JSON.stringify(param) : String(param ?? '')
  return text || undefined
}
