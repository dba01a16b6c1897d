export { main_gettips_unit } from './older/main_gettips_unit'
