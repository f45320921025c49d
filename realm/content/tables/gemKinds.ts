import { PropertyType as P } from '../../../src/core/attributes/PropertyType';
import type { Rates } from './ladders';

export const GEM_LEVELS = 8;

/** The lines of gems, in the order of the holes that take them, with the player's level that opens that hole. */
export const gemLines: readonly { type: string; name: string; rates: Rates; opens: number }[] = [
  { type: '攻击宝石', name: '赤焰石', rates: { [P.MIN_ATK]: 6, [P.MAX_ATK]: 10 }, opens: 45 },
  { type: '生命宝石', name: '翠灵石', rates: { [P.HP]: 160 }, opens: 45 },
  { type: '防御宝石', name: '沧海石', rates: { [P.MIN_DEF]: 8, [P.MAX_DEF]: 12 }, opens: 65 },
  { type: '破军圣石', name: '破军石', rates: { [P.CRIT_DAM]: 16 }, opens: 90 },
];

/** Both count from 1. */
export const gemId = (line: number, level: number) => `I15121${line}${level}`;

/** The equipment that bears gems: its name, and the shape of its picture. */
export const gemBearers = [
  ['武器', 'broadsword'],
  ['头盔', 'samurai-helmet'],
  ['衣甲', 'lamellar'],
  ['项链', 'gem-pendant'],
  ['护腕', 'bracers'],
  ['戒指', 'diamond-ring'],
  ['腰带', 'belt-armor'],
  ['战靴', 'boots'],
] as const;
