import { attempt, guard, logProblem } from '../../base/log';
import { ResCount } from '../../base/ResCount';
import { Scene_data } from '../../base/Scene_data';
import { ItemType } from '../../files/GroupFile';
import { Velk3dByteArray } from '../../files/Velk3dByteArray';
import { takeSection } from '../../res/container';
import { LoadManager } from '../../res/LoadManager';
import { TextureManager } from '../../res/TextureManager';
import { decodeScene, type AstarDataMesh, type SceneDescription } from '../files/SceneFile';
import { getZipMapUrl } from '../res/UnitFunction';
import { getMapUrl } from '../res/UnitFunction';
import { GroundDataMesh } from '../staticScene/GroundDataMesh';
import { fetchParts } from './fetchParts';

/** With fewer collection passes left than these, what a scene brought may be gone from the caches. */
const PASSES_TO_SPARE = 10;

export interface SceneData extends SceneDescription {
  astar?: AstarDataMesh;
  terrain?: GroundDataMesh[];
}

interface Request {
  completeFun: () => void;
  progressFun: (fraction: number) => void;
  readDataFun: (scene: SceneData | null) => void;
}

/** One scene file. It is fetched once and kept, and read again when the caches may have let go of what it carries. */
export class SceneRes extends ResCount {
  /** The scenes that are kept in numbered parts, and how many each has. */
  static sceneConfigData: Record<string, { len: number } | undefined> | undefined;

  version = 0;
  sceneData: SceneData | null = null;
  private _bytes: ArrayBuffer | null = null;
  /** Those who wait for the fetch or the reading that is under way. */
  private _requests: Request[] = [];

  /**
   * `completeFun` tells that the bytes are there, `readDataFun` that they are read. The latter is called in any case:
   * with nothing when the file can't be had or is damaged. The next request then tries again.
   */
  load(
    url: string,
    completeFun: () => void,
    progressFun: Request['progressFun'],
    readDataFun: Request['readDataFun'],
  ) {
    const isBusy = this._requests.length > 0;
    if (this._bytes) {
      completeFun();
      progressFun(1);
    }
    if (!isBusy && this.sceneData && !this.isNeedReload()) return readDataFun(this.sceneData);
    this._requests.push({ completeFun, progressFun, readDataFun });
    if (isBusy) return;
    if (this._bytes) this.applyByteArray(url, this._bytes);
    else this.fetch(url);
  }

  private fetch(name: string) {
    const progress = (fraction: number) => this._requests.forEach(({ progressFun }) => progressFun(fraction));
    const arrived = (bytes: ArrayBuffer | null) => this.loadComplete(name, bytes);
    const { fileRoot } = Scene_data;
    const split = SceneRes.sceneConfigData?.[name];
    if (split) fetchParts(fileRoot + getZipMapUrl(name), split.len, progress, arrived);
    else
      LoadManager.getInstance().load(
        fileRoot + getMapUrl(name),
        LoadManager.BYTE_TYPE,
        arrived,
        null,
        progress,
      );
  }

  private loadComplete(name: string, bytes: ArrayBuffer | null) {
    if (!bytes) return this.answer(name, null);
    this._bytes = bytes;
    for (const { completeFun } of this._requests.slice()) guard(name, completeFun);
    this.applyByteArray(name, bytes);
  }

  /** The whole file is read first, so that a damaged one leaves nothing in the caches. */
  private applyByteArray(name: string, bytes: ArrayBuffer) {
    const read = attempt(getMapUrl(name), () => {
      const file = decodeScene(bytes, Scene_data.supportBlob);
      const terrain = file.terrain && GroundDataMesh.meshAllgroundData(new Velk3dByteArray(file.terrain));
      return { file, scene: { ...file.description, astar: file.astar, terrain } };
    });
    if (read && !Array.isArray(read.scene.buildItem)) logProblem(getMapUrl(name), 'it describes no scene');
    if (!read || !Array.isArray(read.scene.buildItem)) {
      this._bytes = null;
      return this.answer(name, null);
    }
    const { file, scene } = read;
    this.version = file.version;
    takeSection(file.images, () => {
      for (const section of [file.meshes, file.materials, file.particles]) takeSection(section);
      this.answer(name, (this.sceneData = scene));
    });
  }

  private answer(name: string, scene: SceneData | null) {
    for (const { readDataFun } of this._requests.splice(0)) guard(name, readDataFun, scene);
  }

  /** A light map is the first thing that the caches drop. Without one, the time tells. */
  isNeedReload() {
    const [lightMap] = (this.sceneData?.buildItem ?? []).flatMap((item) =>
      item.type === ItemType.PREFAB_TYPE && 'lighturl' in item && item.lighturl ? [item.lighturl] : [],
    );
    if (lightMap) return !TextureManager.getInstance().hasTexture(Scene_data.fileRoot + lightMap);
    return ResCount.GCTime - this.idleTime < PASSES_TO_SPARE;
  }

  destory() {
    this.sceneData = this._bytes = null;
  }
}
