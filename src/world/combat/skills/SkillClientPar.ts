import { type ActionPars, SkillDisplayActionVO } from './SkillDisplayActionVO';

/** Between the fields of the column, between the entries of a timeline, and between the fields of an entry. */
export const SPLIT_FIX = '|';
export const SPLIT_FIX_3 = '#';
export const SPLIT_FIX_2 = '^';

/** An empty place stands where the column has an empty entry. */
export type Timeline = readonly (SkillDisplayActionVO | undefined)[];

/** Groups of parameters, as a level's `mainMagicPar`. */
export type ParLists = readonly (readonly string[])[];

/** How a skill is aimed and shown: the column `clientPar`. The numbers are those of its fields. */
export interface SkillClientPar {
  /** 5: `TARGET_ROLE_0` and those beside it. */
  readonly targetChooseRole: number;
  /** 7: milliseconds until the bullets fly; 0 for the end of the display. */
  readonly bulletTime: number;
  /** 8 and 9: bullets that are only seen, as JSON, and their delay. */
  readonly disBulletPar: ParLists | undefined;
  readonly disBulletTime: number;
  /** 10: `SP_ROLE_0` or `SP_ROLE_1`. */
  readonly spRole: string;
  /** 11 and 12: the timelines of the attack and of the chant. */
  readonly actionCommand: Timeline | undefined;
  readonly chantCommand: Timeline | undefined;
  /** 13: a part of the model's name of the trap that it aims at. */
  readonly targetChoosePar: string;
  /** 15: a bullet casts it. */
  readonly bulletdoSkill: boolean;
}

const SP_ROLE_FIELD = 10;

/** Throws for a text that lacks fields, or whose JSON is broken. */
export function decodeClientPar(column: string, skillId: number | string): SkillClientPar {
  const fields = column.replaceAll("'", '"').split(SPLIT_FIX);
  if (fields.length <= SP_ROLE_FIELD) throw new Error(`释放点规则没有,技能id:${skillId}`);
  const timeline = (text = '') =>
    text
      ? text.split(SPLIT_FIX_3).map((entry) => (entry ? decodeAction(entry, skillId) : undefined))
      : undefined;
  return {
    targetChooseRole: Number(fields[5]),
    bulletTime: Number(fields[7]),
    disBulletPar: fields[8] ? decodeParLists(fields[8]) : undefined,
    disBulletTime: Number(fields[9]),
    spRole: fields[SP_ROLE_FIELD],
    actionCommand: timeline(fields[11]),
    chantCommand: timeline(fields[12]),
    targetChoosePar: fields[13] ?? '',
    bulletdoSkill: Number(fields[15]) === 1,
  };
}

function decodeAction(text: string, skillId: number | string): SkillDisplayActionVO {
  const [type, enterType, enterPar = '', code, doCode, pars] = text.split(SPLIT_FIX_2);
  if (enterType === undefined) throw new Error(`进入参数类型没有,skillID:${skillId}`);
  const entry = new SkillDisplayActionVO();
  entry.type = Number(type);
  entry.enterType = enterType;
  entry.enterPar = enterPar;
  entry.enterParArr = enterPar.split(',');
  entry.code = Number(code) || 0;
  entry.doCode = Number(doCode) || 0;
  if (pars) entry.pars = listOf(JSON.parse(pars));
  return entry;
}

function decodeParLists(json: string): ParLists {
  return listOf(JSON.parse(json)).map((group) => listOf(group).map(String));
}

function listOf(value: unknown): ActionPars {
  return Array.isArray(value) ? value : [value];
}
