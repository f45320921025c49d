/*
 * Lays out the notice of gained levels: a centred picture, and the count centred in a field 110
 * wide that begins at 234.
 */
import { box, fontClip, image, view } from '../../kit/display/layout';

export const RoleUpgradeUI = view(
  'ui.modules.RoleUpgradeUI',
  box({ width: 432, height: 65 }, [
    image({ name: 'img_text', skin: 'assets/ui/module/common/UpgradeFont.png', centerX: 0, centerY: 0 }),
    fontClip({
      name: 'fc_num',
      skin: 'assets/ui/module/common/UpgradeNum.png',
      sheet: '0123456789',
      value: 1,
      align: 'center',
      x: 234,
      width: 110,
      centerY: 0,
    }),
  ]),
);
