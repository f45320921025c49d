import { box, image, view } from '../../kit/display/layout';

const size = { width: 29, height: 29 } as const;

const FashionStarUI = view(
  'ui.modules.Fashion.FashionStarUI',
  box(size, [image({ name: 'img_star', skin: 'Common/xingxing.png', ...size })]),
);

/** Dark and lit, by tier. Behind a higher tier's stars those of the one before go on shining. */
const tiers = [
  ['Common/xingxing.png', 'Common/xingxing01.png'],
  ['Common/xingxing01.png', 'Fashion/starRuby.png'],
  ['Fashion/starRuby.png', 'Fashion/starAmethyst.png'],
];

/** Takes tier and light: "2_1". */
export class FashionStarItem extends FashionStarUI {
  private _star: string | undefined;

  get dataSource(): string | undefined {
    return this._star;
  }
  set dataSource(star: string | undefined) {
    this._star = star;
    const [tier, isLit] = star?.split('_').map(Number) ?? [];
    if (tier) this.img_star.skin = tiers[Math.min(tier, tiers.length) - 1][isLit];
  }
}
