import type { ItemInfo } from '#proto/item';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { isWorn } from '../../core/helpers/wearing';
import { MessageManager } from '../../core/MessageManager';
import { CELEBRATED, PromptKind } from '../../core/quickUse';
import type { EquipVo } from '../../core/tables/EquipVo';
import type { Point } from '../../kit/display/Node';
import type { PropsView } from '../../ui/cells/PropsView';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { anyWindow } from '../../ui/windows';
import { AutoUseVo, type PromptParams } from './AutoUseVo';
import { DECLINED, ShowNewEquipedItem } from './terms';

const { NOMAL_EQUIP, SHEJI_EQUIP, TEJIE_EQUIP, ZHUXIAN_EQUIP, SHENGXIAO_EQUIP, DRAGON_EQUIP } = GameEnum;

const EQUIPMENT_PAGE = 'EquipmentMediator';
const GOLD_PAGE = 'GoldEquipmentMediator';

/** By the kind of a newly worn piece: the window that opens, with its page. */
const modules: Record<string, string | undefined> = {
  [SHEJI_EQUIP]: UIEnum.SUIT_ACTIVATE_TIP,
  [ZHUXIAN_EQUIP]: UIEnum.SUIT_ACTIVATE_TIP,
  [SHENGXIAO_EQUIP]: `${UIEnum.EQUIPMENT},6`,
  [DRAGON_EQUIP]: `${UIEnum.DRAGONEQUIP},2`,
};
const ownPages: Record<string, string | undefined> = {
  [SHENGXIAO_EQUIP]: 'ZodiacSignsMediator',
  [DRAGON_EQUIP]: 'DragonEquipMediator',
};
const onEquipmentPage: readonly string[] = [NOMAL_EQUIP, SHEJI_EQUIP, TEJIE_EQUIP, ZHUXIAN_EQUIP];

/** How many are remembered: the realm keeps a setting of 500 characters. */
const MOST_DECLINED = 30;

/** The prompts that offer what has come into the bag, and the piece that was put on last. */
export class AutoUsePropModel {
  /** The first one shows. */
  readonly curAutoUseList: AutoUseVo[] = [];
  /** Templates that a prompt is putting on. They are not shown off: the player has just read of them. */
  readonly seenPieces = new Set<string>();

  // The newly worn piece: its gold-body set (-1 for none), its slot, and the one that it replaced.
  curEquipType = -1;
  curEquipPos = -1;
  curEquipID = '';
  oldEquipID = '';

  /** The window that it flies into, and whether the last flight is over. */
  targetAutoUseMdrName?: string;
  targetAutoUseComplete = true;

  /** The window that opens for it, and its page behind a comma. */
  private _module = '';
  /** Where on the stage its flight into a page starts, and the cells that fly. */
  curSourcePos: Point | undefined;
  readonly flyProps: PropsView[] = [];

  // ---------------------------------------------------------------- the queue

  get curVo(): AutoUseVo | undefined {
    return this.curAutoUseList[0];
  }

  /** A stack waits once, however often it is offered, and only one level pill does: the newest takes the place. */
  appendVo(...params: PromptParams) {
    const template = Global.model.props.getPropVoByID(params[3].id);
    if (!template) return;
    const prompt = new AutoUseVo(params, template);
    const { curAutoUseList: queue } = this;
    const { type, item } = prompt;
    // It would put itself on again as soon as he has sorted his bag.
    if (type === PromptKind.BETTER && this.isDeclined(item)) return;
    const isPill = type === PromptKind.LEVEL_PILL;
    const old = queue.find((one) => one.type === type && (isPill || one.item.realId === item.realId));
    if (old) this.forget(old);
    queue[old ? queue.indexOf(old) : queue.length] = prompt;
    const isRemembered = isPill ? old : type !== PromptKind.BETTER;
    if (isRemembered) Global.model.props.noteOffer(item);
  }

  /** Of the pieces for one slot, the strongest comes first. */
  sort() {
    this.curAutoUseList.sort(
      (a, b) => a.autoUseTip - b.autoUseTip || a.type - b.type || a.pos - b.pos || b.fight - a.fight,
    );
  }

  /** What is answered together with the first: with a better piece, those for other slots, the strongest of each. */
  get together(): AutoUseVo[] {
    const { curVo: first, curAutoUseList: queue } = this;
    if (first?.type !== PromptKind.BETTER || first.autoUseTip === CELEBRATED) return first ? [first] : [];
    const isLike = (one: AutoUseVo) => one.type === first.type && one.autoUseTip === first.autoUseTip;
    return queue.filter(
      (one, i) => isLike(one) && queue.findIndex((other) => isLike(other) && other.pos === one.pos) === i,
    );
  }

