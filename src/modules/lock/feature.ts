/*
 * Offers the lock as a model, types it into `ModelFacade`, and arms it on entering unless the UI
 * is hidden.
 */
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { LockManager } from './LockManager';

export const models = { lock: LockManager };

export function enter() {
  if (!Global.hideUI) Global.model.lock.init();
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
