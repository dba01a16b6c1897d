/** A level of VIP: its limits, in columns that rows of `globalcount` name. */
export type VipRow = Record<string, number>
