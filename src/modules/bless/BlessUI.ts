import { box, embed, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { price } from '../../ui/widgets/Price';

const WIDTH = 521;
const centred = { width: WIDTH, align: 'center' } as const;

export const AltarUI = view(
  'ui.modules.Bless.AltarUI',
  box({ width: WIDTH, height: pageSize.height }, [
    image({ skin: 'Common/panel.png', width: WIDTH, height: pageSize.height }),
    image({ name: 'img_banner', width: WIDTH, height: 350 }),
    label({ name: 'lb_yield', ...text.title, ...centred, y: 374 }),
    label({ name: 'lb_note', ...text.hint, ...centred, y: 418 }),
    label({ name: 'lb_left', ...text.body, ...centred, y: 452 }),
    price({ name: 'price', caption: '香火：', right: 356, y: 511 }),
    mainButton({ name: 'btn_bless', singleClick: true, centerX: 0, y: 500 }),
  ]),
);

export const BlessUI = view(
  'ui.modules.Bless.BlessUI',
  box(pageSize, [embed(AltarUI, { name: 'money' }), embed(AltarUI, { name: 'exp', right: 0 })]),
);
