export { levelText, pieceLevel, rises } from './bag_cells'
