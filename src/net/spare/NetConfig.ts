/*
 * Keeps the server and `chrID` as static defaults, which `initByInvoke` overwrites with what the
 * address gives.
 */
import type { URLParam } from './URLParam';

/** Where the second connection leads to. */
export class NetConfig {
  static urlBase = '';
  static serverIp = '127.0.0.1';
  static port = 9010;
  static chrID = '84480';

  static initByInvoke(urlParam: URLParam) {
    const argument = (name: string) => urlParam.getUrlParams(name)?.toString();
    const serverIp = argument('serverIp');
    // The port counts only together with a server; one that is 0 or no number keeps the earlier
    // port.
    if (serverIp) {
      this.serverIp = serverIp;
      this.port = Number(argument('serverPort')) || this.port;
    }
    this.chrID = argument('chrID') ?? this.chrID;
  }
}
