/*
 * Lays out the page of blessings from one altar view that is embedded twice, as money and as exp.
 * Banner and labels are empty here; whoever creates the page fills them by their names.
 */
import { box, embed, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { priced } from '../../ui/widgets/Price';

const WIDTH = 521;
/**
 * A label needs the altar's full width for its words to stand in the middle.
 */
const centred = { width: WIDTH, align: 'center' } as const;

/**
 * The banner takes the upper 350 pixels, and the labels follow at 368, 410 and 442.
 */
export const AltarUI = view(
  'ui.modules.Bless.AltarUI',
  box({ width: WIDTH, height: pageSize.height }, [
    image({ skin: 'Common/panel.png', width: WIDTH, height: pageSize.height }),
    image({ name: 'img_banner', width: WIDTH, height: 350 }),
    label({ name: 'lb_yield', ...text.title, ...centred, y: 368 }),
    label({ name: 'lb_note', ...text.hint, ...centred, y: 410 }),
    label({ name: 'lb_left', ...text.body, ...centred, y: 442 }),
    priced(
      { centerX: 0, bottom: gap.edge },
      { name: 'price', caption: '香火：' },
      mainButton({ name: 'btn_bless', singleClick: true }),
    ),
  ]),
);

/**
 * The first altar stays at the left edge, and right: 0 puts the second at the other.
 */
export const BlessUI = view(
  'ui.modules.Bless.BlessUI',
  box(pageSize, [embed(AltarUI, { name: 'money' }), embed(AltarUI, { name: 'exp', right: 0 })]),
);
