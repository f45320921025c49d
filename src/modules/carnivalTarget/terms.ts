/** Its window. */
export const CARNIVAL_TARGET = 'CarnivalTarget';

/** The `tabType` of the carnival's events. */
export const CarnivalTab = { TARGETS: 1, TOTAL: 2, RECHARGE: 7, PROGRESS: 100 } as const;

/** The panel whose tab `RECHARGE` has the gift packs. */
export const CARNIVAL_GIFTS_PANEL = 4;
