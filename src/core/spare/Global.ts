import { Global as Used } from '../Global';

/** `Global` with folders and flags that the game doesn't read. Write what it has to the one in use. */
export class Global extends Used {
  static codeVersion = '2020-04-15 14:13:57';
  static isFirstMapInit = false;
  static readonly videoPath = 'assets/video/';
  static readonly rolePath = 'assets/role/';
  static readonly MountPath = 'role/';
  static readonly mountPath = 'assets/mount/';
  static readonly monsterPath = 'assets/monster/';
  static readonly armPath = 'assets/arms/';
  static readonly wingPath = 'assets/Wing/';
  static readonly biaochePath = 'assets/biaoche/';
  static readonly elvesPath = 'assets/new/pet/';
  static readonly footPath = 'assets/foot/';
  /** The resource server's own spelling. */
  static readonly guardPath = 'assets/gurad/';
}
