import type { Attribute } from '../../core/attributes/AttributeModel';
import { PropertyType } from '../../core/attributes/PropertyType';
import { PickBy } from '../../core/choosingEquipment';
import { ColorUtils } from '../../core/ColorUtils';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { single } from '../../core/single';
import { powerOf } from '../../core/tables/derived';
import type { EquipVo } from '../../core/tables/EquipVo';
import { readLater } from '../../core/tables/readLater';
import { ACTIVATION_PHASE, WING_SLOTS, wingTables } from './tables';
import { allowsStep, pillAttributes, type SlotStep, slotStep, summed, takesPiece, valueOf } from './terms';
import { WingUIVo } from './WingUIVo';

/** Of five pieces, and of ten. */
const FIRST_SUITS = [403_050, 403_051];
const pillColours = [ColorUtils.GREEN_TEXT, ColorUtils.BLUE_TEXT, ColorUtils.YELLOW_TEXT];

export interface WingSlot {
  readonly pos: number;
  readonly worn: EquipVo | undefined;
  /** The slot keeps its piece: one is worn, and the bag has none of a higher phase. */
  readonly istrue: boolean;
  /** The worn piece if the slot keeps it, else the one that it gets next. */
  readonly equip: EquipVo | undefined;
  /** The instance in the bag that waits to be worn. */
  readonly spareId: string | undefined;
  /** Its raise or activation; nothing at the last phase, or while a piece waits. */
  readonly step: SlotStep | undefined;
  readonly red: boolean;
}

const wingSet = (isOther: boolean) =>
  Global.model.props.getOutfit(isOther).within(WING_SLOTS[0], WING_SLOTS.at(-1)!);

/** The player's wing. Another player's is read from his record, and never stored here. */
export class WingModel extends readLater(wingTables) {
  static get instance(): WingModel {
    return single(WingModel);
  }

  readonly role1Winginfo = new WingUIVo();
  readonly role2Winginfo = new WingUIVo();
  readonly role3Winginfo = new WingUIVo();
  /** The role that is shown and raised: a player has one. */
  readonly currool = 1;
  /** A link has named a pill: the wing page opens their dialog when it is next drawn. */
  linkDrugs = false;
  /** The slots that have been activated, also while they are empty. */
  activeSlots: readonly number[] = [];

  roleAt(orderBy: number): WingUIVo | undefined {
    return [this.role1Winginfo, this.role2Winginfo, this.role3Winginfo][orderBy - 1];
  }

  /** 0 until the server has told. */
  get grade(): number {
    return this.role1Winginfo.baseData?.grade ?? 0;
  }

  /** A record of its own for the viewed player, who is at the first level if he has none. */
  viewedWinginfo(): WingUIVo {
    const { wingLv = 0, putOnWingId = 0 } = Global.model.viewPlayer.sourceData ?? {};
    const wing = new WingUIVo();
    wing.ID = wing.curSelID = wingLv || 1;
    wing.curgrade = wing.baseData?.grade ?? 0;
    wing.curstar = wing.baseData?.star ?? 0;
    wing.avtGrade = putOnWingId;
    return wing;
  }

  /** Nothing without a level. */
  upDataPower(isOther = false): number | undefined {
    const level = (isOther ? this.viewedWinginfo() : this.role1Winginfo).baseData;
    if (!level) return undefined;
    const added = summed([...wingSet(isOther).propertys, ...this.ofPills(isOther)]);
    // The bonus on all attributes raises the level's alone.
    const all = valueOf(PropertyType.ATTRIBUTEALL, added);
    const rest = added.filter(({ key }) => key !== PropertyType.ATTRIBUTEALL);
    return Math.floor(powerOf(level.propertys) * (1 + all) + powerOf(rest));
  }

  // ---------------------------------------------------------------- pills

  /** The items of the three kinds, from the plainest. */
  get pills(): string[] {
    return Object.keys(this.wingDanYaoVos);
  }

  /** How many of a pill can be eaten up to the level reached. */
  getMaxNum(key: string, caps = this.role1Winginfo.baseData?.danYaoPropertys ?? []): number {
    return valueOf(key, caps);
  }

  getDanYaoValue(key: string): number {
    return valueOf(key, this.role1Winginfo.danYaoData);
  }

  /** What so many of a pill give. */
  getDanYaoAtt(key: string, count: number): Attribute[] {
    return pillAttributes(this.wingDanYaoVos[key], count);
  }

  /** What all eaten pills give, not yet added up. */
  ofPills(isOther = false): Attribute[] {
    const eater = isOther ? Global.model.viewPlayer : this;
    return this.pills.flatMap((key) => this.getDanYaoAtt(key, eater.getDanYaoValue(key)));
  }

  canEat(key: string): boolean {
    return Global.model.props.getPropCount(key) > 0 && this.getDanYaoValue(key) < this.getMaxNum(key);
  }

  getColour(key: string): string {
    return pillColours[this.pills.indexOf(key)] ?? '';
  }

  getBgSrc(key: string): string {
    const place = this.pills.indexOf(key);
    return place < 0 ? '' : `bigImage/Wing/FontBg0${place + 1}.png`;
  }

  // ---------------------------------------------------------------- equipment

  arr(): WingSlot[] {
    return WING_SLOTS.map((pos) => this.slotAt(pos));
  }

  slotAt(pos: number): WingSlot {
    const { props } = Global.model;
    const worn: EquipVo | undefined = props.equipVos[props.getIsWear(-1, pos)?.id ?? ''];
    const best = props.getEquipByPos(pos, GameEnum.WING_EQUIP, PickBy.PHASE);
    const better = best && !props.isWingBetter(best.id, pos) ? props.equipVos[best.id] : undefined;
    const equip =
      better ?? worn ?? props.equipVos[this.wingequipvos[`${pos}_${ACTIVATION_PHASE}`]?.currentequipid];
    const takes = !!better && takesPiece(better.phase, this.activeSlots.includes(pos));
    const spareId = takes ? best?.realId : undefined;
    const istrue = !!worn && !better;
    const step = spareId ? undefined : slotStep(this.wingequipvos, pos, istrue ? worn.phase : undefined);
    return { pos, worn, istrue, equip, spareId, step, red: !!spareId || (!!step && this.canTake(step)) };
  }

  /** Of five pieces and of ten: the suit that is active now, and the next one. */
  get listedSuits(): readonly number[] {
    const set = wingSet(false);
    const { suitVos } = Global.model.props;
    return FIRST_SUITS.flatMap((first) => {
      const steps: number[] = [];
      for (let id = first; suitVos[id]; id += FIRST_SUITS.length) steps.push(id);
      const active = steps.findLastIndex((id) => set.isActive(id));
      return steps.slice(Math.max(active, 0), active + 2);
    });
  }

  private canTake(step: SlotStep): boolean {
    const { user, props } = Global.model;
    const [coins, material] = step.cost;
    return (
      allowsStep(this.grade, step) &&
      Number(user.money) >= coins.count &&
      props.checkItemEnough(material.id, material.count)
    );
  }
}
