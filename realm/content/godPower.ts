export const GOD_POWER_SYSTEM = 24_108;
/** The item that gives prestige. */
export const PRESTIGE_TOKEN = 'I2410801';

/** From level 1. */
export const godTitles = [
  '初露锋芒',
  '小有名气',
  '声名鹊起',
  '名动一方',
  '威震八方',
  '名扬四海',
  '一代宗师',
  '傲视群雄',
  '威加海内',
  '天下无双',
];
