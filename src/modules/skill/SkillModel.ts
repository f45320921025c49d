import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { CDManager } from '../../core/helpers/CDManager';
import { effectsOf } from '../../core/tables/SkillLvVo';
import { SkillManager } from '../../world/combat/skills/SkillManager';
import { PREFIX_LENGTH, type SkillVO } from '../../world/combat/skills/SkillVO';
import { SkillUtils } from '../../world/combat/targets/SkillUtils';
import { ComponentConst } from '../../world/entity/ComponentConst';
import type { GameEntity } from '../../world/entity/GameEntity';
import { SkillBooks } from './SkillBooks';
import { SkillData } from './SkillData';
import type { TbRoleSkill, TbRoleSkillDescribe } from './tables';
import { manaFor, SKILL_TYPE_FORWARDLY, SKILL_VIEW_TYPE_ACTIVATION } from './terms';

type ByKey<T> = Record<string, T | undefined>;

const JOBS: readonly number[] = [
  GameEnum.JOB_TYPE_ZHANSHI,
  GameEnum.JOB_TYPE_FASHI,
  GameEnum.JOB_TYPE_DAOSHI,
];
/** Slot and stage of a skill in the window's list; 0 for a skill outside it. */
const placeOf = (pos = '') => pos.split('_').map((part) => Number(part) || 0);

/** The player's skills outside the cast: what automatic play casts next, what he can learn, and his books. */
export class SkillModel extends SkillBooks {
  /** The window's page, and the skill that is selected there. */
  curViewType: number = SKILL_VIEW_TYPE_ACTIVATION;
  curSelVo: SkillData | undefined;

  private _rotation = -1;
  private readonly _records = new Map<string, SkillData>();
  private _ofJobs: Map<number, SkillData[]> | undefined;
  private _branchRows: ByKey<TbRoleSkill> | undefined;
  private _branchTexts: ByKey<TbRoleSkillDescribe> | undefined;

  // ---------------------------------------------------------------- tables

  /** By skill, "_", and branch and level with nothing between them. */
  get roleSkillBaseObj(): ByKey<TbRoleSkill> {
    return (this._branchRows ??= Object.fromEntries(
      Global.model.tabBase.tbRoleSkillList.map((row) => [`${row.skillID}_${row.type}${row.level}`, row]),
    ));
  }

  get roleSkillDescribeObj(): ByKey<TbRoleSkillDescribe> {
    return (this._branchTexts ??= Object.fromEntries(
      Global.model.tabBase.tbRoleSkillDescribeList.map((row) => [`${row.skillID}_${row.type}`, row]),
    ));
  }

  getSkillSet(key: string): string | undefined {
    return Global.model.tabBase.tbRoleSkillSetData[key]?.value;
  }

  get curJob(): number {
    return Global.model.user.data.vocation;
  }

  /** A job's plain attack: its full id at a level, or without one its prefix. */
  getAttackSkillid(job: number, lv = 0): string | undefined {
    const id: string | undefined = this.userInitialSkills[`${job}_${Math.max(lv, 1)}`]?.skillid;
    return lv > 0 ? id : id?.slice(0, PREFIX_LENGTH);
  }

  // ---------------------------------------------------------------- automatic play

  /** The learned skills take turns. One that is not ready keeps its turn, and a later one stands in. */
  getAutoPlayNextSkillId(): string | undefined {
    const player = Global.model.entityMgr.getMainChar();
    if (!player) return undefined;
    const skills = this.rotated();
    const turn = this._rotation + 1 < skills.length ? this._rotation + 1 : 0;
    for (let i = 0; i < skills.length; i++) {
      const skill = skills[(turn + i) % skills.length];
      if (!SkillUtils.checkCanUseSkill(player, skill) || this.isWasted(skill, player)) continue;
      if (!i) this._rotation = turn;
      return skill.id;
    }
    return player.getComponent(ComponentConst.INFO, true).getDefaultSkillId();
  }

  /** The first that is ready; empty for none. */
  getAutoSkillByList(ids: readonly string[]): string {
    return ids.find((id) => id && id !== '0' && CDManager.isReady(id)) ?? '';
  }

