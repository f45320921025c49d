import { numeric, u16, u32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A level, counted through all rebirths, and what a character has at it without any gear. */
export class LevelVo extends record({
  id: u16,
  /** To reach the next level. */
  needExp: numeric,
  hp: u32,
  mp: u32,
  minAttack: u32,
  maxAttack: u32,
  minDefense: u32,
  maxDefense: u32,
}) {}

export const levelTable = byKey('player_level_1', LevelVo);
