import { NativeShellManager as Used } from '../NativeShellManager';

/** `NativeShellManager` with the login and the payments of the shell. */
export class NativeShellManager extends Used {
  testApp() {
    this.call('testIos', 'testAndroid');
  }

  sdkLogin() {
    this.call('sdkLogin', 'sdkLogin');
  }

  sdkPay(payPars: unknown) {
    this.call('sdkPay:p:', 'sdkPay', payPars);
  }

  /** Amount, order, address of the game's server, server id, zone, character id and name, and what else travels. */
  tormukPay(...values: [unknown, unknown, unknown, unknown, unknown, unknown, unknown, unknown]) {
    this.call('TormukPay:p:p:p:p:p:p:p:', 'TormukPay', ...values);
  }
}
