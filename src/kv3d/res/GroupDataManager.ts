import { attempt } from '../base/log';
import { ResCount } from '../base/ResCount';
import { ResGC } from '../base/ResGC';
import { Scene_data } from '../base/Scene_data';
import { ParticleManager } from '../effect/ParticleManager';
import { decodeGroup, type GroupFileItem } from '../files/GroupFile';
import { takeSection } from './container';
import { LoadManager } from './LoadManager';
import { MaterialManager } from './MaterialManager';
import { ObjDataManager } from './ObjDataManager';

interface Registry {
  registerUrl(url: string): void;
  releaseUrl(url: string): void;
}

/** Meshes and effects that belong together. As long as it is cached, so is everything that it names. */
export class GroupRes extends ResCount {
  private _held = new Map<string, Registry>();

  constructor(readonly dataAry: readonly GroupFileItem[]) {
    super();
    for (const { objUrl, materialUrl, particleUrl } of dataAry) {
      this.hold(ObjDataManager.getInstance(), objUrl);
      this.hold(MaterialManager.getInstance(), materialUrl);
      this.hold(ParticleManager.getInstance(), particleUrl);
    }
  }

  private hold(registry: Registry, address?: string) {
    const url = Scene_data.fileRoot + address;
    if (!address || this._held.has(url)) return;
    this._held.set(url, registry);
    registry.registerUrl(url);
  }

  destory() {
    for (const [url, registry] of this._held) registry.releaseUrl(url);
    this._held.clear();
  }
}

let instance: GroupDataManager | undefined;

export class GroupDataManager extends ResGC<GroupRes> {
  static getInstance() {
    return (instance ??= new GroupDataManager());
  }

  /** Nobody gives a group back: it goes when nobody has asked for it for some time. */
  getGroupData(url: string, fun: (group: GroupRes | null) => void) {
    this.request(url, fun, (done) => {
      LoadManager.getInstance().load(url, LoadManager.BYTE_TYPE, (data) => {
        const file = data && attempt(url, () => decodeGroup(data, Scene_data.supportBlob));
        if (!file) return done(null);
        for (const section of [file.meshes, file.materials, file.particles]) takeSection(section);
        // Held before its pictures are there: a collection may come first.
        const group = new GroupRes(file.items);
        takeSection(file.images, () => done(group));
      });
    });
  }

  protected override countAnswer(group: GroupRes) {
    group.idleTime = 0;
  }
}
