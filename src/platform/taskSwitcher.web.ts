/** Browsers have no say in what the system shows of them. */
export const hideFromTaskSwitcher = () => {}
