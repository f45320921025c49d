import { ResGC } from '../../base/ResGC';
import { SceneRes } from './SceneRes';

let instance: ResManager | undefined;

/** The scene files by their names. The one asked for last stays; the others go after some minutes. */
export class ResManager extends ResGC<SceneRes> {
  static getInstance() {
    return (instance ??= new ResManager());
  }

  loadSceneRes(...request: Parameters<SceneRes['load']>) {
    const [name] = request;
    const scene = this._dic.get(name) ?? new SceneRes();
    this._dic.set(name, scene);
    // Before `clearSceneUse`, which forgets for how long this scene was idle.
    scene.load(...request);
    this.clearSceneUse(scene);
    return scene;
  }

  /** Without one that is in use, all begin to be idle. */
  clearSceneUse(current?: SceneRes) {
    for (const scene of this._dic.values()) if (scene !== current && scene.useNum > 0) scene.useNum = 0;
    if (current) current.useNum = 1;
  }
}
