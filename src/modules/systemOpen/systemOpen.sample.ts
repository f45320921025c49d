/*
 * Supplies the gallery with parameters for the opening window and its popups. The popups read
 * `curActSysID` from the model when they open, so `params` has to be called before a window is
 * shown.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { OpenType } from '../../core/tables/TbSysOpen';
import type { WindowClass } from '../../ui/UIBase';
import { SysOpenAvatarMediator } from './popups/SysOpenAvatarMediator';
import { SysOpenIconMediator } from './popups/SysOpenIconMediator';
import { SysOpenPetMediator } from './popups/SysOpenPetMediator';
import { SYS_OPEN } from './terms';

/**
 * Prepares the model and hands `kind` back, so one function serves as preparation and as
 * parameter.
 */
function open(kind?: number) {
  Global.model.systemPrem.curActSysID = GameEnum.ID_BAG;
  return kind;
}

const popup = (type: WindowClass) => ({ type, params: open });

/**
 * `SYS_OPEN` is given its kind outright, so it does not depend on the `openType` of the bag's row.
 */
export const windowSamples: WindowSamples = {
  // Nothing itself: it shows one of the others.
  [SYS_OPEN]: { params: () => open(OpenType.ICON) },
  SysOpenIcon: popup(SysOpenIconMediator),
  SysOpenAvatar: popup(SysOpenAvatarMediator),
  // It goes by itself, too soon for who looks round.
  SysOpenPet: { ...popup(SysOpenPetMediator), withoutRealm: true },
};
