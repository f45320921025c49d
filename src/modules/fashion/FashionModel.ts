import type { FashionData } from '#proto/fashion';
import { AttributeModel } from '../../core/attributes/AttributeModel';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { PieceFacts } from '../../core/items';
import { MessageManager } from '../../core/MessageManager';
import { single } from '../../core/single';
import { Trace } from '../../core/Trace';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { FashionTypes, GUISE_DOT, GuiseType, hasStepAbove } from './FashionTypes';
import { GuiseVo } from './GuiseVo';
import type { TbFanshionType, TbFashionStrength } from './tables';

const { MAIN_TYPE, STATUS } = FashionTypes;
const STARS = 10;
const HIGHEST_REBIRTH = 9;

export type Owned = Pick<FashionData, 'id' | 'lv' | 'activeTime' | 'continueTime'>;

const rowOf = (id: string): TbFanshionType | undefined => Global.model.tabBase.tbFanshionTypeData[id];

const slotOf = ({ mainType }: Pick<TbFanshionType, 'mainType'>) =>
  mainType === MAIN_TYPE.WEAPON ? EquipPosEnum.WUQI : EquipPosEnum.YIFU;

/** The player's appearances: what he owns, wears and has looked at. */
export class FashionModel {
  static get instance(): FashionModel {
    return single(FashionModel);
  }

  fashionInfo = new Map<string, Owned>();
  /** By the appearance; `key` is its kind. */
  wearInfo = new Map<string, { key: number; value: string }>();
  /** Appearances and pieces whose look he has opened. */
  readonly hasClickIdList = new Set<string>();
  /** What the window previews: they add up while it is open. */
  lastBody = '';
  lastArm = '';
  lastTitle = '';
  private _vosByType: Record<number, TbFanshionType[] | undefined> | undefined;
  private _strengthenVo:
    | Record<string, Record<number, TbFashionStrength | undefined> | undefined>
    | undefined;

  get vosByType() {
    if (this._vosByType) return this._vosByType;
    this._vosByType = {};
    for (const row of Object.values(Global.model.tabBase.tbFanshionTypeData)) {
      (this._vosByType[row.mainType] ??= []).push(row);
    }
    return this._vosByType;
  }

  /** By the appearance and its level. */
  get strengthenVo() {
    if (this._strengthenVo) return this._strengthenVo;
    this._strengthenVo = {};
    for (const row of Object.values(Global.model.tabBase.tbFashionStrengthData)) {
      (this._strengthenVo[row.itemId] ??= {})[row.level] = row;
    }
    return this._strengthenVo;
  }

  getLvById(id: string): number {
    return this.fashionInfo.get(id)?.lv ?? 0;
  }

  isActive(id: string): boolean {
    return this.fashionInfo.has(id);
  }

  /** The cost of the activation or of the next star; an empty id for none. */
  getConsumeInfo(row: TbFanshionType): { id: string; num: number } {
    const lv = this.getLvById(row.id);
    const next = hasStepAbove(row, lv) ? this.strengthenVo[row.id]?.[lv + 1] : undefined;
    return next?.consumeId ? { id: next.consumeId, num: next.consumeNum } : { id: '', num: 0 };
  }

  canPromote(row: TbFanshionType): boolean {
    const { id, num } = this.getConsumeInfo(row);
    return !!id && Global.model.props.getEquipCount(id) >= num;
  }

  getStatusById(id: string): number {
    if (this.isActive(id)) return this.wearInfo.has(id) ? STATUS.WEAR : STATUS.NOT_WEAR;
    const row = rowOf(id);
    return row && this.getConsumeInfo(row).id && !this.canPromote(row) ? STATUS.NOT_HAVE : STATUS.NOT_ACTIVE;
  }

  /** Ten stars as tier and light: "2_1" is a lit one of the second ten levels. */
  getStarData(id: string): string[] {
    const step = this.getLvById(id) - 1;
    const tier = Math.floor(step / STARS) + 1;
    return Array.from({ length: STARS }, (_, i) => `${tier}_${Number(i <= step % STARS)}`);
  }

  /** Of its level; of the first while it is not owned. */
  getPower({ id }: TbFanshionType): number {
    const lv = Math.max(1, this.getLvById(id));
    const row = this.strengthenVo[id]?.[lv];
    if (!row) {
      Trace.error('FashionModel getPower error 找不到该{0}和该等级{1} ', id, lv);
      return 0;
    }
    const lists = [row.basePropertysObj, row.specialMagicPropertys, row.highMagicPropertys];
    return lists.reduce((sum, list) => sum + AttributeModel.instance.getPowerByAttobj(list), 0);
  }

