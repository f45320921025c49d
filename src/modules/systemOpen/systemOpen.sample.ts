import type { WindowSamples } from '../../app/gallery/windowSamples';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { OpenType } from '../../core/tables/TbSysOpen';
import { UIEnum } from '../../ui/UIEnum';

const popup = (kind: number) => ({
  of: UIEnum.SYS_OPEN,
  params() {
    Global.model.systemPrem.curActSysID = GameEnum.ID_BAG;
    return kind;
  },
});

export const windowSamples: WindowSamples = {
  [UIEnum.SYS_OPEN]: popup(OpenType.ICON),
  SysOpenAvatar: popup(OpenType.AVATAR),
};
