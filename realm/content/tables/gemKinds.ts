import { PropertyType as P } from '../../../src/core/attributes/PropertyType';
import type { Rates } from './ladders';

export const GEM_LEVELS = 8;

/**
 * The lines of gems. The number is for good: the gems' ids have it, and so has the hole that takes them. `opens` is the player's level
 * that opens that hole.
 */
export const gemLines: readonly { line: number; type: string; name: string; rates: Rates; opens: number }[] =
  [
    { line: 1, type: '攻击宝石', name: '赤焰石', rates: { [P.MIN_ATK]: 6, [P.MAX_ATK]: 10 }, opens: 45 },
    { line: 2, type: '生命宝石', name: '翠灵石', rates: { [P.HP]: 160 }, opens: 45 },
    { line: 3, type: '防御宝石', name: '沧海石', rates: { [P.MIN_DEF]: 8, [P.MAX_DEF]: 12 }, opens: 65 },
    { line: 4, type: '破军圣石', name: '破军石', rates: { [P.CRIT_DAM]: 16 }, opens: 90 },
  ];

/** Levels count from 1. */
export const gemId = (line: number, level: number) => `I15121${line}${level}`;

/** The equipment that bears gems: its number, which is for good, its name, and the shape of its picture. */
export const gemBearers = [
  [1, '武器', 'broadsword'],
  [2, '头盔', 'samurai-helmet'],
  [3, '衣甲', 'lamellar'],
  [4, '项链', 'gem-pendant'],
  [5, '护腕', 'bracers'],
  [6, '戒指', 'diamond-ring'],
  [7, '腰带', 'belt-armor'],
  [8, '战靴', 'boots'],
] as const;
