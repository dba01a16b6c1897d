import { zqx } from '../../zqx'

/** How many stages are cleared. */
export const passLv = () => zqx.NewStore.getData('PassLv').passLv ?? 0

export const setAutomatic = (on: boolean) => zqx.NewStore.triggerDesignListener('openAutomatic', on)
