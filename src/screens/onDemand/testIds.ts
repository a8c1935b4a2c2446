/**
 * Test IDs of the on-demand screen. Rows append their index, as in `on-demand-list-item-0`.
 */
export const onDemandTestIds = {
  LIST: 'on-demand-list',
  ITEM: 'on-demand-list-item',
  SEARCH_BUTTON: 'ondemand-list-screen-search-button',
  LOGIN_STATE: 'ondemandList-login-state',
} as const;
