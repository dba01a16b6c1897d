import { NewStore } from '../../src/newStore'
import { type Messages, type Payloads, ProtoTool, readProtoMap } from '../../src/protocol'
import { protoMap } from '../../src/protocol/generated/protoMap.json'
import { zqx } from '../../src/zqx'

const { packages, names, dataKeys } = readProtoMap(protoMap as never)
const ids = new Map(Object.entries(names).map(([id, name]) => [`${packages[+id]}.${name}`, +id]))
export const idOf = (name: keyof Messages) => ids.get(name)!

export function newStore() {
  const store = new NewStore()
  store.initStore(packages, names, dataKeys)
  Object.assign(zqx, { NewStore: store })
  return store
}

/** What the server says, as it comes off the line. */
export function say<Name extends keyof Messages>(name: Name, message: Payloads[Name]) {
  return () => {
    const bytes = ProtoTool.encode<string>(name, message as object)
    const content = ProtoTool.decode(name, bytes)
    zqx.NewStore.storeData(idOf(name), content)
    zqx.NewStore.dispatchData(idOf(name), content)
  }
}