  /** What a cast of the player's takes, of the mana that the skill's row asks for. */
  manaFor(id: string, mana: number): number {
    return manaFor(mana, this.getSkillDataByID(id).growth);
  }

  /** A heal for who has lost less than it gives. */
  private isWasted({ id, levelRow }: SkillVO, { dataInfo }: GameEntity): boolean {
    const percent = Number(effectsOf(levelRow?.mod ?? '').get('heal')?.[0] ?? 0);
    if (!percent || !dataInfo) return false;
    const { curHp, maxHp } = dataInfo;
    return maxHp - curHp < (maxHp * percent * this.getSkillDataByID(id).growth.power) / 100;
  }

  /** Not the plain attack, which is cast when nothing else is ready. */
  private rotated(): SkillVO[] {
    const { sparedSkills } = Global.model.settings;
    const attack = this.getAttackSkillid(this.curJob);
    return SkillManager.allLearnSkill.filter(({ id }) => id !== attack && !sparedSkills.includes(id));
  }

  // ---------------------------------------------------------------- learning

  /** Also for an id with a level. */
  getSkillDataByID(id: string | number): SkillData {
    const prefix = String(id).slice(0, PREFIX_LENGTH);
    let record = this._records.get(prefix);
    if (!record) {
      this._records.set(prefix, (record = new SkillData(prefix)));
      record.isActivation = (SkillManager.getSkillVo(prefix)?.lv ?? 0) > 0;
    }
    return record;
  }

  /** A skill is learned at its first level. */
  set activateState(id: string) {
    const record = this.getSkillDataByID(id);
    record.isActivation = true;
    record.lv ||= 1;
  }

  /** One skill for each slot: the learned one, else the job's first. Active ones come first, empty slots last. */
  getSkillDataByJob(job: number): (SkillData | undefined)[] {
    const slots: (SkillData | undefined)[] = [];
    for (const { id, pos, lv } of SkillManager.allLearnSkill) {
      const [slot] = placeOf(pos);
      if (slot) slots[slot - 1] = Object.assign(this.getSkillDataByID(id), { lv });
    }
    for (const record of this.skillsOf(job)) {
      const [slot] = placeOf(record.baseData?.pos);
      if (slot) slots[slot - 1] ??= record;
    }
    const rank = (record: SkillData | undefined) => (record?.isActivation ? 0 : 1);
    return [...slots].sort((a, b) => rank(a) - rank(b));
  }

  get mySkillList(): (SkillData | undefined)[] {
    return this.getSkillDataByJob(this.curJob);
  }

  /** The most that anybody can have in his quick bar, with the plain attack. */
  get mostSkills(): number {
    const slots = Object.values(Global.model.tabBase.tbSkillData).map(({ pos }) => placeOf(pos)[0]);
    return 1 + Math.max(...slots);
  }

  getAllSkillByProAndPos(pro: number, [slot, stage]: readonly string[]): SkillData[] {
    return this.skillsOf(pro).filter(({ baseData }) => {
      const place = baseData?.pos.split('_');
      return place?.[0] === slot && place[1] === stage;
    });
  }

  /** What the window selects: the first skill with which its page can do something, else the one it had. */
  get firstCanUpIndex(): number {
    const list = this.mySkillList;
    const first = list.findIndex((record) => record?.isCanUp);
    return first >= 0
      ? first
      : Math.max(
          0,
          list.findIndex((record) => record && record.ID === this.curSelVo?.ID),
        );
  }

  private skillsOf(job: number): SkillData[] {
    if (!this._ofJobs) {
      const listed = Object.values(Global.model.tabBase.tbSkillData)
        .filter(({ type, pos }) => type === SKILL_TYPE_FORWARDLY && pos)
        .sort((a, b) => a.id - b.id);
      const recordsOf = (one: number) =>
        listed.filter(({ pro }) => pro === one).map(({ id }) => this.getSkillDataByID(id));
      this._ofJobs = new Map(JOBS.map((one) => [one, recordsOf(one)]));
    }
    return this._ofJobs.get(job) ?? [];
  }
}
