import { assets, type Node, stage, timers } from '#engine'
import { zqx } from '../../src/zqx'
import { inClient, seconds } from '../play'

const size = (node: Node): number => node.children.reduce((sum, child) => sum + size(child), 1)

/** Files that nobody uses are let go after some minutes; the last player's clock may have been ahead. */
function letFilesGo(): void {
  const { now } = Date
  for (const months of [1, 2]) {
    Date.now = () => now() + 30 * 86_400_000 * months
    zqx.CountMgr.collect()
  }
  Date.now = now
}

/** Logs out, and counts what piles up when somebody leaves something behind. */
export async function leftovers() {
  await inClient((client) => client.Game.reconnect())
  // What ends by itself has ended.
  await seconds(4)
  letFilesGo()
  const listeners: Map<string, { data: Map<number, unknown> }> = Reflect.get(zqx.NewStore, '_stateListeners')
  return {
    nodes: size(stage.scene),
    listeners: [...listeners.values()].reduce((sum, { data }) => sum + data.size, 0),
    timers: timers.count,
    files: (Reflect.get(assets, 'held') as Map<string, unknown>).size,
  }
}
