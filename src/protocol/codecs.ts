import * as codecs from './generated/codec'
import { ProtoTool } from './proto_tool'

ProtoTool.codecs = codecs
