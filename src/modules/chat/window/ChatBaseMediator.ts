import type { PlayerInfo } from '#proto/player';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import type { Node, PointerInput } from '../../../kit/display/Node';
import { Browser } from '../../../kit/host/Browser';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import { ChatEnum } from '../ChatEnum';
import type { ChatLine, ChatUIVo } from '../ChatUIVo';
import { KEPT_LINES, MAX_LENGTH } from '../terms';
import { linkToken } from '../tokens';
import { ChatChannelUI } from './ChatChannelUI';
import { ChatFaceMediator } from './ChatFaceMediator';
import { ChatMainItemA } from './ChatMainItemA';
import { ChatMainItemB } from './ChatMainItemB';
import { ChatPanel } from './ChatPanel';
import { followLink } from './followLink';
import { SendCoolDown } from './SendCoolDown';

const { ITEM_TYPE, PARAM_TYPE } = ChatEnum;

const TIP_TOO_SOON = 43;
const TIP_EMPTY = 44;
const TIP_TOO_LONG = 56;
const TEXT_PROMPT = 2126;
const TEXT_UNSEEN = 2132;
const TEXT_PLACE = 2133;

/** What may open or close a channel to the player while he reads it. */
const limitChanges = [
  EventEnum.NEW_DAY,
  EventEnum.UPDATE_LV,
  EventEnum.VIP_LEVEL_UPDATE,
  EventEnum.FAMILY_Change,
  EventEnum.UPDATE_TEAM_MEMBER,
  EventEnum.TEAM_RESET,
] as const;

type PageView = InstanceType<typeof ChatChannelUI>;

/** A page of one channel: its lines, and the input that writes into it. */
export abstract class ChatBaseMediator<P = unknown> extends UIBase<PageView, P> {
  protected abstract readonly channel: number;
  /** Where the picker goes; without it, it stays at its own place. */
  protected readonly pickerY: number | undefined = 170;

  /** New lines scroll the list to its end, also when the player has scrolled back. */
  protected readonly alwaysFollows: boolean = false;
  protected _panel!: ChatPanel;
  private _coolDown!: SendCoolDown;
  private _picker: ChatFaceMediator | undefined;
  /** The list follows new lines, until the player scrolls back. */
  private _canScrollToNew = true;
  private _unseen = 0;
  private _isFilling = false;
  /** The player whose page is to open. */
  private _askedFor = '';
  /** What was sent last, until the server has taken it, and what the input was reset to. */
  private _sent: { text: string; reset: string } | undefined;

  constructor(
    parent: Node,
    private readonly viewType: new () => PageView = ChatChannelUI,
  ) {
    super(parent);
  }

  protected override initMdr() {
    const view = (this._view = new this.viewType());
    const { box_panel, input_text } = view;
    const cells = { [ITEM_TYPE.ITEMA]: ChatMainItemA, [ITEM_TYPE.ITEMB]: ChatMainItemB };
    this._panel = box_panel.addChild(new ChatPanel(cells)).size(box_panel.width, box_panel.height);
    this._panel.vScrollBar.on('change', this, this.scrolled);
    this._coolDown = new SendCoolDown(view.btn_send);
    input_text.maxChars = MAX_LENGTH;
    input_text.on('enter', this, () => this.sendHandler());
    input_text.on('blur', this, () => input_text.text || this.initInput());
    view.btn_send.on('click', this, () => this.sendHandler());
    view.btn_expression.on('click', this, this.togglePicker);
    view.btn_location.on('click', this, this.addLocation);
    view.box_new_tip.on('click', this, this.scrollToNew);
  }

  protected override registerN() {
    this.subscribe(EventEnum.CHAT_RESULT, this.taken);
    this.subscribe(EventEnum.CHAT_REFUSED, this.giveBack);
    // What was said into a dead connection is not answered.
    this.subscribe(EventEnum.RESUMED, this.giveBack);
    this.subscribe(EventEnum.CHAT_PUSH_MSG, this.onPushMsg);
    this.subscribe(EventEnum.GET_CHAT_MSG, this.refill);
    this.subscribe(EventEnum.CHAT_CLICK_HEAD, this.onClickHead);
    this.subscribe(EventEnum.CHAT_CLICK_LINK, this.onClickLink);
    for (const change of limitChanges) this.subscribe(change, this.updateLimit);
  }

  protected override opened() {
    this.initChatContent();
    this.updateLimit();
    this.restoreDraft();
    this._sent = undefined;
  }

  override hide() {
    this._picker?.hide();
    UIManager.hide(UIEnum.CHECK_PLAYER);
    super.hide();
  }

  // ---------------------------------------------------------------- the list

  protected get entries(): readonly ChatUIVo[] {
    return Global.model.chat.getContentArr(this.channel);
  }

  protected initChatContent() {
    this.fill(() => (this._panel.array = this.entries));
    this.scrollToNew();
  }

  /** Earlier lines have come, or those of a former guild or team are gone. */
  private refill() {
    this.fill(() => this._panel.refill(this.entries));
    if (this._canScrollToNew) this.scrollToNew();
  }

  protected isListed(channel: number): boolean {
    return channel === this.channel;
  }

  protected onPushMsg({ channel }: ChatLine) {
    if (this.isListed(channel)) this.addNewest();
  }

  protected addNewest() {
    const entry = this.entries.at(-1);
    if (!entry) return;
    this.fill(() => this._panel.addItem(entry));
    this.addChatMsg();
  }

