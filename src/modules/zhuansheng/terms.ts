/** Asked before gold is offered for a task. */
export const TIP_OFFER_GOLD = 51_124;

/** Its window. */
export const ZHUAN_SHENG_RESULT = 'ZhuanSheng_result';

/** What somebody says at a stage of the run from so many rebirths on, or at stage 0 what he has left behind when it is over. */
export const rebirthText = (rebirths: number, stage: number) => 42_100 + rebirths * 10 + stage;
