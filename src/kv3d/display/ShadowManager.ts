/*
 * Spreads shadows over batches, each drawn by at most one call per update, and opens a new batch
 * only when the others are full. The single instance is made on first use, which also registers
 * the shader program that the batches look up when they draw.
 */
import { Scene_data } from '../base/Scene_data';
import { ProgramManager } from '../gl/ProgramManager';
import { Display3DShadowShader } from '../shaders/Display3DShadowShader';
import { Display3dShadow } from './Display3dShadow';
import { Shadow } from './Shadow';

export { Shadow };

let instance: ShadowManager | undefined;

/** Hands out the round shadows under characters. */
export class ShadowManager {
  private _batches: Display3dShadow[] = [];

  static getInstance() {
    if (!instance) {
      instance = new ShadowManager();
      ProgramManager.getInstance().registe(Display3DShadowShader.key, new Display3DShadowShader());
    }
    return instance;
  }

  addShadow() {
    let batch = this._batches.find((some) => some.hasIdle());
    if (!batch) this._batches.push((batch = new Display3dShadow()));
    const shadow = new Shadow();
    batch.addShadow(shadow);
    return shadow;
  }

  removeShadow(shadow: Shadow) {
    shadow.display?.removeShadow(shadow);
  }

  /** Draws the shadows of all characters. */
  update() {
    if (!this._batches.length) return;
    // With their depth written, shadows could hide what is drawn on the same ground afterwards.
    Scene_data.context3D.setWriteDepth(false);
    for (const batch of this._batches) batch.update();
    Scene_data.context3D.setWriteDepth(true);
  }
}
