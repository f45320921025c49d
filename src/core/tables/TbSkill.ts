import { flag, i32, names, str } from './fieldTypes';
import { record } from './record';

/** A skill of a player, pet or monster. */
export class TbSkill extends record(
  {
    name: str,
    id: i32,
    type: i32,
    maxLv: i32,
    /** What using it asks for, with parameters. */
    conditionMagicList: str,
    conditionMagicPars: str,
    distance: i32,
    /** Above 0 it begins with a chant. */
    chantTime: i32,
    /** Hits before a pet's skill ends. */
    attackCount: i32,
    /** The skill that follows it. */
    nextAttackId: i32,
    /** In milliseconds. */
    cdTime: i32,
    dispatchPublicCD: i32,
    waitPublicCD: flag,
    mainMagicId: str,
    mainMagicPar: str,
    /** Kind of the hit area; "T10" hits the caster alone. */
    rangeType: str,
    rangePars: str,
    skillContinueCD: i32,
    addNuQi: i32,
    jumpInvalid: flag,
    map: str,
    SkillWeaponType: i32,
    talentCount: i32,
    /** How it is shown. */
    clientPar: str,
    /** The job that learns it. */
    pro: i32,
    isBreakAtuoAttack: flag,
    /** It may aim beyond blocked tiles. */
    crossBlock: flag,
    showArea: str,
    guideSkillId: names('skill', str),
    /** Nothing breaks its chant. */
    chantBreakDisable: flag,
    isEnterAutoAttack: flag,
    /** Place in the job's list; empty: not listed. */
    pos: str,
    /** Link to where it is obtained. */
    desc: str,
    /** Rich text. */
    desc1: str,
    /** Not empty: its name shows when it hits. */
    isplayname: str,
    maxSkill: i32,
    group: i32,
    skillIncCD: str,
    awakenSkill: str,
    icon: str,
  },
  {
    rangeParsArr: (row) => row.rangePars.split(';'),
  },
) {}
