import type { Pictures } from '../Picture';
import { pictures as ActivityTrack } from './ActivityTrack';
import { pictures as Bag } from './Bag';
import { pictures as ButtonTitle } from './ButtonTitle';
import { pictures as CombatText } from './CombatText';
import { pictures as Common } from './Common';
import { pictures as GameMain } from './GameMain';
import { pictures as LoginGame } from './LoginGame';
import { pictures as NewGameMain } from './NewGameMain';
import { pictures as prevLoad } from './prevLoad';
import { pictures as Start } from './Start';
import { pictures as Tipscommon } from './Tipscommon';

/** Pictures drawn for their atlas. Whatever else a layout names is drawn from its name (see imagine.ts). */
export const atlases: Record<string, Pictures> = {
  ActivityTrack,
  Bag,
  ButtonTitle,
  CombatText,
  Common,
  GameMain,
  LoginGame,
  NewGameMain,
  prevLoad,
  Start,
  Tipscommon,
};
