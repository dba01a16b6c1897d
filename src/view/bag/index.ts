export { pieceLevel, rises } from './bag_cells'
export { common_fragmen_item_unit } from './common_fragmen_item_unit'
