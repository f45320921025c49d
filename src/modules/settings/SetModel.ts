import { ColorUtils } from '../../core/ColorUtils';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { SetType } from '../../core/SetType';
import { readLater } from '../../core/tables/readLater';
import type { SetVo } from './SetVo';
import { settingsTables } from './tables';

const { keys, mainType, subType, state } = SetType;

const rankColors: Record<number, string | undefined> = {
  5: ColorUtils.WHITE_TEXT,
  10: ColorUtils.GREEN_TEXT,
  15: ColorUtils.VIOLET_TEXT,
  20: ColorUtils.YELLOW_TEXT,
  25: ColorUtils.RED_TEXT,
};

/** The player's settings: what he has chosen, else what their rows say. */
export class SetModel extends readLater(settingsTables) {
  /** Switches that a low frame rate has turned on, with what the player had chosen. */
  private readonly _changeByFps = new Map<number, string>();
  /** Marks of the cells of the settings window. */
  private readonly _hongDianList = new Map<string, number>();
  private _initSet = false;

  /**
   * Nothing is heard before this has run. A reconnect brings what the player has chosen; where frames are slow, it waits
   * behind what they have switched on.
   */
  initSet() {
    if (this._initSet) {
      for (const key of this._changeByFps.keys()) {
        if (this.isOn(key)) continue;
        this._changeByFps.set(key, this.getData(key)!);
        this.setting(key, state.on, false);
      }
      return;
    }
    this._initSet = true;
    this.apply(keys.SOUND);
    this.apply(keys.MUSIC);
  }

  // ---------------------------------------------------------------- values

  getData(key: number): string | undefined {
    return Global.model.gameSetting.getData(key) ?? this.SetVo[key]?.defValue;
  }

  isOn(key: number): boolean {
    return this.getData(key) === state.on;
  }

  /** Without a value, the present one is stored and announced again. */
  setting(key: number, value?: string, save = true) {
    // What the player chooses himself is no longer the frame rate's to take back.
    if (save) this._changeByFps.delete(key);
    Global.model.gameSetting.setData(key, value || (this.getData(key) ?? ''), save);
    this.apply(key);
  }

  /** For what the player has just put on: he wants it to be seen. The server learns of it before what follows. */
  reveal(key: number) {
    if (this.isOn(key)) return;
    this.setting(key, state.on);
    Global.model.gameSetting.saveData();
  }

  /** Turns a switch on while frames are slow, or back to what it was. The server does not learn of it. */
  setValueByFps(key: number, on: boolean) {
    const own = this._changeByFps.get(key);
    if (on) {
      this._changeByFps.set(key, own ?? this.getData(key) ?? state.off);
      this.setting(key, state.on, false);
    } else if (this._changeByFps.delete(key)) this.setting(key, own || state.off, false);
  }

  /** Restores the defaults. */
  reset() {
    for (const row of this.rows) if (row.forbidRecover !== 1) this.setting(row.id, row.default);
  }

  /** 1 when all those rows are switched on. */
  totalSetValue(rows: readonly SetVo[]): 0 | 1 {
    return rows.some(({ id }) => Number(this.getData(id)?.split(';')[0]) === 0) ? 0 : 1;
  }

  private apply(key: number) {
    const { music } = Global.model;
    if (key === keys.SOUND) music.setSound(Number(this.getData(key)));
    else if (key === keys.MUSIC) music.setMusic(Number(this.getData(key)));
    else MessageManager.event(EventEnum.GAME_SET, key);
  }

  // ---------------------------------------------------------------- rows, in the order of their keys

  private get rows(): SetVo[] {
    return Object.values(this.SetVo);
  }

  private rowsOf(page: number): SetVo[] {
    return this.rows.filter((row) => row.mainType === page);
  }

  getMainSetData(): SetVo[] {
    return this.rowsOf(mainType.main);
  }

  getDisplaySetData(): SetVo[] {
    return this.rowsOf(mainType.display);
  }

  getPickupSetData(): SetVo[] {
    return this.rowsOf(mainType.pickup);
  }

  /** Where a skill of each job has its switch, he sees that of his own. */
  getBattleSetData(): [fightProtect: SetVo[], autoBuy: SetVo[], autoUstSkill: SetVo[]] {
    const rows = this.rowsOf(mainType.battle);
    const group = (type: number) => rows.filter((row) => row.subType === type);
    const { tabBase, user } = Global.model;
    const isOfHisJob = ({ itemId }: SetVo) => tabBase.tbSkillData[itemId]?.pro === user.data.vocation;
    const skills = group(subType.autoUstSkill);
    const own = skills.filter(isOfHisJob);
    return [group(subType.fightProtect), group(subType.autoBuy), own.length ? own : skills];
  }

  /** What he doesn't want to be cast by itself. */
  get sparedSkills(): string[] {
    const rows = this.rows.filter((row) => row.subType === subType.autoUstSkill && !this.isOn(row.id));
    return rows.map(({ itemId }) => itemId);
  }

  /** The items of the pickup filter, by their kinds. */
  getBattleTypsSet(): SetVo[][] {
    const items = this.rows.filter((row) => row.subType === subType.item);
    const kinds = new Set(items.map((row) => row.typeDescribe));
    return [...kinds].map((kind) => items.filter((row) => row.typeDescribe === kind));
  }

  // ---------------------------------------------------------------- for the window

  getColorByRank(rank: number): string {
    return rankColors[rank] ?? '';
  }

  setHongDian(key: string, value: number) {
    this._hongDianList.set(key, value);
  }

  getHongDian(key: string): number {
    return this._hongDianList.get(key) ?? 0;
  }

  resetHongDian() {
    this._hongDianList.clear();
  }
}
