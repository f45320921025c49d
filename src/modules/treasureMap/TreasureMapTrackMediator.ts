import { MonstersLeftTracker } from '../../ui/copy/MonstersLeftTracker';

export class TreasureMapTrackMediator extends MonstersLeftTracker {
  override get mdrName() {
    return 'TreasureMapTrackMediator';
  }
}
