export const TradeEnum = {
  /** Of one side; in the order in which a trade goes through them. */
  STATUS: { BEFORE_LOCK: 0, LOCK: 1, BEFORE_TRADE: 2, TRADE: 3, TRADE_SUCCESS: 4 },
  CONFIRM_TYPE: { CANCEL: 0, CONFIRM: 1 },
  /** With any other value the trade is still open. */
  COMPLETE_STATUS: { SUCCESS: 1, FAILED: 2 },
  CONTAINER_TYPE: { MY: 1, BAG: 2, OTHER: 3 },
} as const;

/** Slots of each side's offer. */
export const MAX_TRADE_NUM = 4;
