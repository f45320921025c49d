/** Its window. */
export const ZHUAN_SHENG_RESULT = 'ZhuanSheng_result';
