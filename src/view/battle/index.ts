export { combat_str } from './combat_str'
export { skill_unit } from './skill_unit'