  /** The list moves when its lines change, which is none of the player's scrolling. */
  private fill(change: () => void) {
    this._isFilling = true;
    change();
    this._isFilling = false;
    this._view.note.showIf(!this._panel.length);
  }

  private addChatMsg() {
    if (this._canScrollToNew || this.alwaysFollows) return this.scrollToNew();
    this._unseen = Math.min(this._unseen + 1, KEPT_LINES);
    this._view.lb_new_tip.text = Lang.get(TEXT_UNSEEN, this._unseen);
    this._view.box_new_tip.visible = true;
  }

  private scrollToNew() {
    this._panel.vScrollToIndex(this._panel.length - 1);
    this.followNew();
  }

  private scrolled() {
    if (this._isFilling) return;
    if (this._panel.isAtEnd) this.followNew();
    else this._canScrollToNew = false;
  }

  private followNew() {
    this._canScrollToNew = true;
    this._unseen = 0;
    this._view.box_new_tip.visible = false;
  }

  private onClickHead(_cell: Node, { sourceData }: ChatUIVo) {
    UIManager.show(UIEnum.CHECK_PLAYER, sourceData);
  }

  protected onClickLink(link: string, { itemType }: ChatUIVo) {
    followLink(link, itemType === ITEM_TYPE.ITEMB, (id) => {
      this._askedFor = id;
      this.unSubscribe(EventEnum.VIEW_PLAYER_INFO, this.showPlayer);
      this.subscribe(EventEnum.VIEW_PLAYER_INFO, this.showPlayer);
      Global.model.viewPlayerProxy.viewPlayerInfo(id);
    });
  }

  /** On a slow line the record may be that of a name which he has tapped before. */
  private showPlayer({ id }: PlayerInfo) {
    if (id !== this._askedFor) return;
    this.unSubscribe(EventEnum.VIEW_PLAYER_INFO, this.showPlayer);
    UIManager.show(UIEnum.VIEW_PLAYER_INFO);
  }

  // ---------------------------------------------------------------- the input

  protected updateLimit() {
    const { chat } = Global.model;
    const { box_limit, lb_limit, box_input, btn_location } = this._view;
    const { limit, info } = chat.getIputLimit(this.channel);
    box_limit.visible = limit && !chat.isOpenChat;
    box_input.visible = btn_location.visible = !box_limit.visible;
    lb_limit.text = info;
  }

  /** What is half written waits for the player, however the window has closed. */
  protected restoreDraft() {
    if (!this._view.input_text.text) this.initInput();
  }

  protected initInput() {
    this._view.input_text.text = '';
    this._view.input_text.prompt = Lang.get(TEXT_PROMPT);
  }

  /** He has chosen whom to write to. On a phone the keyboard would cover what was said. */
  protected beginWriting() {
    if (!Browser.isTouched) this._view.input_text.focus = true;
  }

  private togglePicker(input: PointerInput) {
    input.stopPropagation();
    const picker = (this._picker ??= new ChatFaceMediator(this._view, (token) => this.append(token)));
    picker.swap();
    if (picker.isShow && this.pickerY !== undefined) picker.moveTo(this.pickerY);
  }

  private addLocation() {
    const { scene, entityMgr } = Global.model;
    const chatId = scene.currentMap?.chatId;
    // His record keeps the place where he came onto the map.
    const me = entityMgr.getMainChar()?.positionComponent;
    if (chatId && me)
      this.append(Lang.get(TEXT_PLACE, linkToken(PARAM_TYPE.MAP, chatId, me.tile_x, me.tile_y)));
  }

  /** Whole or not at all: half a token would show as it is written. */
  private append(text: string) {
    const { input_text } = this._view;
    if (input_text.text.length + text.length > MAX_LENGTH) Global.model.tips.showTip(TIP_TOO_LONG);
    else input_text.text += text;
  }

  // ---------------------------------------------------------------- sending

  /** Tells why not. */
  protected isCanSend(content?: string): boolean {
    const { tips } = Global.model;
    const { left } = this._coolDown;
    if (left) tips.showTip(TIP_TOO_SOON, null, Math.ceil(left / 1000));
    else if (!content && !this._view.input_text.text) tips.showTip(TIP_EMPTY);
    else return true;
    return false;
  }

  protected sendHandler(content?: string) {
    const { input_text } = this._view;
    const text = content || input_text.text;
    if (!this.isCanSend(content) || !this.send(text)) return;
    this._canScrollToNew = true;
    this.onChatResult();
    this.initInput();
    this._sent = { text, reset: input_text.text };
  }

  private taken() {
    this._sent = undefined;
    this.onChatResult();
  }

  /** What the server has not taken need not be written again, unless the player writes something else by now. */
  private giveBack() {
    this._view.input_text.text = this.unsent;
    if (this._sent) this._coolDown.takeBack();
    this._sent = undefined;
  }

  /** What stands in the input, or went out of it and was not taken. */
  protected get unsent(): string {
    const { text } = this._view.input_text;
    return this._sent?.reset === text ? this._sent.text : text;
  }

  /** False when it refuses the text, which then stays in the input. */
  protected send(content: string): boolean {
    return this.sendTo(this.channel, content);
  }

  protected sendTo(channel: number, content: string, targetId = '', targetName = ''): true {
    const { chatSender, login } = Global.model;
    chatSender.sendChat({ content, channel, serverId: login.serverId, targetId, targetName, token: '' });
    return true;
  }

  /** Starts the wait for the next line, on a page that has one. */
  protected onChatResult() {
    const seconds = Global.model.chat.getInterval(this.channel);
    if (seconds) this._coolDown.start(seconds * 1000);
  }
}
