import { strToU8, zipSync } from 'fflate'
import * as world from '../../sandbox/resources'
import { protoMap } from '../../src/protocol/generated/protoMap.json'

/** With NO_BACK the served message map names no answers, as a real one may. */
function bareMap(): Uint8Array {
  const map = JSON.stringify({ protoMap }, (key, value) => (key === 'back' ? undefined : value))
  return zipSync({ 'ProtoMap.json': strToU8(map) })
}

/** A file of the world's resource server. */
export async function fileAt(path: string): Promise<{ body: Uint8Array | string } | undefined> {
  return process.env.NO_BACK && path === 'comp.tif' ? { body: bareMap() } : world.fileAt(path)
}
