export { BattleTag } from './battle_tags'
export {
  type Incoming,
  type Outgoing,
  packBatch,
  packEncoded,
  packFrame,
  unpackBatch,
  unpackFrame,
} from './frame'
export type * from './generated/types'
export { entryOf, type IdTables, type MapEntry, Proto_MAP, readProtoMap } from './map'
export type { Payload } from './payload'
export { ProtoTool } from './proto_tool'
export { answersTo, type Rule, ruleOf } from './questions'
