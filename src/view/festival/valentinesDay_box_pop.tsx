import { FestivalNotice, surpriseLanternFestival_pop } from './surpriseLanternFestival_pop'

export const layout = (
  <FestivalNotice
    title={['甜蜜时光', 'Sweet days', '달콤한 시간']}
    wash="fire"
    hero="jelly"
    things={['candy-7', 'cake-7']}
  />
)

/** The festival's notice during the sweet days. */
export class valentinesDay_box_pop extends surpriseLanternFestival_pop {}
