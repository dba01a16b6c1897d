/** Currency id to its key, which is also the role record's field that holds the balance. */
export const MoneyTypeName: Record<number, string> = {
  1: 'gold',
  2: 'coin',
  3: 'exp',
  4: 'cardexp',
  5: 'clothes',
  6: 'fashion',
  7: 'friendpoint',
  8: 'homecoin',
  9: 'gamecoin',
  10: 'zuvoarenapoint',
  11: 'allipay',
  12: 'budokanpoint',
  13: 'starcoin',
  14: '',
  15: 'pstonecoin',
  16: '',
  17: '',
  19: 'dailypoint',
  21: 'allipay',
  22: 'wheelpoint',
  23: 'superrebate',
  24: 'drawcardbeast',
}

/** The currency that is bought with money. */
export const DIAMONDS = 1

/** Currency key to its id. */
export const MoneyId: Record<string, string> = {
  gold: '1',
  coin: '2',
  exp: '3',
  cardexp: '4',
  clothes: '5',
  fashion: '6',
  friendpoint: '7',
  homecoin: '8',
  gamecoin: '9',
  zuvoarenapoint: '10',
  allipay: '11',
  budokanpoint: '12',
  starcoin: '13',
  4: '14',
  pstonecoin: '15',
  5: '16',
  dailypoint: '19',
  wheelpoint: '22',
  superrebate: '23',
  drawcardbeast: '24',
}

/** Currencies whose fall the store tells the player by itself. */
export const ConsumeId = [
  'gold',
  'coin',
  'cardexp',
  'clothes',
  'fashion',
  'friendpoint',
  'homecoin',
  'gamecoin',
  'zuvoarenapoint',
  'allipay',
  'budokanpoint',
  'starcoin',
  'pstonecoin',
]
