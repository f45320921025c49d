import type { ItemInfo } from '#proto/item';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { RecordType } from '../../core/helpers/itemInfo';
import { Single, single } from '../../core/single';
import type { EquipVo } from '../../core/tables/EquipVo';
import { UIManager } from '../../ui/UIManager';
import { ID_TO_SALE_BUY, TO_SALE_BUY, SaleSetting } from './terms';

const setting = (key: string) => Global.model.user.getGameSetVo(key)?.value ?? '';
const isWithin = (phase: number, [lowest, highest]: readonly number[]) => lowest <= phase && phase <= highest;

/** Decides whether a new piece is of so little use that the player should sell it. */
export class ToSaleBuyModel extends Single {
  static get instance(): ToSaleBuyModel {
    return single(ToSaleBuyModel);
  }

  /** What the popup suggests, or will when its turn comes: the latest piece. */
  curSaleItem: ItemInfo | undefined;
  /** No suggestion until this moment is past. */
  nextSaleTime = -Infinity;
  /** Holds until the page is loaded again. */
  todayNotShowSale = false;
  /** Templates that the player has taken off sale. */
  readonly ignoreSaleIds = new Set<string>();

  /** `source` is the container that it came from; 0 for a new one. */
  toSale(item: ItemInfo, source: number) {
    const { props } = Global.model;
    const template = props.getEquipVoById(item.id);
    if (!template || !this.maySuggest || item.type !== RecordType.EQUIPMENT || item.bind) return;
    if (!this.isSellable(template) || props.checkIsNormalEquipCont(source)) return;
    if (!isOutclassed(template, item.star) || UIManager.isShow(TO_SALE_BUY)) return;
    if (!props.dispensable(true)(item)) return;
    this.curSaleItem = item;
    UIManager.show(TO_SALE_BUY);
  }

  private get maySuggest(): boolean {
    const { market, systemPrem } = Global.model;
    if (market.saleIsMax || this.todayNotShowSale) return false;
    return systemPrem.checkSysOpen(ID_TO_SALE_BUY) && Global.serverTime > this.nextSaleTime;
  }

  private isSellable({ id, subType, phase, marketInfo }: EquipVo): boolean {
    if (this.ignoreSaleIds.has(id) || subType !== GameEnum.NOMAL_EQUIP || !marketInfo) return false;
    return isWithin(phase, setting(SaleSetting.salePhase).split(',').map(Number));
  }
}

/** Every place that would take it holds a clearly better piece: on the body, and in the gold-body sets of its grade. */
function isOutclassed(template: EquipVo, star: number): boolean {
  const { props, user } = Global.model;
  const { phase, poss } = template;
  const lead = Number(setting(SaleSetting.recommendLimiting));
  // Of all others, the bag has compared the power already.
  const countsPower = template.autoUseTip <= 0 || template.lv > user.lv;
  const beats = (piece: ItemInfo | undefined) => {
    const other = piece && props.getEquipVoById(piece.id);
    if (!other || other.phase - phase <= lead) return false;
    return !countsPower || template.starFight(star) <= other.starFight(piece.star);
  };
  const sets = (
    poss[0] <= EquipPosEnum.COMMON_EQUIP_POS_LIST.length ? Global.model.goldEquipment.goldEquipmentArr : []
  ).filter(({ isOpen, levelData }) => isOpen && levelData && isWithin(phase, levelData.gradeArr));
  const outfits = [props.allEquips[props.getEquipContainerType(template)], ...sets.map(({ equip }) => equip)];
  return outfits.every((outfit) => poss.every((slot) => beats(outfit?.[slot])));
}
