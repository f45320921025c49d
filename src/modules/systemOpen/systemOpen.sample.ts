import type { WindowSamples } from '../../app/gallery/windowSamples';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { OpenType } from '../../core/tables/TbSysOpen';
import { SYS_OPEN } from './terms';

const popup = (kind: number) => ({
  of: SYS_OPEN,
  params() {
    Global.model.systemPrem.curActSysID = GameEnum.ID_BAG;
    return kind;
  },
});

export const windowSamples: WindowSamples = {
  [SYS_OPEN]: popup(OpenType.ICON),
  SysOpenAvatar: popup(OpenType.AVATAR),
  // It goes by itself, too soon for who looks round.
  SysOpenPet: { ...popup(OpenType.PET), withoutRealm: true },
};
