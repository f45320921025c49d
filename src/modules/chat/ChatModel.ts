import { create } from '@bufbuild/protobuf';
import { ChatChannelMessageSchema } from '#proto/chat';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { checkIdEnoughByStr } from '../../core/helpers/requirements';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { single } from '../../core/single';
import { readLater } from '../../core/tables/readLater';
import type { Node } from '../../kit/display/Node';
import { warnMissing } from '../../kit/host/warnMissing';
import { AppModule } from '../../ui/AppModule';
import type { MapCfgClientVo } from '../../world/scene/MapCfgClientVo';
import { ChatEnum } from './ChatEnum';
import { type ChatLine, ChatUIVo } from './ChatUIVo';
import { chatTables, type ChatVoA, gainTemplates } from './tables';
import { closedBecause, intervalOf, isHighEnough, KEPT_LINES, levelsOf, type Settings } from './terms';

const { ALL, SYSTEM, FAMILY, TEAM, SECRET, MESSAGE } = ChatEnum.CHANNEL;

const TEXT_SYSTEM = 2124;
const TEXT_NO_TARGET = 2135;
const TEXT_MESSAGE = 2143;
const TEXT_NO_FAMILY = 2144;
const TEXT_LEVEL = 3214;
const TEXT_NO_TEAM = 3215;

const settings: Settings = (key) => Global.model.user.getGameSetVo(key)?.value;
const briefChat = async () => (await import('./ChatBriefMediator')).ChatBriefMediator;

const isSame = (a: ChatLine, b: ChatLine) =>
  a.time === b.time &&
  a.senderId === b.senderId &&
  a.targetId === b.targetId &&
  a.content === b.content &&
  a.chatId === b.chatId &&
  a.chatIdParams.join() === b.chatIdParams.join();

/** The lines of all channels, and who may write in which. */
export class ChatModel extends readLater(chatTables) {
  static get instance(): ChatModel {
    return single(ChatModel);
  }

  readonly msgLimitCount = KEPT_LINES;
  /** Lifts every limit of the input. */
  isOpenChat = false;
  curChannel: number = ALL;
  /** Whom the private page writes to. */
  targetId = '';
  targetName = '';
  /** The player has just chosen him, so what was begun to another gives way. */
  isTargetChosen = false;
  /** Private lines, by the other player's id. */
  readonly secretMsg = new Map<string, ChatUIVo[]>();

  private readonly _lists = new Map<number, ChatUIVo[]>();
  private _mapData: Record<string, MapCfgClientVo | undefined> | undefined;

  // ---------------------------------------------------------------- channels

  getChannelArr(): ChatVoA[] {
    return Object.values(this.channels)
      .filter(({ type }) => this.isChannelOpen(type))
      .sort((a, b) => a.id - b.id);
  }

  isInAllMsg(channel: number): boolean {
    return channel !== MESSAGE && this.isChannelOpen(channel);
  }

  private isChannelOpen(channel: number): boolean {
    const row = this.channels[channel];
    return !!row && row.forceClose !== 1 && checkIdEnoughByStr(row.visibleCondition, row.visibleParam);
  }

  /** Whether the player may not write there, and why. */
  getIputLimit(channel: number): { limit: boolean; info: string } {
    const reason = closedBecause(Global.serverTime, settings) ?? this.whyNot(channel);
    return { limit: reason !== undefined, info: reason ?? '' };
  }

  private whyNot(channel: number): string | undefined {
    const { user, team } = Global.model;
    if (channel === SYSTEM) return Lang.get(TEXT_SYSTEM);
    if (channel === MESSAGE) return Lang.get(TEXT_MESSAGE);
    if (!isHighEnough({ lv: user.lv, vipLv: user.data.vipLv }, channel, settings)) {
      const [lv, vipLv = ''] = levelsOf(channel, settings);
      return Lang.get(TEXT_LEVEL, lv, vipLv);
    }
    if (channel === SECRET && !this.targetId) return Lang.get(TEXT_NO_TARGET);
    if (channel === FAMILY && !user.data.commonData.familyId) return Lang.get(TEXT_NO_FAMILY);
    if (channel === TEAM && !team.myTeamList.length) return Lang.get(TEXT_NO_TEAM);
    return undefined;
  }

  /** Seconds between two lines; 0 where nobody writes. */
  getInterval(channel: number): number {
    return intervalOf(channel, settings);
  }

  // ---------------------------------------------------------------- lines

  /** Oldest first. */
  getContentArr(channel: number): readonly ChatUIVo[] {
    return this._lists.get(channel) ?? [];
  }

  /** Keeps a line that has just been said, and answers whether it did. */
  addMsg(line: ChatLine): boolean {
    if (!this.isWanted(line)) return false;
    // What may have gone into a dead connection is told again.
    if (line.channel === SECRET && this.isKnown(line)) return false;
    const entry = new ChatUIVo(line);
    for (const list of this.listsFor(line)) this.append(list, entry);
    if (line.channel === SECRET && line.senderId) this.addSecret(entry);
    return true;
  }

