import { CS36_CommonSettingUpdateSchema } from '#proto/common';
import type { EventData, EventName, PlainEvent } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { MINUTE } from '../../core/timeUnits';
import { storage } from '../../kit/host/Storage';
import { timer } from '../../kit/time/Timer';
import { ClientSocket } from '../../net/ClientSocket';
import { LoginProxy } from '../../net/login/LoginProxy';

/** Milliseconds from the last change to the message that saves them all. */
const SAVE_DELAY = 1000;

/** Where the page leaves to its next visit what the server may have missed, and for how long that counts. */
const LEFT = 'unsavedSettings';
const FRESH = 5 * MINUTE;

type Entry = readonly [key: number, value: string];

interface Left {
  playerId: string;
  until: number;
  entries: Entry[];
}

/** Texts by number that the server keeps for the player: the settings, and the notes of other features. */
export class GameSettingManager {
  private readonly _data = new Map<number, string>();
  /** Changed since the last save, in the order of their first change. */
  private readonly _curSaveKey = new Set<number>();
  /** What is on its way to the server, by key. */
  private readonly _unconfirmed = new Map<number, Entry>();

  getData(key: number): string | undefined {
    return this._data.get(key) || undefined;
  }

  /** Takes what the server has kept. What it has missed while the connection was down stays, and is sent again. */
  setDatas(list: readonly { key: string; value: string }[], event?: PlainEvent) {
    const kept = new Map(list.map(({ key, value }) => [Number(key), value]));
    const lost = [...new Map([...leftBefore(), ...this._unconfirmed.values()])].filter(
      ([key, value]) => value !== (kept.get(key) ?? ''),
    );
    this._unconfirmed.clear();
    for (const [key, value] of [...kept, ...lost]) if (!this._curSaveKey.has(key)) this._data.set(key, value);
    this.sendGameSettingUpdate(lost);
    if (event) MessageManager.event(event);
  }

  setData<K extends EventName = PlainEvent>(
    key: number,
    value: string,
    save = true,
    event?: K,
    ...data: EventData[K]
  ) {
    this._data.set(key, value);
    if (event) MessageManager.event(event, ...data);
    if (!save) return;
    timer.once(SAVE_DELAY, this, this.saveData);
    this._curSaveKey.add(key);
  }

  /** Forgets everything, here and on the server. */
  resetGameSet() {
    for (const key of this._data.keys()) {
      this._data.set(key, '');
      this._curSaveKey.add(key);
    }
    this.saveData();
  }

  /** Sends what has changed, now. */
  saveData() {
    const keys = [...this._curSaveKey];
    this._curSaveKey.clear();
    this.sendGameSettingUpdate(keys.map((key) => [key, this._data.get(key) ?? '']));
  }

  /** The page may end here, and what it sends with its last breath be lost. */
  leave() {
    this.saveData();
    const left: Left = {
      playerId: Global.model.user.id,
      until: Date.now() + FRESH,
      entries: [...this._unconfirmed.values()],
    };
    if (left.entries.length) storage.set(LEFT, JSON.stringify(left));
  }

  /** It has not ended: from now on it knows better. */
  comeBack() {
    storage.remove(LEFT);
  }

  private sendGameSettingUpdate(entries: readonly Entry[]) {
    if (!entries.length) return;
    for (const entry of entries) this._unconfirmed.set(entry[0], entry);
    const setting = entries.map(([key, value]) => ({ key: String(key), value }));
    ClientSocket.send(CS36_CommonSettingUpdateSchema, { setting });
    // Sent again after a later login, it would undo what he has changed elsewhere since.
    LoginProxy.instance.whenAnswered((isAnswered) => isAnswered && this.confirm(entries));
  }

  /** A later change of the same setting may still be under way. */
  private confirm(entries: readonly Entry[]) {
    for (const entry of entries)
      if (this._unconfirmed.get(entry[0]) === entry) this._unconfirmed.delete(entry[0]);
  }
}

/** What this player's last visit may have sent in vain. */
function leftBefore(): Left['entries'] {
  const left = storage.get(LEFT);
  if (!left) return [];
  storage.remove(LEFT);
  const { playerId, until, entries } = JSON.parse(left) as Left;
  return playerId === Global.model.user.id && Date.now() < until ? entries : [];
}
