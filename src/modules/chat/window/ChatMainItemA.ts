/*
 * Fills a plain line from its entry and passes a click on a link on as an event, together with the
 * entry, for the page to follow.
 */
import { EventEnum } from '../../../core/EventEnum';
import { MessageManager } from '../../../core/MessageManager';
import type { ChatUIVo } from '../ChatUIVo';
import { ChatMainItemAUI } from './ChatItemUI';

/** A line of the system. */
export class ChatMainItemA extends ChatMainItemAUI {
  constructor(entry: ChatUIVo) {
    super();
    const { img_channel, lb_content } = this;
    img_channel.skin = entry.channelIcon;
    lb_content.html = entry.html;
    lb_content.on('link', this, (link: string) =>
      MessageManager.event(EventEnum.CHAT_CLICK_LINK, link, entry),
    );
    // ChatPanel stacks cells by their height, so it must be final here; a low text still gets the
    // icon's 22.
    this.height = Math.max(lb_content.height, img_channel.height);
  }
}
