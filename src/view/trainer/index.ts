export { role_flag_unit } from './role_flag_unit'
