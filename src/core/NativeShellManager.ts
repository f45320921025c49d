import { PlatformUtils } from './PlatformUtils';
import { Single, single } from './single';

/** A class of the native app shell that hosts the page. */
interface NativeClass {
  call(method: string, ...args: unknown[]): void;
}

interface NativeShell {
  /** Nothing when the shell has no class of that name. */
  createClass?(name: string): NativeClass | undefined;
  setScreenWakeLock?(isOn: boolean): void;
}

/** Calls into the native app shell. Elsewhere every call ends at once. */
export class NativeShellManager extends Single {
  static get instance(): NativeShellManager {
    return single(NativeShellManager);
  }

  keepScreenOn() {
    (PlatformUtils.nativeShell as NativeShell | undefined)?.setScreenWakeLock?.(true);
  }

  /** Server name and id, character name and id, level, time of creation. */
  reportUpGrage(...values: [string, string, string, string, string, string]) {
    this.call('reportUpGrage:p:p:p:p:p:', 'reportUpGrage', ...values);
  }

  /** Methods carry their parameter count in their name on iOS. */
  protected call(iosMethod: string, otherMethod: string, ...args: unknown[]) {
    const shell = PlatformUtils.nativeShell as NativeShell | undefined;
    const { onIos } = PlatformUtils;
    const bridge = shell?.createClass?.(onIos ? 'JsBindUtil' : 'demo.JsBindUtil');
    bridge?.call(onIos ? iosMethod : otherMethod, ...args);
  }
}
