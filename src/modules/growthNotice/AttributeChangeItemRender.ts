/*
 * Draws one line of a rise, with picture, plus and number side by side. The width of the picture
 * may change after its skin is set, so a resize of picture or plus lays the line out again,
 * besides the pass that fill makes itself.
 */
import { box, fontClip, image, view } from '../../kit/display/layout';

const digits = { skin: 'GameMain/attributeNum.png', sheet: '+-0123456789%.', centerY: 0 };

const AttributeChangeItemUI = view(
  'ui.tips.AttributeChangeItemUI',
  box({ width: 319, height: 27 }, [
    image({ skin: 'Common/band.png', y: -3, width: 319, height: 33 }),
    image({ name: 'img_hp', skin: 'GameMain/art_1.png', x: 84, centerY: 0 }),
    fontClip({ name: 'jia', ...digits, value: '+', x: 148 }),
    fontClip({ name: 'fc_num', ...digits, value: 120, x: 166 }),
  ]),
);

/** An attribute's name, a plus, and by how much it has risen. */
export class AttributeChangeItemRender extends AttributeChangeItemUI {
  constructor() {
    super();
    this.img_hp.on('resize', this, this.arrange);
    this.jia.on('resize', this, this.arrange);
  }

  /** "picture#amount" */
  fill(text: string) {
    const [picture, amount] = text.split('#');
    this.img_hp.skin = `GameMain/art_${picture}.png`;
    this.fc_num.value = amount;
    this.arrange();
  }

  /**
   * Goes from left to right, as each place rests on the one before: a picture at 84 that is 50
   * wide puts the plus at 134.
   */
  private arrange() {
    this.jia.x = this.img_hp.x + this.img_hp.width;
    this.fc_num.x = this.jia.x + this.jia.width;
  }
}
