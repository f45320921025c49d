/** Its window. */
export const SHENQI = 'Shenqi';

/** The notice button that counts down to the online reward. */
export const NOTICE_BUTTON_10 = 10;

/** The link to its window. */
export const LINK_ID_SHEN_QI = 23_150;
/** To the artefact that pays for being online. */
export const LINK_ID_ONLINE_REWARD = 23_151;
/** An artefact can be activated: whether to go there. */
export const TIP_WITHIN_REACH = 584;
