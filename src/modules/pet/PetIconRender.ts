/*
 * Draws one pet as a cell of a list: its head in a frame of its quality, both grey and marked as
 * not active until the pet is activated, and a red point while it can be raised or activated. The
 * setter leaves the `select` frame alone; the owner of the list switches it.
 */
import { Global } from '../../core/Global';
import { Path } from '../../core/helpers/Path';
import { box, image, view } from '../../kit/display/layout';
import { UIHelper } from '../../ui/UIHelper';
import type { PetVo } from './PetVo';

const face = { x: 8, y: 8, width: 80, height: 80 } as const;

const PetIconUI = view(
  'ui.modules.Pet.PetIconUI',
  box({ width: 96, height: 96 }, [
    image({ name: 'headIcon', ...face }),
    image({ name: 'quality', ...face }),
    image({ name: 'unActivite', skin: 'Pet/notActive.png', centerX: 0, y: 62 }),
    image({ name: 'select', skin: 'Common/xuanzhong.png', width: 96, height: 96, visible: false }),
  ]),
);

/**
 * Quality 3, for example, gives "quality/frame3.png" below the path of the pet pictures.
 */
export const qualityFrame = (quality: number) => `${Global.petUIPath}quality/frame${quality}.png`;

/** A pet in the list of all. */
export class PetIconRender extends PetIconUI {
  set dataSource(pet: PetVo | undefined) {
    if (!pet) return;
    this.headIcon.skin = Path.getPetHeadPath(pet.petId);
    this.quality.skin = qualityFrame(pet.baseData.quality);
    // One value drives all three, and it is set both ways, so a cell that is used again for an
    // active pet loses its grey.
    this.headIcon.gray = this.quality.gray = this.unActivite.visible = !pet.isActivity;
    UIHelper.showBtnRedPoint(this, pet.isCanUp, 74, 2);
  }
}
