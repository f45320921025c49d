/*
 * Two pages built on `FieldBossPage`, told apart by their `kind`; the second also adapts the
 * layout.
 */
import { abyssKind, rareKind } from '../terms';
import { FieldBossPage } from './FieldBossPage';
import { ownerListHeight } from './RareBossNewUI';

export class RareBossMediator extends FieldBossPage {
  protected readonly kind = rareKind;
}

/** In the abyss only the owner is rewarded. */
export class ShenyuanBossMediator extends FieldBossPage {
  protected readonly kind = abyssKind;

  protected override initMdr() {
    super.initMdr();
    const ui = this._view;
    ui.img_lair.skin = 'bigImage/BattleBoss/abyss.png';
    ui.box_others.visible = false;
    // Hiding the others' box frees its room, so the owner's list grows from 136 to 270.
    ui.list_0.height = ownerListHeight.alone;
  }
}
