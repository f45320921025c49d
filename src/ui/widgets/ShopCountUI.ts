import { box, label, view } from '../../kit/display/layout';
import { gap, text } from '../theme';
import { pricedCount } from './Price';

const caption = { ...text.caption, valign: 'middle' } as const;

/** How many, and for how much. `box_count` moves up where there is no limit to tell. */
export const ShopCountUI = view(
  'ui.tips.ShopCountUI',
  box({ width: 276, height: 118 }, [
    box({ name: 'box_limit', height: 32 }, [
      label({ name: 'lb_limitName', ...caption, text: '每日限购：', height: gap.line }),
      label({ name: 'lb_limit', ...caption, text: '3/5', x: 102, height: gap.line }),
    ]),
    pricedCount({ name: 'box_count', y: 32 }, 'price'),
  ]),
);
