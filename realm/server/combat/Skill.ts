import { nested } from '../../../src/core/tables/derived';
import { effectsOf, skillLevels, type SkillLvVo } from '../../../src/core/tables/SkillLvVo';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import type { TbSkill } from '../../../src/core/tables/TbSkill';
import { decodeClientPar } from '../../../src/world/combat/skills/SkillClientPar';
import { SkillDataConst } from '../../../src/world/entity/SkillDataConst';
import { rowsOf } from '../tables';

const skills = new Map<SkillLvVo, Skill>();

/** A skill at one level, as the realm needs it. */
export class Skill {
  readonly id: string;
  readonly rangePars: string[][];
  /** Its area lies at the aim, not at the caster. */
  readonly isAtAim: boolean;
  readonly mostTargets: number;
  readonly mana: number;
  /**
   * What it does besides the damage, with the parameters of each. Known here: heal and crush (percent of the health
   * that it gives, or takes at least), repel and hitFly (map pixels), pull (to so many map pixels from the caster),
   * dash, quickened (`coolDownOf`), and rage (a monster does it once it has no more than so many percent of its life). The
   * rest is for the hook `cast`.
   */
  readonly effects: ReadonlyMap<string, readonly string[]>;

  private constructor(
    readonly row: TbSkill,
    readonly level: SkillLvVo,
  ) {
    this.id = level.id;
    this.rangePars = nested(row.rangePars);
    this.isAtAim =
      !!row.clientPar && Number(decodeClientPar(row.clientPar, row.id).spRole) === SkillDataConst.SP_ROLE_0;
    this.mostTargets = Number(this.rangePars[4]?.[0] ?? Infinity);
    const cost = level.costMagicList.split(';').indexOf(SkillDataConst.CONDUM_MP);
    this.mana = cost < 0 ? 0 : Number(nested(level.costMagicListPar)[cost][0]);
    this.effects = effectsOf(level.mod);
  }

  /** Nothing where the tables lack it. */
  static of(id: string, lv = 1): Skill | undefined {
    const row = rowsOf(sharedTables.tbSkillData)[id];
    const level = rowsOf(skillLevels)[`${id}_${lv}`];
    if (!row || !level) return undefined;
    if (!skills.has(level)) skills.set(level, new Skill(row, level));
    return skills.get(level);
  }

  /** Map pixels over the ground. */
  get reach(): number {
    return this.row.distance;
  }

  get isOnSelf(): boolean {
    return this.row.rangeType === SkillDataConst.RANGE_T10;
  }
}
