/*
 * Registers the music manager as `Global.model.music` and adds it to the model's type.
 */
import type { Instances } from '../../core/ModelFacade';
import { MusicManager } from './MusicManager';

export const models = { music: MusicManager };

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
