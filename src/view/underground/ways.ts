export const Way = {
  recharge: 18,
  shop: 71,
  formation: 92,
  bonus: 142,
  ranking: 143,
  treasure: 144,
  task: 145,
  picker: 146,
  wheel: 147,
  creatures: 155,
  settlement: 246,
} as const
