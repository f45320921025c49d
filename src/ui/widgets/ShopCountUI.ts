import { box, label, view } from '../../kit/display/layout';
import { gap, text } from '../theme';
import { stepper } from './controls';
import { price } from './Price';

const caption = { ...text.caption, valign: 'middle' } as const;
const VALUE_X = 60;

/** How many, and for how much. `box_count` moves up where there is no limit to tell. */
export const ShopCountUI = view(
  'ui.tips.ShopCountUI',
  box({ width: 276, height: 118 }, [
    box({ name: 'box_limit', height: 32 }, [
      label({ name: 'lb_limitName', ...caption, text: '每日限购：', height: gap.line }),
      label({ name: 'lb_limit', ...caption, text: '3/5', x: 102, height: gap.line }),
    ]),
    box({ name: 'box_count', y: 32, width: 276, height: 86 }, [
      label({ ...caption, text: '数量：', height: gap.thumb }),
      stepper({ name: 'numBar', x: VALUE_X }),
      label({ ...caption, text: '价格：', y: 52, height: gap.line }),
      price({ name: 'price', x: VALUE_X + 6, y: 52 }),
    ]),
  ]),
);
