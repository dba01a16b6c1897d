import type { Reducer } from '../newReducer'
import type { RedPacket } from '../protocol'

type Packet = RedPacket.RedPacketData
type Id = Pick<Packet, 'id' | 'roleId' | 'uid'>

declare module '../newReducer' {
  interface States {
    RedPacketInfo: { list: Packet[] }
  }
}

const isPacket = (a: Id) => (b: Id) => a.id === b.id && a.roleId === b.roleId && a.uid === b.uid

/** The open ones first, in the order in which they expire. */
const sorted = (list: Packet[]) => list.sort((a, b) => a.status - b.status || a.expired - b.expired)

export const reducer: Reducer<'RedPacket'> = {
  MsgRedPacketRsp({ list = [] }, message) {
    // an empty list says nothing new
    return { list: message.list.length ? message.list : list.sort((a, b) => a.expired - b.expired) }
  },
  MsgRedPacketInfoRsp: (_, { list }) => ({ list: sorted(list) }),
  MsgGetRedPacketRsp: ({ list = [] }, message) => ({ list: sorted([...list, ...message.list]) }),
  RobRedPacketRsp({ list = [] }, message) {
    for (const packet of list.filter(isPacket(message))) packet.drawList = message.drawList
  },
  MsgRobRoleRPRsp({ list = [] }, message) {
    const { drawList, status } = message
    for (const packet of list.filter(isPacket(message))) {
      Object.assign(packet, { drawList, status: status || 1 })
      Object.assign(message, { name: packet.name })
    }
    return { list: sorted(list) }
  },
  MsgRemoveRedPacketRsp({ list = [] }, message) {
    const removed = message.list
    message.list = removed.filter((packet) => !list.some(isPacket(packet)))
    return { list: list.filter((packet) => !removed.some(isPacket(packet))) }
  },
}
