import { nested } from './derived';
import { i32, names, str } from './fieldTypes';
import { byKey } from './readLater';
import { record } from './record';

/** A level of a skill; 0 is a skill that is not active yet. */
export class SkillLvVo extends record({
  /** The first six characters of the skill's id. */
  id: names('skill', str),
  lv: i32,
  /** What the next level asks for and costs. */
  lvUpCondition: str,
  lvUpPars: str,
  lvUpCost: str,
  lvUpCostPars: str,
  /** What casting it costs. */
  costMagicList: str,
  costMagicListPar: str,
  mainMagicId: str,
  mainMagicPar: str,
  battle: i32,
  score: i32,
  /** Fill the description of the skill. */
  dscParams: str,
  /** What the server does besides the damage. */
  mod: str,
  /** Damage in percent of the attack. */
  hurtRatio: i32,
  hurtcount: i32,
}) {}

/** What a skill does besides its damage, with the parameters of each: the column `mod` of its level. */
export const effectsOf = (mod: string): ReadonlyMap<string, readonly string[]> =>
  new Map(mod ? nested(mod).map(([kind, ...parts]) => [kind, parts]) : []);

/** What a character of a job and level starts with. */
export class UserSkillInitialVo extends record({
  job: i32,
  lv: i32,
  /** Its attack skill: six characters and the level. */
  skillid: str,
}) {}

export const skillLevels = byKey('skill_skills_2', SkillLvVo, 'id_lv');
export const initialSkills = byKey('player_playerInitial_2', UserSkillInitialVo, 'job_lv');
