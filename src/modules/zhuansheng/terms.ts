/** Asked before gold is offered for a task. */
export const TIP_OFFER_GOLD = 1124;

/** Its window. */
export const ZHUAN_SHENG_RESULT = 'ZhuanSheng_result';
