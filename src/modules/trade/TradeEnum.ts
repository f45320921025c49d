/** The notice button of an invitation to trade. */
export const NOTICE_BUTTON_5 = 5;

/** The system that opens it. */
export const ID_TRADE = 48;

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

export const TradeTip = {
  BAG_FULL: 7,
  MY_LEVEL: 304,
  HIS_LEVEL: 305,
  INVITED_HIM: 306,
  OUT_OF_SIGHT: 309,
  ASK: 311,
  HE_LOCKED: 315,
  DONE: 316,
  I_AGREED: 325,
  I_REFUSED: 326,
  HE_REFUSED: 327,
  HE_AGREED: 328,
  FULL: 338,
  FAILED: 341,
  LOCKED: 342,
  HE_INVITES: 463,
  // Only the realm says these.
  BUSY: 25_120,
  NOT_OPEN: 25_121,
  LAPSED: 25_122,
} as const;
