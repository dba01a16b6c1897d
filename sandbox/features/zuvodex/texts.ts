/*
 * Holds labels in Chinese, English and Korean by their text ids; `series` takes the six attribute
 * names as one run from 1001117.
 */
import type { Texts } from '../../features'
import { series } from '../common/series'

export const i18n: Texts = {
  1001066: ['品质：', 'Quality: ', '등급: '],
  ...series(1001117, [
    ['生命', 'HP', '체력'],
    ['物攻', 'Attack', '공격'],
    ['特攻', 'Magic', '특공'],
    ['物防', 'Defence', '방어'],
    ['特防', 'Ward', '특방'],
    ['速度', 'Speed', '속도'],
  ]),
  1001521: ['全部', 'All', '전체'],
  1001522: ['属性：', 'Type: ', '속성: '],
  1001548: ['蛋组：', 'Egg: ', '알: '],
  1001559: ['完成度 ', 'Collected ', '수집 '],
}
