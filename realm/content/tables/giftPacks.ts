/** The packs of the discount gift page, by the name of their pictures. */
export const giftPackNames = {
  forge: '锻造礼包',
  pet: '灵宠礼包',
  luck: '幸运礼包',
  star: '星辰礼包',
  wealth: '财神礼包',
} as const;
