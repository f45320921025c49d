import { ScenePlayerData } from './ScenePlayerData';

/** The player himself. It wraps his own record, which the whole client shares. */
export class SceneMainPlayerModel extends ScenePlayerData {}