  /** Sorts earlier lines in among those that are known. */
  addHistory(lines: readonly ChatLine[]) {
    for (const line of lines.filter((one) => this.isWanted(one))) {
      if (this.isKnown(line)) continue;
      const entry = new ChatUIVo(line);
      const lists = this.listsFor(line);
      if (line.channel === SECRET) lists.push(this.talkOf(line));
      for (const list of lists) {
        list.splice(list.findLastIndex(({ sourceData }) => sourceData.time <= line.time) + 1, 0, entry);
        this.trim(list);
      }
    }
  }

  /** A private talk is kept longer than its lines stay in the channel. */
  private isKnown(line: ChatLine): boolean {
    const entries = line.channel === SECRET ? this.talkOf(line) : this.getContentArr(line.channel);
    return entries.some(({ sourceData }) => isSame(sourceData, line));
  }

  /** The player has changed his guild or team: what was said in the old one is no business of the new one. */
  forget(channel: number) {
    for (const [id, list] of this._lists)
      this._lists.set(
        id,
        list.filter(({ sourceData }) => sourceData.channel !== channel),
      );
  }

  private isWanted({ chatId, content, senderId, senderName }: ChatLine): boolean {
    if (chatId && !this.templates[chatId]) warnMissing('text', `chat_2 ${chatId}`);
    if (chatId ? !this.templates[chatId] : !content) return false;
    return !senderId || !Global.model.friends.isInMyBlacklist(senderId, senderName);
  }

  private listsFor({ channel }: ChatLine): ChatUIVo[][] {
    return (this.isInAllMsg(channel) ? [channel, ALL] : [channel]).map((one) => this.listOf(one));
  }

  private listOf(channel: number): ChatUIVo[] {
    if (!this._lists.has(channel)) this._lists.set(channel, []);
    return this._lists.get(channel)!;
  }

  private append(list: ChatUIVo[], entry: ChatUIVo) {
    list.push(entry);
    this.trim(list);
  }

  private trim(list: unknown[]) {
    if (list.length > this.msgLimitCount) list.shift();
  }

  // ---------------------------------------------------------------- private lines

  private talkOf({ senderId, targetId }: ChatLine): ChatUIVo[] {
    const partner = senderId === Global.model.user.id ? targetId : senderId;
    if (!this.secretMsg.has(partner)) this.secretMsg.set(partner, []);
    return this.secretMsg.get(partner)!;
  }

  private addSecret(entry: ChatUIVo) {
    const { sourceData: line } = entry;
    this.append(this.talkOf(line), entry);
    if (entry.isMine) return;
    this.targetId = line.senderId;
    this.targetName = line.senderName;
    Global.model.friends.setHasNewMsg(line.senderId, true);
  }

  getSecretMsgById(partnerId: string): readonly ChatUIVo[] {
    return this.secretMsg.get(partnerId) ?? [];
  }

  /** What a private line begins with in the input. */
  formatSecretChat(): string {
    return this.targetName ? `/${this.targetName} ` : '';
  }

  /** The words behind the name in a text that begins as `formatSecretChat` writes it; false for any other. */
  parseSecretFormat(text: string): string | false {
    const prefix = this.formatSecretChat();
    return !!prefix && text.startsWith(prefix) && text.slice(prefix.length);
  }

  // ---------------------------------------------------------------- gains

  /** Notes a gain of an item or of money, or with a count below 0 a loss. */
  channelMessagePush({ id, count }: { readonly id: string; readonly count: number }) {
    if (!count) return;
    const amount = String(Math.abs(count));
    const told =
      id === GameEnum.ID_GOD_POWER
        ? { chatId: count > 0 ? gainTemplates.gloryGained : gainTemplates.gloryLost, chatIdParams: [amount] }
        : { chatId: count > 0 ? gainTemplates.gained : gainTemplates.lost, chatIdParams: [id, amount] };
    const line = create(ChatChannelMessageSchema, { channel: MESSAGE, time: Global.serverTime, ...told });
    this.append(this.listOf(MESSAGE), new ChatUIVo(line));
    MessageManager.event(EventEnum.CHAT_ADD_MESSAGE_MSG);
  }

  formatChannelMessageMsg(): readonly ChatUIVo[] {
    return this.getContentArr(MESSAGE);
  }

  // ---------------------------------------------------------------- texts and links

  /** Maps by their `chatId`. */
  get mapData(): Record<string, MapCfgClientVo | undefined> {
    const maps = () => Object.values(Global.model.scene.mapCfgClient).filter(({ chatId }) => chatId);
    return (this._mapData ??= Object.fromEntries(maps().map((map) => [map.chatId, map])));
  }

  /** The map that a link names. */
  getMap(id: string): MapCfgClientVo | undefined {
    return this.mapData[id] ?? Global.model.scene.mapCfgClient[id];
  }

  // ---------------------------------------------------------------- the brief chat

  /** The last lines of the current channel, and of those that speak to him and his own: they reach him whatever he reads. */
  getBriefArr(count: number): ChatUIVo[] {
    const channels = [this.curChannel, SECRET, FAMILY, TEAM];
    const heard = new Set(channels.flatMap((one) => this.getContentArr(one).slice(-count)));
    return [...heard].sort((a, b) => a.sourceData.time - b.sourceData.time).slice(-count);
  }

  /** Fills the host with the last lines. In style 1 they bring a ground of their own. */
  showBrief(host: Node, style: 0 | 1 = 0) {
    void briefChat().then((type) => AppModule.getInstance().showView(type, [host, style]));
  }
}
