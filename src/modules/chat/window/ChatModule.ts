/*
 * Runs the chat window: a list of tabs, and one page at a time in the box beside it. Opening reads
 * the channels anew and picks the tab of the model's current channel; the choice of a tab hides
 * the old page, makes the new channel current and shows its page. The current channel lives in the
 * chat model, so a jump only has to set it there and show the window. Pages are built at their
 * first use and kept.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import type { Node } from '../../../kit/display/Node';
import { CloseHandle } from '../../../ui/CloseHandle';
import { MediatorDisPlayManager } from '../../../ui/effects/MediatorDisPlayManager';
import { layers } from '../../../ui/layers';
import { LayoutManager } from '../../../ui/LayoutManager';
import { color } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { UIHelper } from '../../../ui/UIHelper';
import { UiModel } from '../../../ui/UiModel';
import { ChatEnum } from '../ChatEnum';
import type { ChatVoA } from '../tables';
import { channelPages } from './channelPages';
import type { ChatBaseMediator } from './ChatBaseMediator';
import { ChatUI } from './ChatUI';
import { Marquee } from './Marquee';

/**
 * The text starts at 110, so the clipped strip ends at 470, inside the 480 of its box.
 */
const MARQUEE_WIDTH = 360;
const LEFT = 0;
const BOTTOM = 2;

export interface ChatParams {
  /** A click outside both this and the window closes the window. */
  readonly suspension?: Node;
  /** With a jump to the private channel: whom to write to. */
  readonly targetId?: string;
  readonly targetName?: string;
}

/** The chat at full size: a tab for each open channel. The page of a `jump` is a channel. */
export class ChatModule extends UIBase<InstanceType<typeof ChatUI>, ChatParams | undefined> {
  /**
   * In the order of the tabs; the handlers of list_type look channels up here by index.
   */
  private _channels: ChatVoA[] = [];
  /**
   * A kept page also keeps its input, and with it a half-written line.
   */
  private readonly _pages = new Map<number, ChatBaseMediator>();
  private _page: ChatBaseMediator | undefined;
  private _marquee: Marquee | undefined;

  constructor() {
    super(layers.layUiContainer);
  }

  protected override initMdr() {
    const view = (this._view = new ChatUI());
    const { list_type, sayTxt } = view;
    new CloseHandle(this, view.box_close);
    list_type.renderHandler = ({ cName, btn_tab }, index) => {
      btn_tab.selected = index === list_type.selectedIndex;
      // Relies on `_channels` being replaced in the same step as the list's array.
      cName.text = this._channels[index].channel_name;
      cName.color = btn_tab.selected ? color.bright : color.caption;
      const isPrivate = this._channels[index].type === ChatEnum.CHANNEL.SECRET;
      UIHelper.showBtnRedPoint(btn_tab, isPrivate && Global.model.friends.hasStrangersLine);
    };
    list_type.selectHandler = (index) => this.chooseTab(index);
    view.box_say.clipArea = { x: sayTxt.x, y: sayTxt.y, width: MARQUEE_WIDTH, height: sayTxt.height };
    this._marquee = new Marquee(view);
  }

  protected override registerN() {
    LayoutManager.add(this._view, LEFT, BOTTOM);
    // Paired with the stop() in hide().
    this._marquee?.start();
    // The red point is set only when a tab is drawn, so a change of it needs a redraw.
    this.subscribe(EventEnum.UPDATE_FRIEND_CHAT_HONGDIAN, () => this._view.list_type.refresh());
  }

  protected override opened(params: ChatParams | undefined) {
    if (params?.suspension) MediatorDisPlayManager.addsuspensionMdr(params.suspension, this);
    this.updateListType();
  }

  /**
   * Without a tab for the channel nothing is changed: a closed window still opens, on the channel
   * that was current, and an open one stays as it is. The person to write to is replaced only on
   * the private channel and only when both id and name are given.
   */
  override jump(channel: number, { targetId, targetName }: ChatParams = {}) {
    const { chat } = Global.model;
    // Number() lets a channel that arrives as numeric text match as well.
    const isTab = chat.getChannelArr().some(({ type }) => type === Number(channel));
    if (isTab) {
      chat.curChannel = Number(channel);
      if (chat.curChannel === ChatEnum.CHANNEL.SECRET && targetId && targetName) {
        chat.targetId = targetId;
        chat.targetName = targetName;
        chat.isTargetChosen = true;
      }
    }
    if (isTab || !this.isShow) this.show();
  }

  override hide() {
    this._page?.hide();
    // The page stays in `_pages`; only the mark of being shown goes.
    this._page = undefined;
    this.coverMain(false);
    this._marquee?.stop();
    MediatorDisPlayManager.removeSuspension(this.name);
    super.hide();
  }

  private updateListType() {
    const { chat } = Global.model;
    const { list_type } = this._view;
    list_type.array = this._channels = chat.getChannelArr();
    list_type.repeatY = this._channels.length;
    if (!this._channels.length) return;
    const current = this._channels.findIndex(({ type }) => type === chat.curChannel);
    // A current channel that has no tab any more gives -1, and the first tab takes its place.
    const index = Math.max(current, 0);
    // When the window opens again on the same tab the index does not change, so the page has to be
    // chosen by hand; otherwise the change of selectedIndex is left to call the handler.
    if (list_type.selectedIndex === index) this.chooseTab(index);
    else list_type.selectedIndex = index;
  }

  private chooseTab(index: number) {
    if (index < 0) return;
    // Tabs read selectedIndex while they are drawn, so the old and the new one both need this.
    this._view.list_type.refresh();
    this._page?.hide();
    this.coverMain(true);
    const { type } = this._channels[index];
    this._page = this.pageOf(type);
    // For a channel without a page the old one is gone by now, and the current channel stays what
    // it was.
    if (!this._page) return;
    // Before the event and show(), so that both find the new channel.
    Global.model.chat.curChannel = type;
    MessageManager.event(EventEnum.GET_CHAT_MSG);
    this._page.show();
  }

  private pageOf(channel: number): ChatBaseMediator | undefined {
    const Page = channelPages[channel];
    if (Page && !this._pages.has(channel)) this._pages.set(channel, new Page(this._view.box_ui));
    return this._pages.get(channel);
  }

  private coverMain(isCovered: boolean) {
    // Tells the rest only of a real change: going from tab to tab covers the main view once, and
    // hiding uncovers it once.
    if (UiModel.isPageShown === isCovered) return;
    UiModel.isPageShown = isCovered;
    MessageManager.event(EventEnum.SHOW_OR_HIDE_MAIN);
  }
}
