import type { Texts } from '../../features'
import type { Tables } from '../../tables'

export const tables: Tables = {
  configvalue: { 10184: { content: '100' }, 10187: { content: '1|1|5|10|15|20' } },
}

export const i18n: Texts = { 1001445: ['空闲', 'Idle', '대기'] }
