import { contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { playerText } from '../../core/helpers/playerText';
import { Lang } from '../../core/Lang';
import { single } from '../../core/single';
import { warnMissing } from '../../kit/host/warnMissing';
import { stage } from '../../kit/stage/Stage';
import { AppModule } from '../../ui/AppModule';
import { type ItemSource, templateOf } from '../../ui/cells/itemSource';
import { loadAtlases, loadCode } from '../../ui/loadAtlases';
import { CommonResEnum, UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';
import type { BuffVo } from '../../world/combat/buff/BuffVo';
import { type Captions, LoginTipMediator } from './alert/LoginTipMediator';
import { CommonTipMediator } from './lines/CommonTipMediator';
import { TaskPicture } from './lines/TaskPicture';
import type { BufferTips } from './small/BufferTips';
import { tipTables } from './tables';
import { TipKind } from './terms';
import { TipPopups } from './TipPopups';
import type { TipBaseVo, TipVo } from './TipVo';

/** The player's answer: true for yes. Runs at most once. */
export type Answer = (yes: boolean) => void;

/** What `ALERT` is shown with. */
export interface AlertParams {
  content: string;
  callback?: Answer | null;
  tip?: TipVo;
  /** Of what it asks for; 0 where nothing is paid. */
  price?: number;
}

const { ALERT, FLOATING, NOTICE, LEFT_BOTTOM } = TipKind;

const ARENA_ENTRIES = 1;

/** Kinds of tooltips. */
const ITEM = 1;
const EQUIPMENT = 2;
const tooltipTypes = {
  [ITEM]: async () => (await import('./tooltips/ItemTipMediator')).ItemTipMediator,
  [EQUIPMENT]: async () => (await import('./tooltips/EquipTipMediator')).EquipTipMediator,
};
type Tooltip = InstanceType<Awaited<ReturnType<(typeof tooltipTypes)[typeof ITEM | typeof EQUIPMENT]>>>;

const rulesWindow = async () => (await import('./rules/ModuleFuncTipMediator')).ModuleFuncTipMediator;

/** Tells the player something: questions, floating lines, notices and tooltips. */
export class TipManager extends TipPopups {
  /**
   * Questions that the player answered with yes and "don't ask again", until the page is left; and the price at which he
   * did so. What costs more is asked again.
   */
  static readonly defaultTrueIDS = new Map<number, number>();

  static get instance(): TipManager {
    return single(TipManager);
  }

  /** The tooltip that showed last. */
  curTooltip: Tooltip | BufferTips | undefined;
  /** From the first time that it has shown. */
  bufferTips: BufferTips | undefined;
  private readonly _tooltips: { [ITEM]?: Tooltip; [EQUIPMENT]?: Tooltip } = {};
  private readonly _wantsTip = { [ITEM]: false, [EQUIPMENT]: false };

  get tipVos(): Record<number, TipVo> {
    return tipTables.tips ?? {};
  }

  get noticeVos(): Record<number, TipBaseVo> {
    return tipTables.notices ?? {};
  }

  /**
   * Shows a tip of the table by its number, its placeholders filled. Only questions answer, and one that was
   * switched off, or that the table lacks, answers yes at once. A price comes first of what fills it.
   */
  showTip(id: number, callback?: Answer | null, ...args: unknown[]) {
    const tip = this.tipVos[id];
    if (!tip) {
      warnMissing('tip', id);
      return callback?.(true);
    }
    const values = args.length === 1 && Array.isArray(args[0]) ? (args[0] as unknown[]) : args;
    const content = Lang.formatContent(
      tip.content,
      values.map((value) => playerText(value)),
    );
    const price = Number(values[0]) || 0;
    const silencedAt = TipManager.defaultTrueIDS.get(id);
    if (tip.type === ALERT && callback && silencedAt !== undefined && price <= silencedAt) callback(true);
    else if (tip.type === ALERT) this.showAlert(content, callback, tip, price);
    else this.showLine(tip.type, content);
  }

  /** Asks the player. Without a tip's record both buttons show. */
  showAlert(content: string, callback?: Answer | null, tip?: TipVo, price?: number) {
    UIManager.show(UIEnum.ALERT, { content, callback, tip, price } satisfies AlertParams);
  }

  /** A line that rises near the top of the screen and fades. */
  showCommonTip(text: string) {
    AppModule.getInstance().showView(CommonTipMediator, text);
  }

  async showLeftBottomTip(text: string) {
    const { LeftBottomTipMediator } = await import('./lines/LeftBottomTipMediator');
    AppModule.getInstance().showView(LeftBottomTipMediator, text);
  }

  /**
   * A box that only its buttons close. Without a cancel handler it has the one button. It shows also while the interface
   * is switched off: without a connection there is no other way on.
   */
  showLoginTip(msg: string, yesHandler?: () => void, cancelHandler?: () => void, captions?: Captions) {
    AppModule.getInstance().viewOf(LoginTipMediator).show({ msg, yesHandler, cancelHandler, captions });
  }

  /** What it told of is over. */
  hideLoginTip(msg: string) {
    AppModule.getInstance().fetchView(LoginTipMediator)?.takeBack(msg);
  }

  private showLine(type: number, content: string) {
    if (type === FLOATING) this.showCommonTip(content);
    else if (type === NOTICE) void this.showHudNotice(content);
    else if (type === LEFT_BOTTOM) void this.showLeftBottomTip(content);
  }

  /** Scrolls by at the top of the screen; a forced one interrupts the one that runs. */
  async showHudNotice(text: string, isForced = false) {
    const { HudNoticeTip } = await import('./lines/HudNoticeTip');
    single(HudNoticeTip).appendText(text, isForced);
  }

  showTaskTip(image: string, delay: number) {
    AppModule.getInstance().showView(TaskPicture, [image, delay]);
  }

  // ---------------------------------------------------------------- rules

  /** The rules of a feature: a tip's text, line by line. */
  showModuleFuncTip(id: number, ...args: unknown[]) {
    void this.showRules(this.getModuleFuncTip(id, ...args), false);
  }

  /** The same for a text with markup. */
  showModuleFuncHtmlTip(id: number, ...args: unknown[]) {
    void this.showRules(this.getModuleFuncTip(id, ...args), true);
  }

  getModuleFuncTip(id: number, ...args: unknown[]): string | undefined {
    const tip = this.tipVos[id];
    if (!tip) warnMissing('tip', id);
    return tip && Lang.formatContent(tip.content, args);
  }

  async shabakRuleTip() {
    const { ShobakRuleMediator } = await import('./rules/ShobakRuleMediator');
    AppModule.getInstance().showView(ShobakRuleMediator);
  }

  private async showRules(text: string | undefined, isHtml: boolean) {
    if (text === undefined) return;
    const type = await loadCode(rulesWindow, 'the rules');
    if (type) AppModule.getInstance().showView(type, { text, isHtml });
  }

  // ---------------------------------------------------------------- tooltips

  /**
   * The tooltip of an item or a piece of equipment: of a held record, a template, or a template's id. With
   * a `shopId` it sells that good, `buyNum` at first; 0 only shows the price.
   */
  async propsTip(
    data: ItemSource | string,
    shopId = '',
    shopType: number = GameEnum.SHOP_COMMON,
    buyNum = 1,
  ) {
    const item = typeof data === 'string' ? Global.model.props.getPropVoByID(data) : data;
    const template = item && templateOf(item);
    if (!template) return;
    const piece = 'poss' in template ? template : undefined;
    const own = piece && contributions.pieceTips?.[piece.tip];
    if (own) return own(piece);
    const kind = piece ? EQUIPMENT : ITEM;
    // A second opening is immediate.
    if (!this._tooltips[kind]) {
      this._wantsTip[kind] = true;
      const atlas = `${UiModel.UI_PATH}${CommonResEnum.TIP_COMMON}.atlas`;
      const code = loadCode<new () => Tooltip>(tooltipTypes[kind], 'a tooltip');
      const [type, hasAtlas = true] = await Promise.all([code, loadAtlases([atlas])]);
      if (!type || !hasAtlas || !this._wantsTip[kind]) return;
      this._tooltips[kind] ??= new type();
    }
    const tooltip = (this.curTooltip = this._tooltips[kind]);
    tooltip.data(item, shopId, shopType, buyNum);
    this.updateTooltipPosition();
  }

  /** Whichever shows, or is on its way. */
  closeTooltip() {
    this._wantsTip[ITEM] = false;
    this.hideTips(EQUIPMENT);
  }

  /** Closes the tooltip, also one that is on its way: 1 of items, 2 of equipment. */
  hideTips(kind: typeof ITEM | typeof EQUIPMENT) {
    this._wantsTip[kind] = false;
    this.curTooltip?.hide();
  }

  async showBufferTips(buff: BuffVo): Promise<BufferTips> {
    const { BufferTips } = await import('./small/BufferTips');
    const tooltip = (this.curTooltip = this.bufferTips ??= new BufferTips());
    tooltip.show(buff);
    this.updateTooltipPosition();
    return tooltip;
  }

  /** Puts the tooltip beside the pointer, where the screen has room for it. */
  updateTooltipPosition() {
    const view = this.curTooltip?.getView();
    if (!view) return;
    const place = (pointer: number, size: number, start: number, room: number) =>
      pointer + 24 + size <= start + room ? pointer + 24 : Math.max(start, pointer - size - 8);
    const { x, y, width, height } = stage.safeArea;
    view.pos(
      place(stage.mouseX, view.displayWidth, x, width),
      place(stage.mouseY, view.displayHeight, y, height),
    );
  }

  // ---------------------------------------------------------------- buying what is missing

  /**
   * Sells a missing item, and shows the ways to earn it. Heavenly coins are exchanged instead. It proposes what brings the
   * `missing` number: of the item, or of what it gives where it is used at once.
   */
  showFastBuy(itemId: string, type = 0, missing = 1) {
    if (itemId === Global.model.props.fastTdb_id)
      this.showFastExchange(GameEnum.EXCHANGE_HEAVENLY_COIN, missing);
    else if (itemId && !UIManager.isShow(UIEnum.FAST_BUY))
      UIManager.show(UIEnum.FAST_BUY, [itemId, type, missing]);
  }

  /** Sells further entries: 0 of a material dungeon and 2 of the experience dungeon, by their item; 1 of the arena. */
  showBuyCount(itemId: string, type = 0) {
    if (itemId === Global.model.props.fastTdb_id) this.showFastExchange(GameEnum.EXCHANGE_HEAVENLY_COIN);
    else if ((itemId || type === ARENA_ENTRIES) && !UIManager.isShow(UIEnum.BUY_COUNT))
      UIManager.show(UIEnum.BUY_COUNT, [itemId, type]);
  }

  showFastExchange(exchangeId: string, missing = 1) {
    UIManager.show(UIEnum.FAST_EXCHANGE, [exchangeId, missing]);
  }
}
