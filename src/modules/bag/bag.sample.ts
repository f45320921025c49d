import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { BagExtendTipMediator } from './BagExtendTipMediator';
import { MenuModule } from './menu/MenuModule';

export const windowSamples: WindowSamples = {
  BagExtend: { type: BagExtendTipMediator },
  BagMenu: { type: MenuModule, params: () => [Global.model.props.bagItems[0], { x: 600, y: 300 }] },
  BagWarehouse: { of: UIEnum.BAG, clicks: ['btn_cangku'] },
  BagItemTip: { of: UIEnum.BAG, clicks: ['I0100001'] },
  BagEquipTip: { of: UIEnum.BAG, clicks: ['E0020000'] },
};
