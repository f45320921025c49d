// What the people of the town ask for once the first evening's story is told.
import { GREAT_POTION, SKILL_BOOK, SKILL_PAGE, STONE } from '../../../../src/core/commonItems';
import { standIns } from '../../../../src/core/helpers/goods';
import type { errands } from './errands';
import { FEATHER, WHETSTONE } from './Step';

interface TownErrand {
  /** Among them, for good. */
  no: number;
  title: string;
  errand: keyof typeof errands;
  /** What they say of it: eight characters at most. */
  end: string;
  items: [id: string, count: number][];
}

/** One after another. Each gives what the next one needs. */
export const townErrands: TownErrand[] = [
  { no: 1, title: '道长·闭关修行', errand: 'expCopy', end: '道长连连点头', items: [[FEATHER, 5]] },
  { no: 2, title: '柳娘·羽衣初成', errand: 'wing', end: '柳娘看直了眼', items: [[SKILL_PAGE, 6]] },
  { no: 3, title: '百晓·独斗兽王', errand: 'personalBoss', end: '满镇都在听', items: [[WHETSTONE, 5]] },
  { no: 4, title: '老石·神兵开锋', errand: 'weaponCut', end: '老石直夸好刃', items: [[GREAT_POTION, 10]] },
  { no: 5, title: '赵刚·以武会友', errand: 'arena', end: '赵刚服了', items: [[standIns.prestige, 300]] },
  { no: 6, title: '李伯·神威初显', errand: 'godPower', end: '李伯腰板也直了', items: [[STONE, 20]] },
  { no: 7, title: '百晓·再斗天狼', errand: 'rareBoss', end: '百晓写进了书', items: [[SKILL_BOOK, 1]] },
];
