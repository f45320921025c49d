/*
 * Parses the text columns of the skill tables into lists and keeps them in static maps. `init`
 * fills the maps from the loaded tables, and must run before the getters that read them find
 * anything. Skills are keyed by their number, levels by number and level together.
 */
import { Global } from '../../../core/Global';
import { nested } from '../../../core/tables/derived';
import type { SkillLvVo } from '../../../core/tables/SkillLvVo';
import type { TbSkill } from '../../../core/tables/TbSkill';
import { Trace } from '../../../core/Trace';
import { decodeClientPar, type ParLists, type SkillClientPar } from './SkillClientPar';

type List = readonly string[];

/** The columns of a skill's row that hold lists. An empty column gives no list. */
export interface SkillConfigPropertyProxy {
  readonly conditionMagicList: List | undefined;
  readonly conditionMagicPars: ParLists | undefined;
  readonly cdTime: List;
  readonly rangePars: ParLists | undefined;
  readonly clientPar: SkillClientPar | undefined;
}

/** The same of a level's row. */
export interface SkillLVConfigPropertyProxy {
  readonly mainMagicPar: ParLists | undefined;
  readonly costMagicList: List | undefined;
  readonly costMagicListPar: ParLists | undefined;
}

/**
 * An empty column gives undefined, not an empty list; `a;b` gives two entries.
 */
const list = (column: string) => (column ? column.split(';') : undefined);
const lists = (column: string) => (column ? nested(column) : undefined);

/** The skill tables with their lists and timelines, each parsed once. */
export class SkillConfigManager {
  protected static readonly _skills = new Map<number, SkillConfigPropertyProxy>();
  private static readonly _levels = new Map<string, SkillLVConfigPropertyProxy>();
  private static readonly _levelRows = new Map<string, SkillLvVo>();

  /** A row that can't be read is logged and left out. */
  static init() {
    const { tabBase, skill } = Global.model;
    for (const row of Object.values(tabBase.tbSkillData)) {
      try {
        // Decoding throws before the map is written, so a broken row leaves no half-filled entry,
        // and the loop goes on with the next.
        this.decodeSkillConfig(row);
      } catch (error) {
        Trace.error(`技能配置有误:${row.id}`, error);
      }
    }
    for (const row of Object.values(skill.skillLvs)) this.decodeSkillLvConfig(row);
  }

  static decodeSkillConfig(row: TbSkill) {
    this._skills.set(row.id, {
      conditionMagicList: list(row.conditionMagicList),
      conditionMagicPars: lists(row.conditionMagicPars),
      cdTime: [String(row.cdTime)],
      rangePars: lists(row.rangePars),
      clientPar: row.clientPar ? decodeClientPar(row.clientPar, row.id) : undefined,
    });
  }

  static decodeSkillLvConfig(row: SkillLvVo) {
    // Skill 100101 at level 3 is kept under `100101_3`. Both level getters build the same key, so
    // the three must change together.
    const key = `${row.id}_${row.lv}`;
    this._levelRows.set(key, row);
    this._levels.set(key, {
      mainMagicPar: lists(row.mainMagicPar),
      costMagicList: list(row.costMagicList),
      costMagicListPar: lists(row.costMagicListPar),
    });
  }

  /**
   * Reads the table itself and not the parsed maps. A skill whose row failed to decode is
   * therefore still found here, while `getPropertyProxy` has nothing for it.
   */
  static getSkillConfig(prefix: number): TbSkill | undefined {
    return Global.model.tabBase.tbSkillData[prefix];
  }

  static getSkillLvConfig(prefix: number | string, lv: number): SkillLvVo | undefined {
    return this._levelRows.get(`${prefix}_${lv}`);
  }

  static getPropertyProxy(prefix: number): SkillConfigPropertyProxy | undefined {
    return this._skills.get(prefix);
  }

  static getSkillLVConfigPropertyProxy(prefix: number | string, lv: number) {
    return this._levels.get(`${prefix}_${lv}`);
  }
}
