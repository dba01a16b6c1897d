import type { Texts } from '../../features'

export const i18n: Texts = {
  1003889: ['挑战次数已满', 'You still have all your attempts', '도전 횟수가 가득 찼습니다'],
}
