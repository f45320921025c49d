import { ResCount } from '../base/ResCount';
import { Scene_data } from '../base/Scene_data';
import type { MaterialFile } from '../files/MaterialFile';
import { ProgramManager } from '../gl/ProgramManager';
import type { Shader3D } from '../gl/Shader3D';
import { ConstItem } from './ConstItem';
import { allReady } from './PictureSlot';
import { TexItem } from './TexItem';

/** A class of programs, and the name under which its programs for materials are kept. */
export interface ShaderKind {
  readonly key: string;
  new (): Shader3D;
}

/** How a kind of surface is drawn, shared by everything that shows it. */
export class Material extends ResCount {
  // As the file has them.
  declare readonly shaderStr: string;
  declare readonly hasTime: boolean;
  declare readonly timeSpeed: number;
  declare readonly blendMode: number;
  declare readonly backCull: boolean;
  declare readonly killNum: number;
  declare readonly hasVertexColor: boolean;
  declare readonly usePbr: boolean;
  declare readonly useNormal: boolean;
  declare readonly roughness: number;
  declare readonly writeZbuffer: boolean;
  declare readonly hasFresnel: boolean;
  declare readonly useDynamicIBL: boolean;
  declare readonly normalScale: number;
  declare readonly lightProbe: boolean;
  declare readonly useKill: boolean;
  declare readonly directLight: boolean;
  declare readonly noLight: boolean;
  declare readonly scaleLightMap: boolean;
  declare readonly fogMode: number;
  /** Slots of four floats in the constants. */
  declare readonly fcNum: number;
  /** Slots of the camera's place, the fog's colour and the light maps' scale. */
  declare readonly fcIDAry: readonly number[];

  /** The constants, "fc" in the program. */
  readonly fcData: Float32Array;
  readonly texList: TexItem[];
  readonly constList: ConstItem[];
  readonly hasParticleColor: boolean;

  /** Rises when a constant changes. */
  version = 1;
  private _sceneNumId = Scene_data.sceneNumId;
  private _shaders = new Map<string, Shader3D>();

  constructor(
    readonly url: string,
    file: MaterialFile,
  ) {
    super();
    const { texList, constList, ...look } = file;
    Object.assign(this, look);
    this.fcData = new Float32Array(Math.max(this.fcNum, 0) * 4);
    this.initFcData();
    this.texList = texList.map((texture) => new TexItem(texture));
    this.constList = constList.map((constant) => new ConstItem(constant, this.fcData));
    this.hasParticleColor = this.texList.some(({ isParticleColor }) => isParticleColor);
  }

  /** Whether every picture has come, or can't be had. */
  get ready() {
    return allReady(this.texList);
  }

  /** The material's program for one kind of mesh, made when first asked for. */
  shaderFor(kind: ShaderKind) {
    let shader = this._shaders.get(kind.key);
    if (!shader) {
      shader = ProgramManager.getInstance().getMaterialProgram(kind.key, kind, this, null, true);
      this._shaders.set(kind.key, shader);
    }
    return shader;
  }

  /** Fetches the pictures that are not there yet. */
  loadTextures() {
    for (let i = 0; i < this.texList.length; i++) this.texList[i]!.load();
  }

  private initFcData() {
    if (this.useKill) this.write(0, this.killNum);
    this.writeScene();
    const { x, y, z } = Scene_data.cam3D;
    this.updateCam(x / 100, y / 100, z / 100);
  }

  /** Brings the constants up to date for a draw; the time is in seconds. */
  update(time: number) {
    if (this.hasTime) this.write(1, time);
    if (this._sceneNumId === Scene_data.sceneNumId) return;
    this._sceneNumId = Scene_data.sceneNumId;
    this.writeScene();
  }

  /** Takes the camera's place, in hundreds of units. */
  updateCam(x: number, y: number, z: number) {
    if (this.usePbr || this.fogMode === 1) this.writeSlot(this.fcIDAry[0], x, y, z);
  }

  private writeScene() {
    const [red, green, blue] = Scene_data.fogColor as [number, number, number];
    if (this.fogMode) {
      this.write(2, Scene_data.fogData[0]!);
      this.write(3, Scene_data.fogData[1]!);
      this.writeSlot(this.fcIDAry[1], red, green, blue);
    }
    if (this.scaleLightMap && this.fcIDAry[2] !== undefined) {
      this.write(this.fcIDAry[2] * 4, Scene_data.scaleLight[0]!);
    }
  }

  private writeSlot(slot: number | undefined, x: number, y: number, z: number) {
    if (slot === undefined) return;
    this.write(slot * 4, x);
    this.write(slot * 4 + 1, y);
    this.write(slot * 4 + 2, z);
  }

  private write(index: number, value: number) {
    const rounded = Math.fround(value);
    if (index >= this.fcData.length || this.fcData[index] === rounded) return;
    this.fcData[index] = rounded;
    this.version++;
  }

  destory() {
    for (const texture of this.texList) texture.destory();
    for (const shader of this._shaders.values()) shader.clearUseNum();
    this.texList.length = this.constList.length = 0;
    this._shaders.clear();
  }
}
