// The rows of the buying page's drop-downs.
import { box, image, label, view } from '../../../kit/display/layout';
import { gap, text } from '../../../ui/theme';
import type { UIComboBoxVo } from '../../../ui/widgets/UIComboBox';

/**
 * BuyUI multiplies this by a number of rows to get the height of an opened drop-down, so rows and
 * lists change together.
 */
export const CHOICE_HEIGHT = gap.thumb;
export const choiceWidths = { type: 130, sort: 191 } as const;

const choice = (width: number) =>
  box({ width, height: CHOICE_HEIGHT }, [
    image({ skin: 'Market/choice.png', width, height: CHOICE_HEIGHT }),
    image({ name: 'img_chosen', skin: 'Common/rowLight.png', width, height: CHOICE_HEIGHT }),
    label({ name: 'lb_choice', ...text.value, x: gap.edge, height: CHOICE_HEIGHT, valign: 'middle' }),
  ]);

/**
 * Two views because the widths differ, 130 and 191; the named parts are the same in both.
 */
const BuyItem1UI = view('ui.modules.Market.BuyItem1UI', choice(choiceWidths.type));
const BuyItem2UI = view('ui.modules.Market.BuyItem2UI', choice(choiceWidths.sort));

/**
 * Typed for the first view, yet it takes rows of the second too, since both are built by choice.
 * Without an entry the row is hidden, and its text and mark are cleared so that nothing of a
 * former entry remains.
 */
function showChoice(row: InstanceType<typeof BuyItem1UI>, entry: UIComboBoxVo | undefined) {
  row.visible = !!entry;
  row.lb_choice.text = entry?.key ?? '';
  row.img_chosen.visible = !!entry?.selected;
}

export class MarketBuyItemTypeRender extends BuyItem1UI {
  set dataSource(entry: UIComboBoxVo | undefined) {
    showChoice(this, entry);
  }
}

export class MarketBuyItemSortRender extends BuyItem2UI {
  set dataSource(entry: UIComboBoxVo | undefined) {
    showChoice(this, entry);
  }
}