  /** What an appearance gives, as its page tells it. */
  factsOf(id: string): PieceFacts | undefined {
    const row = rowOf(id);
    const level = this.strengthenVo[id]?.[Math.max(1, this.getLvById(id))];
    if (!row || !level) return undefined;
    const effects = [...level.greatDescs, ...level.specialDescs];
    return { power: this.getPower(row), attributes: level.basePropertys, effects };
  }

  /** What can be activated or raised, what is owned, the rest. */
  sortFashion(kind: number): TbFanshionType[] {
    const groupOf = (row: TbFanshionType) => {
      const status = this.getStatusById(row.id);
      if (status === STATUS.NOT_ACTIVE || this.canPromote(row)) return 0;
      return status === STATUS.NOT_HAVE ? 2 : 1;
    };
    return [...(this.vosByType[kind] ?? [])].sort((a, b) => groupOf(a) - groupOf(b));
  }

  getHongdianList(rows: readonly TbFanshionType[]): TbFanshionType[] {
    return rows.filter((row) => this.canPromote(row));
  }

  getCurWearByType(kind: number): TbFanshionType | undefined {
    const worn = [...this.wearInfo.values()].find(({ key }) => key === kind);
    return worn && rowOf(worn.value);
  }

  getVoByModelId(modelId: number | string): TbFanshionType | undefined {
    const rows = Object.values(Global.model.tabBase.tbFanshionTypeData);
    return rows.find((row) => row.modelId.split(';').includes(String(modelId)));
  }

  /** The looks that he can choose for weapon or clothes: his appearances, then what he wears, from the highest rebirth. */
  getGuises(kind: number): GuiseVo[] {
    const pos = slotOf({ mainType: kind });
    const owned = this.sortFashion(kind).filter(({ id }) => this.isActive(id));
    const guises = owned.map(({ id }) => new GuiseVo(GuiseType.FASHION, id, pos));
    for (let level = HIGHEST_REBIRTH; level >= 0; level--) {
      const piece = Global.model.props.getEquipmentsByZslv(level)?.[pos];
      if (piece) guises.push(new GuiseVo(GuiseType.ZS_EQUIP, piece.id, pos));
    }
    return guises;
  }

  /** Whether he has opened this look, under whatever id of the same source. Weapons and clothes count their models alike. */
  isSeen({ type, pos, modelText }: GuiseVo): boolean {
    return [...this.hasClickIdList].some((id) => {
      const row = rowOf(id);
      if ((row ? GuiseType.FASHION : GuiseType.ZS_EQUIP) !== type) return false;
      const seen = new GuiseVo(
        type,
        id,
        row ? slotOf(row) : (Global.model.props.getEquipVoById(id)?.poss[0] ?? -1),
      );
      return seen.pos === pos && seen.modelText === modelText;
    });
  }

  isNew(guise: GuiseVo): boolean {
    return !guise.isInUse && !this.isSeen(guise);
  }

  hasUnseen(kind: number): boolean {
    return this.getGuises(kind).some((guise) => this.isNew(guise));
  }

  updateHasClickId(ids: readonly string[]) {
    for (const id of ids) this.hasClickIdList.add(id);
    this.updateGuiseHongdian();
    MessageManager.event(EventEnum.CHANGE_GUISE_HONGDIAN);
  }

  /** What he wears he knows, also when another look takes its place. */
  private noteWorn() {
    for (const guise of [MAIN_TYPE.WEAPON, MAIN_TYPE.FASHION].flatMap((kind) => this.getGuises(kind))) {
      if (!guise.isInUse || this.isSeen(guise)) continue;
      this.hasClickIdList.add(guise.equipId);
      Global.model.fashionProxy.send1159_AppearanceSetHistoryAdd(guise.equipId);
    }
  }

  updateGuiseHongdian() {
    this.noteWorn();
    const isNew = this.hasUnseen(MAIN_TYPE.WEAPON) || this.hasUnseen(MAIN_TYPE.FASHION);
    HongdianManager.instance.updateHongdianList([{ key: GUISE_DOT, value: Number(isNew) }]);
  }
}
