import type { ChatChannelMessage } from '#proto/chat';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { midnightOf } from '../../core/helpers/days';
import { StringUtils } from '../../core/helpers/StringUtils';
import { color } from '../../ui/theme';
import { ChatEnum } from './ChatEnum';
import { lineMarkup, templateMarkup } from './chatMarkup';
import { plainText } from './tokens';

const { ITEMA, ITEMB } = ChatEnum.ITEM_TYPE;

/** A line as it is pushed, or comes with the history. */
export type ChatLine = Omit<ChatChannelMessage, '$typeName'>;

/** A line as lists show it. */
export class ChatUIVo {
  readonly itemType: typeof ITEMA | typeof ITEMB;
  private _html: string | undefined;

  constructor(readonly sourceData: ChatLine) {
    this.itemType = sourceData.chatId || !sourceData.senderId ? ITEMA : ITEMB;
  }

  get isMine(): boolean {
    return this.sourceData.senderId === Global.model.user.id;
  }

  get channelIcon(): string {
    return `assets/ui/chat/channel${this.sourceData.channel}.png`;
  }

  /** VIP level and name, as rich text; empty for a line of the system. */
  get senderHtml(): string {
    if (this.itemType === ITEMA) return '';
    const { vipLv, senderName, serverId, channel } = this.sourceData;
    const server = channel === ChatEnum.CHANNEL.CROSS ? `[${serverId}]` : '';
    const name = StringUtils.color(plainText(server + senderName), this.isMine ? color.urgent : color.link);
    return vipLv > 0 ? `${StringUtils.color(`<b>侠名${vipLv}</b>`, color.gold)} ${name}` : name;
  }

  /** Day and hour of a private line that is not of today: a talk outlasts the visit. As rich text. */
  get whenHtml(): string {
    const { channel, time } = this.sourceData;
    if (channel !== ChatEnum.CHANNEL.SECRET || time >= midnightOf(Global.serverTime)) return '';
    return ` ${StringUtils.color(DateUtils.dateFormat('M-D h:m', time), color.caption)}`;
  }

  /** What was said, as rich text. */
  get html(): string {
    return (this._html ??= this.makeHtml());
  }

  private makeHtml(): string {
    const { content, chatId, chatIdParams, status } = this.sourceData;
    if (this.itemType === ITEMB) return lineMarkup(content, true);
    if (!chatId) return status ? content : lineMarkup(content, false);
    return templateMarkup(Global.model.chat.templates[chatId]?.content ?? '', chatIdParams);
  }
}
