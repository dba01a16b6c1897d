export { askForHouse } from './house'
export { COINS, DIAMONDS, Purses, showRules } from './purses'
