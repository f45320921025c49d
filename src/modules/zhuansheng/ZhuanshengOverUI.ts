/*
 * Lays out a dialog of fixed size, whose `btn_zhuansheng` is the property that the mediator binds
 * its click to.
 */
import { box, dialog, image, label } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';

/**
 * The picture ends at 46 + 280 = 326, and the text starts just below it, at 328.
 */
export const ZhuanshengOverUI = dialog(
  'ui.modules.ZhuanSheng.ZhuanshengOverUI',
  box({ width: 412, height: 450 }, [
    dialogFrame('ZhuanShengPz/title.png'),
    image({ skin: 'ZhuanShengPz/token.png', centerX: 0, y: 46, width: 280, height: 280 }),
    label({ ...text.value, text: '持有此令牌者可以开启神圣的转生之旅', y: 328, width: 412, align: 'center' }),
    mainButton({ name: 'btn_zhuansheng', label: '开启转生', centerX: 0, bottom: dialogInset.bottom }),
  ]),
);
