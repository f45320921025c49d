import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { BagExtendTipMediator } from './BagExtendTipMediator';
import { MenuModule } from './spare/MenuModule';

const commands = ['@item I0100001'];

export const windowSamples: WindowSamples = {
  BagExtend: { type: BagExtendTipMediator },
  BagMenu: {
    type: MenuModule,
    commands,
    needsRealm: true,
    params: () => [Global.model.props.bagItems[0], { x: 600, y: 300 }],
  },
  BagWarehouse: { of: UIEnum.BAG, clicks: ['btn_cangku'] },
  BagItemTip: { of: UIEnum.BAG, commands, clicks: ['I0100001'] },
  BagEquipTip: { of: UIEnum.BAG, commands: ['@item E0020000'], clicks: ['E0020000'] },
};
