import { Trace } from '../../core/Trace';
import { timer } from '../../kit/time/Timer';
import { BaseInitiator } from './BaseInitiator';

/** A second connection is only for pages whose address names its server: `?serverIp=…`. Others never load it. */
export class NetInitiator extends BaseInitiator {
  override get name() {
    return 'NetInitiator';
  }

  override startup(parameters: readonly unknown[]) {
    super.startup(parameters);
    if (new URLSearchParams(location.search).has('serverIp')) {
      import('../../net/spare/startSecondPath').then(
        ({ startSecondPath }) => startSecondPath(location.href),
        (error: unknown) => Trace.warn('The second connection has not loaded', error),
      );
    }
    timer.frameOnce(1, this, this._allComplete);
  }
}
