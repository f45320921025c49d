import { Global } from '../Global';
import { Lang } from '../Lang';
import { Single, single } from '../single';
import type { TbBloodEffect } from '../tables/TbBloodEffect';
import { type EntryCondition, entryCondition } from './entryConditions';
import { requirement } from './requirements';

/** Language entries of the jobs, by their number in the schema. */
const jobNames = [4, 5, 6, 7];

const backgroundMusic: Record<string, () => string | undefined> = {
  createRole: () => 'bgm_chooseRole',
  chooseServer: () => 'bgm_chooseServer',
  map: () => Global.model.scene.currentMapID,
};

/** Questions to the data tables that many features ask: entry conditions, sounds, names and styles. */
export class ConfigModel extends Single {
  static get instance() {
    return single(ConfigModel);
  }

  /**
   * Whether the player meets entry conditions such as "checkLv", each with the parameter at its place: all of
   * them, or any one when `group` names a group. Shows why not, unless told otherwise.
   */
  static checkCondition(
    names: readonly string[],
    params: readonly string[],
    group = '',
    showTip = true,
    ignores: readonly string[] = [],
  ): boolean {
    for (let i = 0; i < names.length; i++) {
      const name = names[i];
      if (!group && ignores.includes(name)) continue;
      const condition = entryCondition(name);
      const param = params[i] ?? '';
      if (!condition || requirement(name)?.(param)) {
        if (group) return true;
      } else if (showTip && condition.refuse) {
        condition.refuse(param);
        return false;
      } else if (!group) {
        if (showTip) Global.model.tips.showCommonTip(refusalText(name, condition, param));
        return false;
      }
    }
    if (!group) return true;
    if (showTip) Global.model.tips.showCommonTip(fill(rowOf(group)?.tipStr, params));
    return false;
  }

  /** The same conditions as a text for the player. */
  static getLimitStr(
    names: readonly string[],
    params: readonly string[],
    group = '',
    ignores: readonly string[] = [],
  ): string {
    const pieces: string[] = [];
    const groupArgs: unknown[] = [];
    names.forEach((name, i) => {
      if (ignores.includes(name)) return;
      const condition = entryCondition(name);
      const param = params[i] ?? '';
      const args = condition?.viewArgs?.(param) ?? [];
      const piece = condition?.view?.(param) ?? fill(rowOf(name)?.viewStr, args);
      groupArgs.push(...args);
      if (piece) pieces.push(piece);
    });
    return group ? fill(rowOf(group)?.viewStr, groupArgs) : pieces.join(',');
  }

  static getJobName(job: number): string {
    return job in jobNames ? Lang.get(jobNames[job]) : '';
  }

  /** "createRole", "chooseServer" or "map". */
  static playGameBgm(kind: string) {
    const sound = Global.model.tabBase.tbSoundVoData[backgroundMusic[kind]?.() ?? ''];
    if (sound) Global.model.music.playBgmMusic(sound.res);
  }

  /** "skill" and "monsterDie" with an id, "transfer", or the key of a row of the sound table. */
  static playGameSound(kind: string, param: string | number = '') {
    const sounds = Global.model.tabBase.tbSoundVoData;
    const sound = sounds[soundKey(kind, param)] ?? (kind === 'transfer' ? sounds.tranfer : undefined);
    if (!sound || (Global.moduleIsShow && sound.par === 1)) return;
    Global.model.music.playSound(sound.res, 1, sound.type > 0 ? String(sound.type) : '', sound.cd);
  }

  /** The style of the numbers that rise over a hit of that kind. */
  atkEffectVo(kind: number): TbBloodEffect | undefined {
    return Global.model.tabBase.tbBloodEffectData[kind];
  }

  serachatkEffectType(kind: number): boolean {
    return !!this.atkEffectVo(kind);
  }
}

function soundKey(kind: string, param: string | number): string {
  // The tables spell it so.
  if (kind === 'transfer') return `tranfer_${Global.model.scene.currentMapID}`;
  return kind === 'skill' || kind === 'monsterDie' ? `${kind}_${param}` : kind;
}

function rowOf(name: string) {
  return Global.model.tabBase.tbMapEnterConditionData[name];
}

function refusalText(name: string, condition: EntryCondition, param: string): string {
  if (condition.hasNoTip) return '';
  return fill(rowOf(name)?.tipStr, condition.tipArgs?.(param) ?? condition.viewArgs?.(param) ?? []);
}

function fill(text: string | undefined, args: readonly unknown[]): string {
  return Lang.formatContent(text ?? '', [...args]);
}
