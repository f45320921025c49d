/*
 * Gives the world boss fight its result window and a `lootTime` of twelve seconds.
 */
import { SECOND } from '../../core/timeUnits';
import { CopyBase } from '../../ui/copy/CopyBase';
import { WORLD_BOSS_END } from './terms';

export class WorldBossCopy extends CopyBase {
  protected override readonly lootTime = 12 * SECOND;
  protected override readonly resultWindow = WORLD_BOSS_END;
}
