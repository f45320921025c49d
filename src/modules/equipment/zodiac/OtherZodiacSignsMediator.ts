/*
 * Shows the signs of the viewed player. `refreshdata` returns before it sets the ways for another
 * wearer, so they are hidden once here.
 */
import { viewedPlayer } from '../../../ui/Wearer';
import { ZodiacSignsMediator } from './ZodiacSignsMediator';

/** Another player's signs. */
export class OtherZodiacSignsMediator extends ZodiacSignsMediator {
  protected override readonly wearer = viewedPlayer;

  override get mdrName() {
    return 'OtherZodiacSignsMediator';
  }

  protected override initMdr() {
    super.initMdr();
    this._view.box_ways.visible = false;
    this._view.img_crest.skin = 'bigImage/Equipment/zodiac.png';
  }
}
