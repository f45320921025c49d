/** Attribute lines that rise over the hero, by the number that the server's tip names. */
export const riseNames = [
  '生命',
  '内力',
  '攻击',
  '防御',
  '暴击',
  '韧性',
  '命中',
  '闪避',
  '伤害',
  '减伤',
  '经验',
  '战力',
];
