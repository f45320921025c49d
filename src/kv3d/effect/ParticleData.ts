import { attempt } from '../base/log';
import { Scene_data } from '../base/Scene_data';
import { byteUrl } from '../base/Util';
import type { BoneTable } from '../char/BoneTable';
import type { ItemCommon } from '../files/effectCommon';
import { ITEM_UNIT } from '../files/EffectFile';
import { ProgramManager } from '../gl/ProgramManager';
import { Matrix3D } from '../math/Matrix3D';
import { Vector3D } from '../math/Vector3D';
import type { Material } from '../res/Material';
import { MaterialManager } from '../res/MaterialManager';
import { BatchShader, blendingOf, type Blending } from '../shaders/particles/BatchShader';
import { Item, ITEM_FLOATS, type ParticleShaderKind } from '../shaders/particles/ParticleShader';
import type { Display3DParticle } from './Display3DParticle';
import { ItemMesh } from './ItemMesh';
import { MaterialParam } from './material/MaterialParam';
import { batchPainter } from './painting/BatchPainter';
import { ItemTable } from './painting/ItemTable';
import type { Painter } from './painting/Painter';
import { singlePainter } from './painting/SinglePainter';
import { TimeLineData } from './timeline/TimeLineData';

/** Frames of life above which it has no end. */
const LONGEST_LIFE = 10000;

/**
 * One item of an effect file, shared by all effects that play it: key frames, mesh, material and program.
 * A kind that can't hold what the file asks of it throws, and the item is left out.
 */
export abstract class ParticleData {
  readonly timelineData: TimeLineData;
  /** The effect's time at which the item's own clock shows 0. Whole: a fraction would take memory in every frame. */
  readonly startTime: number;
  /** In frames. */
  readonly life: number;
  /** The item's own turn; nothing when it has none. */
  readonly fixedRotation: Matrix3D | null = null;
  /** What a card or a model spins about; nothing when it doesn't. */
  readonly selfAxis: Vector3D | null;
  readonly objData = new ItemMesh();
  /** There once the material has come. */
  materialParam: MaterialParam | null = null;
  /** What the program takes that is the same for all who play the item. */
  readonly itemConstants = new Float32Array(ITEM_FLOATS);
  /** The clip of a skinned mesh. */
  readonly bones: BoneTable | null = null;
  abstract readonly shaderKind: ParticleShaderKind;
  painter: Painter = singlePainter;
  /** The blend mode; a file's 0 stands for the one that multiplies by alpha. */
  readonly alphaMode: number;
  readonly blending: Blending;
  /** Its place in the table of items that are drawn in batches. */
  readonly entry = { edition: 0, start: 0, bones: 0 };
  private _state: 'idle' | 'loading' | 'dropped' = 'idle';

  constructor(readonly common: ItemCommon) {
    this.timelineData = new TimeLineData(common.keys);
    this.alphaMode = common.alphaMode || -1;
    this.blending = blendingOf(this.alphaMode);
    this.startTime = Math.floor(this.timelineData.beginTime - common.delayedTime);
    this.life = common.life > LONGEST_LIFE ? Scene_data.MAX_NUMBER : common.life;
    const { x, y, z } = common.ziZhuanAngly;
    this.selfAxis = x || y || z ? new Vector3D(x, y, z) : null;
    const turn = common.rotationV3d;
    if (turn.x || turn.y || turn.z) {
      this.fixedRotation = new Matrix3D();
      this.fixedRotation.compose(new Vector3D(), new Vector3D(turn.x, turn.y, turn.z), new Vector3D(1, 1, 1));
    }
  }

  /** A display for one effect. */
  abstract creatPartilce(): Display3DParticle;

  /** Builds what depends on the material, which has come now. */
  protected prepare(_material: Material) {}

  /** Whether it looks the same in a batch. */
  protected fitsBatch(_material: Material) {
    return ItemTable.holds(this);
  }

  /** Chooses how it is drawn. */
  private regShader(material: Material) {
    const programs = ProgramManager.getInstance();
    const options =
      Scene_data.context3D?.isWebGL2 && this.fitsBatch(material) && BatchShader.options(material);
    if (!options) return programs.getMaterialProgram(this.shaderKind.key, this.shaderKind, material);
    this.painter = batchPainter;
    return programs.getMaterialProgram(BatchShader.key, BatchShader, material, options);
  }

  /** For a material whose text uses words that the newer language of batches has taken. */
  drawAlone() {
    const { materialParam: param, shaderKind } = this;
    param!.shader!.useNum--;
    param!.shader = ProgramManager.getInstance().getMaterialProgram(
      shaderKind.key,
      shaderKind,
      param!.material,
    );
    this.painter = singlePainter;
  }

  /** Nothing of it is drawn further from its effect's place, in the world's units. */
  get reach() {
    const { center, overAllScale } = this.common;
    const { maxScale, maxMove } = this.timelineData;
    const own = this.objData.radius * maxScale + Math.hypot(center.x, center.y, center.z) + maxMove;
    return own * Math.abs(overAllScale) * ITEM_UNIT;
  }

  get writesDepth() {
    return false;
  }

  /** Whether material, pictures and program are there. */
  get ready() {
    const param = this.materialParam;
    return !!param?.isTexReady() && !!param.shader?.program?.isReady(Scene_data.context3D);
  }

  /** Asks for the material and the pictures, as far as they are not there. `done` follows a material that comes. */
  load(done: (item: ParticleData) => void) {
    if (this.materialParam) this.materialParam.loadTextures();
    else if (this._state === 'idle') this.loadMaterial(done);
  }

  private loadMaterial(done: (item: ParticleData) => void) {
    this._state = 'loading';
    const url = Scene_data.fileRoot + byteUrl(this.common.materialUrl);
    MaterialManager.getInstance().getMaterialByte(url, (material) => {
      const wanted = this._state === 'loading';
      if (wanted) this._state = 'idle';
      if (!material) return;
      if (wanted && attempt(`An effect's item with ${url}`, () => this.onMaterialLoad(material)))
        return done(this);
      this._state = 'dropped';
      material.useNum--;
    });
  }

  private onMaterialLoad(material: Material) {
    const param = new MaterialParam(material, this.common.materialParamData, this.life);
    this.prepare(material);
    param.shader = this.regShader(material);
    param.loadTextures();
    return (this.materialParam = param);
  }

  protected setConstant(slot: keyof typeof Item, values: readonly number[]) {
    this.itemConstants.set(values, Item[slot] * 4);
  }

  destory() {
    this._state = 'dropped';
    this.objData.destory();
    this.materialParam?.destory();
    this.materialParam = null;
  }
}
