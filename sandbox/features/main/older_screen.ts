import { type Columns, type Tables, words } from '../../tables'

export const tables: Tables = {
  configvalue: {
    11154: { content: '1' },
    11155: { content: '3|60' },
    11217: { content: 'offer_gift|||offer_blessing' },
    11375: { content: '1013|1008|1011' },
  },
}

export const columns: Columns = {
  mainpass: () => ({ map: 'hills' }),
  limitedtimeactive: () => ({ bubbledesc: words('活动进行中！', 'It’s on now!', '지금 진행 중!') }),
}
