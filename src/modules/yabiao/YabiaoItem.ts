/*
 * Draws one cart as a card: its picture, its name and its two awards. The layout is made once by
 * `view`; after that, setting `dataSource` is what fills the card, and `YabiaoUI` uses it as the
 * cell of its list.
 */
import { box, image, label, view } from '../../kit/display/layout';
import { text } from '../../ui/theme';
import type { YabiaoTempVo } from './tables';

const size = { width: 240, height: 376 } as const;

const YabiaoItemUI = view(
  'ui.modules.LimitActivity.YabiaoItemUI',
  box(size, [
    image({ skin: 'Common/panel.png', ...size }),
    image({ name: 'img_biaoche', x: 8, y: 8, width: 224, height: 250 }),
    label({ name: 'lb_name', ...text.heading, y: 268, width: size.width, align: 'center' }),
    label({ ...text.caption, text: '铜钱', x: 60, y: 306 }),
    label({ name: 'lb_biaocheAward1', ...text.value, x: 116, y: 306 }),
    label({ ...text.caption, text: '威望', x: 60, y: 336 }),
    label({ name: 'lb_biaocheAward2', ...text.value, x: 116, y: 336 }),
    box({ name: 'selectBox', visible: false }, [
      image({ name: 'lb_select', skin: 'Common/xuanzhong.png', ...size }),
      image({ name: 'lb_now', skin: 'bigImage/Yabiao/CurrentSelect.png', x: 50, y: -10 }),
    ]),
  ]),
);

/** The cart of a quality, with what it earns. */
export class YabiaoItem extends YabiaoItemUI {
  private _cart: YabiaoTempVo | undefined;

  get dataSource(): YabiaoTempVo | undefined {
    return this._cart;
  }
  /**
   * Without a cart the card is hidden and its old texts stay, unseen, until the next cart
   * overwrites them. `awardPars` goes by position, money first and then prestige: `['500', '20']`
   * puts 500 above 20.
   */
  set dataSource(cart: YabiaoTempVo | undefined) {
    this._cart = cart;
    this.visible = !!cart;
    if (!cart) return;
    this.img_biaoche.skin = `bigImage/Yabiao/${cart.imageUrl}.png`;
    this.lb_name.text = cart.name;
    [this.lb_biaocheAward1.text, this.lb_biaocheAward2.text] = cart.awardPars;
  }
}
