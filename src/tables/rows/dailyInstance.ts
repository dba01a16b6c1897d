export interface DailyInstanceRow {
  type: number
  power: number
}
