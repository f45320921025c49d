import { SetType } from '../../../src/core/SetType';
import type { Player } from '../Player';

/** He has switched off what is on for who has never touched it. */
export const hasSwitchedOff = ({ state }: Player, setting: number) =>
  state.setting.some(({ key, value }) => key === String(setting) && value === SetType.state.off);
