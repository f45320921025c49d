import type { HorseInfo } from '#proto/horse';
import { Dictionary } from '../../core/Dictionary';
import { Global } from '../../core/Global';
import { Single, single } from '../../core/single';
import { HorseSuitVo } from './HorseSuitVo';
import { HorseVo } from './HorseVo';
import type { TbHorseSkin } from './tables';
import type { TbHorseSuit } from './TbHorseSuit';

/** Which nodes of a page are meant. Both parts hold the last activated node. */
export const SuitPart = { ALL: 0, ACTIVATED: 1, REST: 2 } as const;

type Entry = Pick<HorseVo, 'isCanJiHuo' | 'isActivity' | 'isCanUp'>;

function tierOf({ isCanJiHuo, isActivity, isCanUp }: Entry): number {
  if (isCanJiHuo) return 0;
  if (!isActivity) return 3;
  return isCanUp ? 1 : 2;
}

const inDisplayOrder = <E extends Entry>(list: readonly E[]) =>
  [...list].sort((a, b) => tierOf(a) - tierOf(b));

/** Mounts, skins and the suit. Nothing is asked at login: it is known once a page has asked. */
export class HorseModel extends Single {
  static get ins(): HorseModel {
    return single(HorseModel);
  }

  /** The worn type and the worn skin: one of them is `NONE_WORN`. */
  curId: number | undefined;
  curSkinId: number | undefined;
  /** The last activated node; 0 before the first. */
  curSuitId = 0;
  /** The levels of all mounts together. */
  totalLv = 0;
  private _horseList: Dictionary<number, HorseVo> | undefined;
  private _skinList: Dictionary<number, TbHorseSkin> | undefined;
  private _suitList: Dictionary<number, HorseSuitVo> | undefined;

  /** By type. */
  get horseList(): Dictionary<number, HorseVo> {
    if (this._horseList) return this._horseList;
    const { tbHorseBaseData, tbHorseSkillData } = Global.model.tabBase;
    const list = (this._horseList = new Dictionary<number, HorseVo>());
    for (const row of Object.values(tbHorseBaseData)) {
      const known = list.get(row.horseId);
      if (known) known.setData(row);
      else list.set(row.horseId, new HorseVo(row));
    }
    for (const row of Object.values(tbHorseSkillData)) list.get(row.type)?.setSkill(row);
    return list;
  }

  get horseSkinList(): Dictionary<number, TbHorseSkin> {
    if (this._skinList) return this._skinList;
    const list = (this._skinList = new Dictionary<number, TbHorseSkin>());
    for (const row of Object.values(Global.model.tabBase.tbHorseSkinData)) list.set(row.id, row);
    return list;
  }

  /** By page. */
  get horseSuitList(): Dictionary<number, HorseSuitVo> {
    if (this._suitList) return this._suitList;
    const list = (this._suitList = new Dictionary<number, HorseSuitVo>());
    for (const row of Object.values(Global.model.tabBase.tbHorseSuitData)) {
      const page = list.get(row.page) ?? new HorseSuitVo(row.page);
      list.set(row.page, page);
      page.setData(row);
    }
    return list;
  }

  /** Those that can be activated, those that can be raised, the other active ones, the rest. */
  get sortHorseList(): HorseVo[] {
    return inDisplayOrder(this.horseList.values);
  }

  get sortHorseSkinList(): TbHorseSkin[] {
    return inDisplayOrder(this.horseSkinList.values);
  }

  get suitMaxId(): number {
    return Math.max(1, ...Object.keys(Global.model.tabBase.tbHorseSuitData).map(Number));
  }

  /** The node in force. */
  get curSuit(): TbHorseSuit | undefined {
    return Global.model.tabBase.tbHorseSuitData[Math.min(this.curSuitId, this.suitMaxId)];
  }

  /** What the next activation brings in its place. */
  get nextSuit(): TbHorseSuit | undefined {
    return Global.model.tabBase.tbHorseSuitData[this.curSuitId + 1];
  }

  /** The special effects in force, or what the first node will bring. */
  get suitEffects(): string {
    const { curSuit, nextSuit } = this;
    return (curSuit?.dec ?? ['点亮首个星位后生效：', ...(nextSuit?.dec ?? [])]).join('<br>');
  }

  getPointsBySuit(page: number, part: number = SuitPart.ALL) {
    const { curSuitId } = this;
    const belongs = ({ id }: TbHorseSuit) =>
      part === SuitPart.ACTIVATED ? id <= curSuitId : part !== SuitPart.REST || id >= curSuitId;
    return (this.horseSuitList.get(page)?.suitDic.values ?? []).filter(belongs).map((row) => row.position);
  }

  /** The mount that a level row belongs to. */
  horseOfRow(rowId: number): HorseVo | undefined {
    return this.horseList.values.find((horse) => horse.getDataById(rowId));
  }

  setHorseInfo(list: readonly HorseInfo[]) {
    for (const info of list) this.setHorseInfoData(info);
  }

  setHorseInfoData({ horseId: rowId, progress, attributeInfos }: HorseInfo) {
    const horse = this.horseOfRow(rowId);
    if (!horse) return;
    horse.curId = rowId;
    horse.isActivity = true;
    horse.curProgress = progress;
    horse.attributeInfos = attributeInfos;
  }
}
