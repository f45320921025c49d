// Both the tables and the pictures name the rebirths.

/** The state that each rebirth leads to, from the first. */
export const rebirthNames = ['脱凡', '洗髓', '通玄', '化神', '合道', '渡劫', '涅槃', '登仙', '至尊'];

export const rebirthTitle = (rebirth: number) => `${'一二三四五六七八九'[rebirth - 1]}转`;
