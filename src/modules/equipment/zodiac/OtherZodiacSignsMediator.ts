import { viewedPlayer } from '../../../ui/Wearer';
import { ZodiacSignsMediator } from './ZodiacSignsMediator';

/** Another player's signs. */
export class OtherZodiacSignsMediator extends ZodiacSignsMediator {
  protected override readonly wearer = viewedPlayer;

  override get mdrName() {
    return 'OtherZodiacSignsMediator';
  }
}
