export interface CurrencyRow {
  name: string
}
