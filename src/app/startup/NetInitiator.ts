import { timer } from '../../kit/time/Timer';
import { LocalServerManager } from '../../net/local/LocalServerManager';
import { NetMsgCenter } from '../../net/NetMsgCenter';
import { BaseInitiator } from './BaseInitiator';

/** Starts the message queue and the second connection's watch. */
export class NetInitiator extends BaseInitiator {
  override get name() {
    return 'NetInitiator';
  }

  override startup(parameters: readonly unknown[]) {
    super.startup(parameters);
    NetMsgCenter.singleton.init();
    LocalServerManager.singleton.initialize();
    timer.frameOnce(1, this, this._allComplete);
  }
}
