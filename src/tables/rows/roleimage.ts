/** How trainers without an outfit look, by sex: a row of the table `image`, and its model. */
export interface RoleImageRow {
  res: number
  image: string
  job: number
  sex: number
  story: string
  name: string
  pic: string
}
