export { litmap_unit } from './litmap_unit'
