export { fit_currency_item_unit } from './fit_currency_item_unit'
