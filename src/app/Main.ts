/*
 * Loading this module starts the client, with both initiators added before `startup`. The bare
 * import comes first, so it runs before the others.
 */
import '../kit/host/olderBrowsers';
import { FQApp } from './startup/FQApp';
import { NetInitiator } from './startup/NetInitiator';
import { VJRuntimeEnviron } from './startup/VJRuntimeEnviron';

/** Starts the client. */
export class Main {
  constructor() {
    const app = new FQApp();
    app.addInitiator(new VJRuntimeEnviron());
    app.addInitiator(new NetInitiator());
    app.startup([]);
  }
}

new Main();
