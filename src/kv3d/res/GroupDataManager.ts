import { attempt } from '../base/log.ts';
import { ResCount } from '../base/ResCount.ts';
import { ResGC } from '../base/ResGC.ts';
import { Scene_data } from '../base/Scene_data.ts';
import { ParticleManager } from '../effect/ParticleManager.ts';
import { decodeGroup, type GroupFileItem } from '../files/GroupFile.ts';
import { takeSection } from './container.ts';
import { LoadManager } from './LoadManager.ts';
import { MaterialManager } from './MaterialManager.ts';
import { ObjDataManager } from './ObjDataManager.ts';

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
        const file = data && attempt(url, () => decodeGroup(data));
        if (!file) return done(null);
        for (const section of [file.meshes, file.materials, file.particles]) takeSection(section);
        takeSection(file.images, () => done(new GroupRes(file.items)));
      });
    });
  }

  protected override countAnswer(group: GroupRes) {
    group.idleTime = 0;
  }
}
