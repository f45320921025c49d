import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import type { SlotLevels } from '../SlotLevels';

/** What tells strengthening from casting souls. */
export interface LevelTab {
  levels(): SlotLevels;
  send(rebirths: number, slot: number): void;
  readonly result: typeof EventEnum.STRENG_RESULT | typeof EventEnum.CastingSoul_RESULT;
  /** One request at a time, and the guide may press the button. */
  readonly isGuided: boolean;
  readonly stage: string;
  readonly button: string;
  /** Texts: what a level is called, and a tier of a suit. */
  readonly levelText: number;
  readonly tierText: number;
  readonly rulesTip: number;
  /** On a slot's cell. */
  note(lv: number): string;
  /** Behind the level's name. */
  capNote(cap: number): string;
  /** A rebirth level's tab tells when all its slots are at their caps. */
  readonly marksMax: boolean;
  /** How many of a tier's attributes are listed. */
  readonly tierLines: number;
}

const TEXT_CAP = 3782;

export const levelTabs: readonly LevelTab[] = [
  {
    levels: () => Global.model.equipStrengThen.strengthening,
    send: (rebirths, slot) => Global.model.equipStrengThenProxy.equipstreng(rebirths, slot),
    result: EventEnum.STRENG_RESULT,
    isGuided: true,
    stage: 'bigImage/Forging/bg_strengthen.jpg',
    button: '强 化',
    levelText: 3781,
    tierText: 3071,
    rulesTip: 522,
    note: (lv) => `+${lv}`,
    capNote: (cap) => `（${Lang.get(TEXT_CAP)}+${cap}）`,
    marksMax: false,
    tierLines: 1,
  },
  {
    levels: () => Global.model.equipStrengThen.castingSoul,
    send: (rebirths, slot) => Global.model.equipStrengThenProxy.castingSoul(rebirths, slot),
    result: EventEnum.CastingSoul_RESULT,
    isGuided: false,
    stage: 'bigImage/Forging/bg_castingSoul.jpg',
    button: '铸 魂',
    levelText: 3806,
    tierText: 3900,
    rulesTip: 819,
    note: (lv) => (lv ? `+${lv}` : ''),
    capNote: () => '',
    marksMax: true,
    tierLines: Infinity,
  },
];
