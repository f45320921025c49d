import { Global } from '../../../core/Global';
import { CDManager } from '../../../core/helpers/CDManager';
import { effectsOf, type SkillLvVo } from '../../../core/tables/SkillLvVo';
import type { TbSkill } from '../../../core/tables/TbSkill';
import { SkillDataConst } from '../../entity/SkillDataConst';
import type { ParLists } from './SkillClientPar';
import {
  SkillConfigManager,
  type SkillConfigPropertyProxy,
  type SkillLVConfigPropertyProxy,
} from './SkillConfigManager';
import { ActionKind } from './SkillDisplayActionVO';

/** The characters of an id that name the skill; what follows is its level. */
export const PREFIX_LENGTH = 6;

// What a record reads straight from its row, from the lists of that row, and from those of its level.
const columns = [
  'name',
  'type',
  'distance',
  'chantTime',
  'attackCount',
  'nextAttackId',
  'rangeType',
  'jumpInvalid',
  'pro',
  'crossBlock',
  'desc1',
  'pos',
  'icon',
] as const;
const rowLists = ['conditionMagicList', 'conditionMagicPars', 'rangePars', 'clientPar'] as const;
const levelLists = ['mainMagicPar', 'costMagicList', 'costMagicListPar'] as const;

class SkillSources {
  row!: TbSkill;
  config: SkillConfigPropertyProxy | undefined;
  levelRow: SkillLvVo | undefined;
  levelConfig: SkillLVConfigPropertyProxy | undefined;
}

function readThrough<T>(source: (skill: SkillSources) => T | undefined, names: readonly (keyof T)[]) {
  for (const name of names) {
    Object.defineProperty(SkillSources.prototype, name, {
      get(this: SkillSources) {
        return source(this)?.[name];
      },
    });
  }
}
readThrough(({ row }) => row, columns);
readThrough(({ config }) => config, rowLists);
readThrough(({ levelConfig }) => levelConfig, levelLists);

const SkillColumns = SkillSources as new () => SkillSources &
  Readonly<Pick<TbSkill, (typeof columns)[number]>> &
  Pick<SkillConfigPropertyProxy, (typeof rowLists)[number]> &
  Pick<SkillLVConfigPropertyProxy, (typeof levelLists)[number]>;

/** A skill at a level, as combat sees it. It copies nothing from the tables; a level without a row has no lists. */
export class SkillVO extends SkillColumns {
  /** Keys of the bullets that wait to cast it. */
  doSkillBullet: string[] = [];

  private _id = '';
  private _idPrefix = 0;
  private _lv = 0;

  /** Also the key of its cool-down. Throws for a skill that the table lacks. */
  get id(): string {
    return this._id;
  }
  set id(id: string) {
    this._id = id;
    const prefix = Number(id.slice(0, PREFIX_LENGTH));
    this.config = SkillConfigManager.getPropertyProxy(prefix);
    this.idPrefix = prefix;
    if (id.length > PREFIX_LENGTH) this.lv = Number(id.slice(PREFIX_LENGTH));
  }

  get idPrefix(): number {
    return this._idPrefix;
  }
  set idPrefix(prefix: number) {
    const row = SkillConfigManager.getSkillConfig(prefix);
    if (!row) throw new Error(`未知技能ID:${this._id} idPrefix:${prefix}`);
    this._idPrefix = prefix;
    this.row = row;
  }

  get lv(): number {
    return this._lv;
  }
  set lv(lv: number) {
    this._lv = lv;
    this.levelRow = SkillConfigManager.getSkillLvConfig(this._idPrefix, lv);
    this.levelConfig = SkillConfigManager.getSkillLVConfigPropertyProxy(this._idPrefix, lv);
  }

  // Its cool-down, in milliseconds

  get cdTimes(): readonly string[] | undefined {
    return this.config?.cdTime;
  }

  get cdTime(): number {
    return Number(this.cdTimes?.[0] ?? 0);
  }

  /** Whatever is written starts the whole cool-down. */
  set leftCdTime(_time: number) {
    CDManager.setCD(this._id, Global.serverTime + this.cdTime);
  }

  // How it is aimed and shown

  get targetChooseRole(): number {
    return this.clientPar?.targetChooseRole ?? 0;
  }
  get targetChoosePar() {
    return this.clientPar?.targetChoosePar;
  }
  get spRole(): number {
    return Number(this.clientPar?.spRole ?? 0);
  }
  get bulletTime(): number {
    return this.clientPar?.bulletTime ?? 0;
  }
  get disBulletPar() {
    return this.clientPar?.disBulletPar;
  }
  get disBulletTime(): number {
    return this.clientPar?.disBulletTime ?? 0;
  }
  get bulletdoSkill(): boolean {
    return this.clientPar?.bulletdoSkill ?? false;
  }
  get actionCommand() {
    return this.clientPar?.actionCommand;
  }
  get chantCommand() {
    return this.clientPar?.chantCommand;
  }

  get hasChant(): boolean {
    return this.chantTime > 0 || !!this.chantCommand?.length;
  }

  /** Its attack moves somebody. */
  hasPositionCom(): boolean {
    return !!this.actionCommand?.some((entry) => entry?.type === ActionKind.POSITION);
  }

  // What it does at its level

  get mainMagicId(): string {
    return this.levelRow?.mainMagicId ?? '';
  }
  /** Whoever casts it gains by it. */
  get strengthensCaster(): boolean {
    return effectsOf(this.levelRow?.mod ?? '').has('selfBuff');
  }
  get descParams(): string {
    return this.levelRow?.dscParams ?? '';
  }

  /** The parameters of the bullets that it shoots; nothing when it shoots none. */
  get bulletPars(): ParLists | undefined {
    if (this.mainMagicId === SkillDataConst.MAIN_MAGIC_BULLET) return this.mainMagicPar;
    if (this.mainMagicId === SkillDataConst.MAIN_BULLETANDTRAPATTACK) return this.mainMagicPar?.slice(1, 3);
    return undefined;
  }
}
