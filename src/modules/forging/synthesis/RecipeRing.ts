/*
 * Shows a product in the middle with its ingredients around it. Six frames are built once with the
 * view; show() then places, hides and refills them for the recipe and the number of crafts.
 */
import { itemInfo } from '../../../core/helpers/itemInfo';
import { box, build, embed, image, view } from '../../../kit/display/layout';
import { PropsViewWithNeedNum1 } from '../../../ui/cells/PropsViewWithNeedNum1';
import { SLOT } from '../../../ui/widgets/EquipSlot';
import type { MixtureItemVo } from '../../bag/MixtureVo';
import { ForgedPiece } from '../ForgedPiece';

export const RING = { width: 481, height: 464 } as const;
const RADIUS = 168;
const FEW = 3;
const MOST = 6;

const RecipeRingUI = view(
  'ui.modules.Forging.RecipeRingUI',
  box(RING, [
    image({ skin: 'bigImage/Forging/bg_mixture.jpg', ...RING }),
    embed(ForgedPiece, { name: 'heItemBg', centerX: 0, centerY: 12 }),
  ]),
);

const frame = box({ width: SLOT, height: SLOT, visible: false }, [
  image({ name: 'img_plate', skin: 'Common/row.png', x: -14, y: SLOT - 2, width: 90, height: 22 }),
  image({ skin: 'GameMain/Cell_01.png', width: SLOT, height: SLOT }),
  embed(PropsViewWithNeedNum1, { name: 'cell' }),
]);

/** A product amid its ingredients: in a triangle or a ring of six, from the top against the clock. */
export class RecipeRing extends RecipeRingUI {
  private readonly _frames = Array.from({ length: MOST }, (_, i) => {
    const one = this.addChild(build(frame));
    one.name = `itemBg${i}`;
    one.cell.showWearNum = true;
    return one;
  });

  show({ id, consumeitemParArr: ingredients }: MixtureItemVo, times: number) {
    // Four ingredients already get the ring of six, and two of its frames stay empty.
    const frames = ingredients.length > FEW ? MOST : FEW;
    this.heItemBg.show(id);
    this._frames.forEach((one, i) => {
      const angle = (2 * Math.PI * i) / frames;
      one.visible = i < frames;
      // With three frames, i = 1 stands at 120 degrees: sine 0.87 and cosine -0.5 put it about 145
      // left of the middle and 84 below it.
      one.x = Math.round((RING.width - SLOT) / 2 - RADIUS * Math.sin(angle));
      one.y = Math.round((RING.height - SLOT) / 2 - RADIUS * Math.cos(angle));
      // An entry holds id and count with a comma between. For a count of 2 and 5 crafts the cell
      // gets 10; a frame without an entry loses its plate and its data.
      const [item, count] = ingredients[i]?.split(',') ?? [];
      one.img_plate.visible = !!item;
      one.cell.dataSource = item
        ? Object.assign(itemInfo(item, Number(count) * times), { bind: false })
        : undefined;
    });
  }
}
