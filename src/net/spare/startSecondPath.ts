import { LocalServerManager } from './LocalServerManager';
import { NetConfig } from './NetConfig';
import { NetMsgCenter } from './NetMsgCenter';
import { URLParam } from './URLParam';

/** Gets the second connection ready for the server that a page's address names, and its message queue with it. */
export function startSecondPath(address: string) {
  NetConfig.initByInvoke(new URLParam(address));
  NetMsgCenter.singleton.init();
  LocalServerManager.singleton.initialize();
}
