import { type Messages, ProtoTool } from '../src/protocol'
import '../src/protocol/codecs'

/** A message that says nothing: zeros, empty texts, empty lists. */
export const blank = <Name extends keyof Messages>(name: Name): Messages[Name] =>
  ProtoTool.decode(name, ProtoTool.encode(name, {} as never)) as Messages[Name]
