/*
 * Shows the newest chat lines inside a host node that the caller passes in. Chat events and
 * changes of size lead to `refreshSoon`, which puts off the work to `refresh`; that reads the
 * entries from the chat model and stacks them upwards. The line nodes are made once and refilled
 * each time.
 */
import { TIP_NOT_HERE } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { Node } from '../../kit/display/Node';
import { timer } from '../../kit/time/Timer';
import { gap } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIHelper } from '../../ui/UIHelper';
import { UIManager } from '../../ui/UIManager';
import { ChatBriefItemUI, ChatBriefUI } from './ChatBriefUI';
import { ChatEnum } from './ChatEnum';
import { withFaceSize } from './chatMarkup';
import { CHAT } from './terms';

const { MESSAGE } = ChatEnum.CHANNEL;

const MESSAGES = 3;
/** The newest may take two lines; of an older one its beginning will do. */
const linesOf = (age: number) => (age ? 1 : 2);
const FACE_SIZE = 20;

/**
 * Style 1 shows the background, 0 hides it.
 */
type Params = [host: Node, style: 0 | 1, unused?: number];

/** The last lines, on the main screen. A tap opens the chat window. */
export class ChatBriefMediator extends UIBase<InstanceType<typeof ChatBriefUI>, Params> {
  /** The newest first. */
  private _items: InstanceType<typeof ChatBriefItemUI>[] = [];

  override get mdrName() {
    return 'ChatBriefMediator';
  }

  override show(params: Params) {
    [this.parent] = params;
    // If it is already shown in another host, it is hidden first so that it can be shown anew in
    // this one.
    if (this.isShow && this._view.parent !== this.parent) this.hide();
    super.show(params);
  }

  protected override initMdr() {
    const view = (this._view = new ChatBriefUI());
    this._items = Array.from({ length: MESSAGES }, () => view.box_lines.addChild(new ChatBriefItemUI()));
    view.on('click', this, this.openWindow);
    // The width decides how lines wrap and the height how many fit, so both need a new layout.
    view.on('resize', this, this.refreshSoon);
  }

  protected override registerN() {
    this.subscribe(EventEnum.GET_CHAT_MSG, this.refreshSoon);
    this.subscribe(EventEnum.CHAT_PUSH_MSG, this.refreshSoon);
    this.subscribe(EventEnum.UPDATE_FRIEND_CHAT_HONGDIAN, this.refreshSoon);
    this.subscribe(EventEnum.CHAT_ADD_MESSAGE_MSG, this.gained);
    // It hears nothing while its host is off the stage.
    this.refreshSoon();
  }

  protected override opened([, style]: Params) {
    this._view.img_bg.visible = style === 1;
    this.refresh();
  }

  private gained() {
    // Gains go to the client's own log, so they matter here only while that channel is the current
    // one.
    if (Global.model.chat.curChannel === MESSAGE) this.refreshSoon();
  }

  private refreshSoon() {
    timer.callLater(this, this.refresh);
  }

  /** From the bottom up; an older line that no longer fits whole is left out. */
  private refresh() {
    const { chat, friends } = Global.model;
    UIHelper.showBtnRedPoint(this._view, friends.hasStrangersLine);
    const entries = chat.getBriefArr(MESSAGES);
    // The lower edge of the space still free; it moves up with each line.
    let bottom = this._view.height - gap.tight;
    this._items.forEach((item, age) => {
      // Entries run from old to new, so age 0 takes the last. With two entries, age 2 finds none
      // and its node is hidden.
      const entry = entries.at(-1 - age);
      item.visible = !!entry;
      if (!entry) return;
      const { lb_content, img_channel } = item;
      const sender = entry.senderHtml && `${entry.senderHtml}：`;
      img_channel.skin = entry.channelIcon;
      // Has to be set before the text, as wrapping decides the height read below.
      lb_content.width = this._view.width - 2 * gap.item - lb_content.x;
      lb_content.maxLines = linesOf(age);
      lb_content.html = sender + withFaceSize(entry.html, FACE_SIZE);
      bottom -= Math.max(lb_content.height, img_channel.height);
      item.y = Math.max(bottom, 0);
      // The newest line is shown even if it is too tall, held at the top edge. With 50 free, a
      // newest line of 36 leaves 12 after the gap of 2; the next of 22 would start at -10 and is
      // hidden, as are those after it.
      item.visible = !age || bottom >= 0;
      bottom -= 2;
    });
  }

  private openWindow() {
    const { chat, scene, tips } = Global.model;
    if (scene.isInJJC) return void tips.showTip(TIP_NOT_HERE);
    // He wants to answer what he reads here.
    const [newest] = chat.getBriefArr(1);
    // The channel changes only if its list lacks the newest line, so one who reads the merged list
    // stays there.
    if (newest && !chat.getContentArr(chat.curChannel).includes(newest))
      chat.curChannel = newest.sourceData.channel;
    UIManager.show(CHAT, { suspension: this._view });
  }
}
