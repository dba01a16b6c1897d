import { settings } from '../../config'

/** Number of a picture's variant; false when none is to show. */
function variant(setting: 'PlatImgType' | 'PlatBgImgType' | 'LoadingBgType') {
  settings[setting] ||= 1
  return settings[setting] > 0 && settings[setting]
}

export const getLogoSpNum = () => variant('PlatImgType')
export const getBgSpNum = () => variant('PlatBgImgType')
export const getLoadingSpNum = () => variant('LoadingBgType')
