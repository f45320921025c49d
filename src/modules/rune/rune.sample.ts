/*
 * Lists the rune windows for the gallery, each with its mediator or the window it belongs to.
 * Parameters are functions, so the models are read when one is called, not on import.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { RuneDetailMediator } from './RuneDetailMediator';
import { RuneItemListMediator } from './RuneItemListMediator';
import { RuneResolveMediator } from './RuneResolveMediator';
import { RUNE } from './terms';

export const windowSamples: WindowSamples = {
  RuneChoice: { type: RuneItemListMediator, params: () => Global.model.rune.slots[0] },
  RuneDetail: { type: RuneDetailMediator },
  RuneResolve: { type: RuneResolveMediator },
  // Two more places stand open, and empty.
  RuneOpenPlaces: {
    of: RUNE,
    withoutRealm: true,
    // `void` makes this return undefined: the call is there for its assignment.
    params: () => void (Global.model.user.userData!.fuwentaMaxIndex = 12),
  },
};
