export const FORMATIONS: [zh: string, en: string, kr: string][] = [
  ['晨星阵', 'Daystar', '샛별진'],
  ['锋矢阵', 'Arrow', '화살진'],
  ['磐石阵', 'Bulwark', '반석진'],
  ['流水阵', 'Stream', '유수진'],
  ['双翼阵', 'Wings', '쌍익진'],
  ['环月阵', 'Crescent', '초승진'],
  ['归巢阵', 'Haven', '둥지진'],
]
