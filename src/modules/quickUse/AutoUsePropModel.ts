import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { PromptKind } from '../../core/quickUse';
import type { Point } from '../../kit/display/Node';
import type { PropsView } from '../../ui/cells/PropsView';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { AutoUseVo, type PromptParams } from './AutoUseVo';
import { completedSuits } from './completedSuits';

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

type CellsBySlot = Record<number, PropsView | undefined>;

/** The prompts that offer what has come into the bag, and the piece that was put on last. */
export class AutoUsePropModel {
  /** The first one shows. */
  readonly curAutoUseList: AutoUseVo[] = [];
  /** Stacks that were offered already. */
  readonly curItemRealIDS: string[] = [];

  // The newly worn piece: its gold-body set (-1 for none), its slot, and the one that it replaced.
  curEquipType = -1;
  curEquipPos = -1;
  curEquipID = '';
  oldEquipID = '';

  /** Where on the stage its flight into a page starts, and the cells that fly. */
  curSourcePos: Point | undefined;
  readonly flyProps: PropsView[] = [];
  /** Where flights end: the page of gold bodies enters its cells here, by their sets. */
  readonly goldEquipPropsView: Record<number, CellsBySlot | undefined> = {};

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
    const isPill = type === PromptKind.LEVEL_PILL;
    const old = queue.find((one) => one.type === type && (isPill || one.item.realId === item.realId));
    if (old) this.forget(old);
    queue[old ? queue.indexOf(old) : queue.length] = prompt;
    const isRemembered = isPill ? old : type !== PromptKind.BETTER;
    if (isRemembered && !this.curItemRealIDS.includes(item.realId)) this.curItemRealIDS.push(item.realId);
  }

  /** Of the pieces for one slot, the strongest comes first. */
  sort() {
    this.curAutoUseList.sort(
      (a, b) => a.autoUseTip - b.autoUseTip || a.type - b.type || a.pos - b.pos || b.fight - a.fight,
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

  private forget({ item }: AutoUseVo) {
    const place = this.curItemRealIDS.indexOf(item.realId);
    if (place >= 0) this.curItemRealIDS.splice(place, 1);
  }

  // ---------------------------------------------------------------- the newly worn piece

  /** The window that opens for a piece of that kind, and its page behind a comma; empty for none. */
  getEquipModuleNameByType(subType: string): string {
    return modules[subType] ?? '';
  }

  /** The page that its icon flies into; empty for none. */
  getEquipMdrNameByType(subType: string, setType = -1): string {
    if (setType >= 0) return GOLD_PAGE;
    if (onEquipmentPage.includes(subType)) return UIManager.isShow(EQUIPMENT_PAGE) ? EQUIPMENT_PAGE : '';
    return ownPages[subType] ?? '';
  }

  /** The suits that it has completed. */
  get addSuitIDS(): number[] {
    const { props } = Global.model;
    const piece = props.getEquipVoById(this.curEquipID);
    return piece ? completedSuits(piece, this.curEquipPos, props.getEquipVoById(this.oldEquipID)) : [];
  }
}