  /** Takes a prompt out of the queue. Behind a better piece, those for its slot go too, and are answered. */
  remove(prompt: AutoUseVo): AutoUseVo[] {
    const { curAutoUseList: queue } = this;
    const place = queue.indexOf(prompt);
    if (place < 0) return [];
    const isRival = (one?: AutoUseVo) => one?.posType === prompt.posType && one.pos === prompt.pos;
    let end = place + 1;
    if (prompt.type === PromptKind.BETTER) while (isRival(queue[end])) end++;
    else if (prompt.type !== PromptKind.ITEM) this.forget(prompt);
    return queue.splice(place, end - place).slice(1);
  }

  /** He has closed its prompt, or taken it off: from now on it waits for him alone, also at his next visit. */
  decline({ realId }: Pick<ItemInfo, 'realId'>) {
    const others = this.declined.filter((one) => one !== realId);
    Global.model.gameSetting.setData(DECLINED, [...others, realId].slice(-MOST_DECLINED).join());
  }

  /** He offers it to others: a piece that would put itself on does not, nor should it come back. */
  giveAway({ realId }: Pick<ItemInfo, 'realId'>) {
    const { props } = Global.model;
    const piece = props.getEquipByRealId(realId);
    if (piece && props.isBetter(piece)) this.decline(piece);
  }

  /** So is a weaker piece for the same slot: who takes his helmet off does not want an old one on. */
  isDeclined({ realId, id, star }: ItemInfo): boolean {
    const { declined } = this;
    if (declined.includes(realId)) return true;
    const { props } = Global.model;
    const piece = props.getEquipVoById(id);
    if (!piece || !isWorn(piece)) return false;
    return declined.some((one) => {
      const held = props.getEquipByRealId(one);
      const other = held && props.getEquipVoById(held.id);
      const isRival = other?.rct === piece.rct && other.poss.some((slot) => piece.poss.includes(slot));
      return isRival && other.starFight(held!.star) >= piece.starFight(star);
    });
  }

  private get declined(): string[] {
    return Global.model.gameSetting.getData(DECLINED)?.split(',') ?? [];
  }

  private forget({ item }: AutoUseVo) {
    Global.model.props.noteOffer(item, false);
  }

  // ---------------------------------------------------------------- the newly worn piece

  /** The window that opens for a piece of that kind, and its page behind a comma; empty for none. */
  getEquipModuleNameByType(subType: string): string {
    return modules[subType] ?? '';
  }

  /** The page that its icon flies into; empty for none. */
  getEquipMdrNameByType(subType: string, setType = -1): string {
    if (setType >= 0) return GOLD_PAGE;
    if (onEquipmentPage.includes(subType))
      return UIManager.isShow(anyWindow(EQUIPMENT_PAGE)) ? EQUIPMENT_PAGE : '';
    return ownPages[subType] ?? '';
  }

  /** Whether a newly worn piece is shown off: those of the body are. */
  alertEquipAutoUser(template?: EquipVo): boolean {
    const slot = template?.poss[0] ?? 0;
    return slot >= EquipPosEnum.WUQI && slot <= EquipPosEnum.TJ_HMLZ;
  }

  /** Prepares the display of a piece that was put on, unless another still waits for its page. */
  celebrate({ id, position }: { id: string; position: number }, replacedId: string, goldSet = -1) {
    const { props } = Global.model;
    const template = props.equipVos[id];
    if (goldSet < 0 && (this.targetAutoUseMdrName || !this.alertEquipAutoUser(template))) return;
    this.curEquipType = goldSet;
    this.curEquipPos = position;
    this.oldEquipID = replacedId;
    this.curEquipID = id;
    if (goldSet >= 0) {
      if (!UIManager.isShow(ShowNewEquipedItem)) this.showWorn(template, goldSet);
      return;
    }
    this.targetAutoUseMdrName = this.getEquipMdrNameByType(template.subType);
    this._module = this.getEquipModuleNameByType(template.subType);
  }

  /** Opens what belongs to the piece that was put on last, unless it waits for a page. */
  openModule() {
    const module = this._module;
    this._module = '';
    if (!module || this.targetAutoUseMdrName) return;
    if (module === UIEnum.SUIT_ACTIVATE_TIP) MessageManager.event(EventEnum.SHOW_EQUIP_SUIT_TIP);
    else Global.model.assist.exeLink(GameEnum.OPEN, module.split(','));
  }

  showWorn({ id, subType }: EquipVo, setType = -1) {
    const isShown = UIManager.isShow(ShowNewEquipedItem);
    const isOnPage = UIManager.isShow(anyWindow(EQUIPMENT_PAGE));
    if (this.seenPieces.delete(id) && !isOnPage) return;
    if (!isShown || isOnPage) this.targetAutoUseMdrName = this.getEquipMdrNameByType(subType, setType);
    if (isShown || isOnPage) MessageManager.event(EventEnum.ONEQIUP_SHOWNEW, id);
    else UIManager.show(ShowNewEquipedItem);
  }

  /** The suits that it has completed. */
  get addSuitIDS(): number[] {
    const { props } = Global.model;
    const piece = props.getEquipVoById(this.curEquipID);
    return piece ? props.suitsBroughtBy(piece, this.curEquipPos, props.getEquipVoById(this.oldEquipID)) : [];
  }
}
