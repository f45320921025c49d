import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import type { Node, PointerInput } from '../../../kit/display/Node';
import { gap } from '../../../ui/theme';
import type { ChatUIVo } from '../ChatUIVo';
import { ChatMainItemBUI } from './ChatItemUI';

/** Between a bubble's edge and its text. */
const PADDING = { x: 14, y: 10 };
const WIDEST_TEXT = 330;

/** What a player wrote: head, name and a bubble as large as the text. The player's own stand on the right. */
export class ChatMainItemB extends ChatMainItemBUI {
  constructor(private readonly entry: ChatUIVo) {
    super();
    const { box_head, img_head, img_channel, lb_name, img_bubble, lb_content } = this;
    img_head.skin = Global.model.user.getroleicon(entry.sourceData.sex, entry.sourceData.vocation);
    img_channel.skin = entry.channelIcon;
    lb_name.html = entry.senderHtml + entry.whenHtml;
    lb_content.width = WIDEST_TEXT;
    lb_content.html = entry.html;
    lb_content.width = Math.ceil(lb_content.textWidth) + 1;
    if (entry.isMine) img_bubble.skin = 'Chat/bubbleOwn.png';
    img_bubble.size(lb_content.width + 2 * PADDING.x, lb_content.height + 2 * PADDING.y);
    this.height = img_bubble.y + img_bubble.height;

    const beside = box_head.width + gap.item;
    this.place(box_head, 0);
    this.place(img_channel, beside);
    this.place(lb_name, beside + img_channel.width + gap.tight);
    this.place(img_bubble, beside);
    lb_content.x = img_bubble.x + PADDING.x;

    lb_content.on('link', this, (link: string) =>
      MessageManager.event(EventEnum.CHAT_CLICK_LINK, link, entry),
    );
    box_head.on('click', this, this.headClicked);
  }

  /** At that distance from the speaker's side. */
  private place(node: Node, distance: number) {
    node.x = this.entry.isMine ? this.width - distance - node.width : distance;
  }

  private headClicked(input: PointerInput) {
    if (this.entry.isMine) return;
    // On the stage it would close the menu that it opens.
    input.stopPropagation();
    MessageManager.event(EventEnum.CHAT_CLICK_HEAD, this, this.entry);
  }
}
