import { names, str, u16, u32, u8 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A channel. */
export class ChatVoA extends record({
  /** Its place among the tabs. */
  id: u32,
  /** One of `ChatEnum.CHANNEL`. */
  type: u8,
  /** Conditions and their parameters, with ";" between them; all must hold. */
  visibleCondition: str,
  visibleParam: str,
  channel_name: str,
  /** 1 closes it for everybody. */
  forceClose: u8,
}) {
  /** Of the private channel: the level and the VIP level that may write, and the seconds between two lines. */
  declare inputLimit?: { readonly conditionParam: readonly number[]; readonly interval: number };
}

/** A line of the system, which travels as its id and parameters. */
export class ChatTemplateVo extends record({
  id: u16,
  /** Rich text. "{item}", "{map}", "{player}", "{link}" and "{team}" become links; any other placeholder is text. */
  content: str,
}) {}

/** A round of the announcements that scroll through the chat window's head. */
export class GmContentVo extends record({
  id: u8,
  /** The pause after it, in hundredths of a second. */
  time: u32,
  /** Numbers of texts, with "," between them. */
  content: names('text', str),
  sort: u8,
}) {}

export const chatTables = {
  channels: byKey('chat_1', ChatVoA, 'type'),
  templates: byKey('chat_2', ChatTemplateVo),
  gmContentData: byKey('unlike_gmcontent_1', GmContentVo),
};

/** The templates of the client's own log. */
export const gainTemplates = { gained: 1, lost: 2, gloryGained: 28, gloryLost: 29 } as const;
