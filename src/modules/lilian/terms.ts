/** Its window. */
export const LilianTip = 'VipLiLian_tip';

/** The system of the trials that raise the VIP level. */
export const ID_LIlian = 174;
