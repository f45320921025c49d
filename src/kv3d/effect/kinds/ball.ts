/*
 * Simulates a cloud of particles with one mesh and a handful of constants. The data object checks
 * the count and sets the constants when it is made, but draws the random births and fills the mesh
 * only when its material is known. All effects of the file then share that mesh. The particle
 * object adds what differs from frame to frame: the current frame number, the turn of the quads
 * and, for clouds flagged is3Dlizi, the turn of the flight. Drawing scratch matrices are shared
 * between particles, so they have to be filled anew for each draw.
 */
import { Scene_data } from '../../base/Scene_data';
import type { ItemCommon } from '../../files/effectCommon';
import { MAX_BALLS } from '../../files/EffectFile';
import type { BallHead } from '../../files/effectKinds';
import { Matrix3D } from '../../math/Matrix3D';
import { Vector3D } from '../../math/Vector3D';
import type { Material } from '../../res/Material';
import { Display3DBallShader } from '../../shaders/particles/Display3DBallShader';
import { Draw, type ParticleShaderKind } from '../../shaders/particles/ParticleShader';
import * as ColorTransition from '../ColorTransition';
import { Display3DParticle, rotationMatrix, vcmatData } from '../Display3DParticle';
import { facing } from '../facing';
import { longest, makeRectangleData, QUAD_INDICES } from '../ItemMesh';
import { ParticleData } from '../ParticleData';
import { flightDirection, randomColor, shapePoint, spin } from './ballBirths';

/**
 * A cloud of small quads. Each vertex knows where, when and how fast its particle is born, and the program
 * works out the rest from the time alone, so a frame costs the same for any number of particles.
 */
export class ParticleBallData extends ParticleData {
  readonly count: number;
  readonly shaderKind: ParticleShaderKind = Display3DBallShader;
  /**
   * Already multiplied by its strength w. Both the constant and the estimate of the flight rely on
   * that, so the scaling has to come first.
   */
  private _force: Vector3D;

  constructor(
    readonly head: BallHead,
    common: ItemCommon,
  ) {
    super(common);
    this.count = Math.max(Math.ceil(head.totalNum), 0);
    // Written as a negation so that a count of NaN, which fails every comparison, is refused too.
    // Negative counts have become 0 by now and give an empty cloud.
    if (!(this.count <= MAX_BALLS)) throw new RangeError(`${head.totalNum} particles; ${MAX_BALLS} fit`);
    const { addforce, waveform } = head;
    this._force = new Vector3D(addforce.x, addforce.y, addforce.z, addforce.w);
    this._force.scaleByW();
    this.setConstant('motion', [head.acceleration, this.life, head.isLoop ? 1 : -1]);
    this.setConstant('force', [this._force.x, this._force.y, this._force.z, head.is3Dlizi ? 1 : 0]);
    this.setConstant('scale', [head.toscale, waveform.x, waveform.y, head.beginScale]);
    // One switch each for width and height: 1 lets it change with age, 0 holds it. With a fixed
    // width and a toscale of 0.5 they are 0 and 1.
    const free = [head.widthFixed, head.heightFixed].map((fixed) => (fixed || !this.needScale ? 0 : 1));
    // The limits are passed as their distance from 1, so 1.5 becomes 0.5 and an unchanged size
    // becomes 0.
    this.setConstant('scaleCtrl', [...free, head.paticleMaxScale - 1, head.paticleMinScale - 1]);
    // A sheet doesn't scroll.
    const { animLine, animRow, animInterval, uSpeed, vSpeed } = common;
    const isSheet = animRow !== 1 || animLine !== 1;
    // A sheet with an interval of 0 is treated like an item without a sheet, so the program never
    // gets 0 as its interval.
    const interval = (isSheet && animInterval) || Scene_data.MAX_NUMBER;
    this.setConstant('animCtrl', [animLine, animRow, interval]);
    if (!isSheet) this.setConstant('uvCtrl', [uSpeed, vSpeed]);
  }

  creatPartilce(): Display3DParticle {
    return new Display3DBallPartilce(this);
  }

  private get needSelfRotation() {
    const { x, y, z, w } = this.common.ziZhuanAngly;
    return !this.head.is3Dlizi && !!(x || y || z || w);
  }

  private get needScale() {
    const { toscale, waveform } = this.head;
    return !!(toscale || waveform.x || waveform.y);
  }

  /** The mesh is built only now: the material decides whether its vertices have a colour. */
  protected override prepare({ hasVertexColor }: Material) {
    // Has to wait for the material; the constructor can't know yet whether to draw colours from
    // the gradient.
    this.uploadGpu(hasVertexColor);
  }

  /** Where a particle is born, before the base position is added. */
  protected birthPlace(_index: number) {
    return shapePoint(this.head);
  }

  /** Where it flies; the length doesn't count. */
  protected direction(_index: number, place: Vector3D) {
    return flightDirection(this.head, place);
  }

  private uploadGpu(coloured: boolean) {
    const { head, common, needSelfRotation } = this;
    const gradient = coloured ? ColorTransition.getImageData(head.randomColors) : null;
    const quad = makeRectangleData(common);
    // The position in this list is the attribute slot, and the widths below follow the same order.
    // A new attribute needs an entry in both.
    const lists = Array.from({ length: 6 }, (): number[] => []);
    const [vertices, uvs, basePos, beMove, baseRotation, colors] = lists;
    const indices: number[] = [];
    for (let i = 0; i < this.count; i++) {
      const { x: largest, y: smallest } = head.particleRandomScale;
      const size = Math.random() * (largest - smallest) + smallest;
      const place = this.birthPlace(i);
      place.addByNum(head.basePositon.x, head.basePositon.y, head.basePositon.z);
      // The place includes the base position by now, so outward flight leads away from the item's
      // origin and not from the middle of the shape. A particle born at the middle of a shape
      // based at (10, 0, 0) flies along x.
      const speed = this.direction(i, place);
      speed.normalize();
      speed.scaleBy(head.isSendRandom ? head.speed * Math.random() : head.speed);
      const turn = needSelfRotation ? spin(common.ziZhuanAngly) : [0, 0];
      const color = gradient ? randomColor(gradient) : [1, 1, 1, 1];
      for (let corner = 0; corner < 4; corner++) {
        vertices.push(quad.vertices[corner * 3]! * size, quad.vertices[corner * 3 + 1]! * size, 0);
        // The third number is the particle's index, the same for all four corners.
        uvs.push(quad.uvs[corner * 2]!, quad.uvs[corner * 2 + 1]!, i);
        // The fourth number is the frame of birth: with a shootSpeed of 2, particle 5 is born at
        // frame 10.
        basePos.push(place.x, place.y, place.z, i * head.shootSpeed);
        beMove.push(speed.x, speed.y, speed.z);
        baseRotation.push(...turn);
        colors.push(...color);
      }
      // Every particle owns four vertices in a row, so particle 2 uses 8 to 11.
      for (const corner of QUAD_INDICES) indices.push(i * 4 + corner);
    }
    const widths = [3, 3, 4, 3, 2, 4];
    this.objData.fill(
      lists.map((values, slot) => ({ slot, width: widths[slot]!, values })),
      indices,
    );
    const grown = this.needScale ? Math.max(head.paticleMaxScale, head.paticleMinScale, 1) : 1;
    // An upper bound, so that a cloud isn't taken to be off the stage while part of it still
    // shows. Quads of radius 7 that grow threefold, born up to 10 away and flying up to 50, give
    // 21 + 10 + 50 = 81.
    this.objData.radius = this.objData.radius * grown + longest(basePos, 4) + this.longestFlight();
  }

  /**
   * Adds up sizes without regard to direction, so forces that cancel each other still count in
   * full. With speed 2, acceleration 0.1, no force and an age of 30 frames, it is 60 + 0.1 * 900 =
   * 150. The age is limited by the life and by the frames the item can be shown, its delay
   * included.
   */
  private longestFlight() {
    const { speed, acceleration, playSpeed } = this.head;
    const shown = this.timelineData.maxFrameNum + this.common.delayedTime / Scene_data.frameTime;
    const age = Math.min(this.life, shown * playSpeed);
    return Math.abs(speed) * age + (Math.abs(acceleration) + this._force.length) * age * age;
  }
}

/**
 * Lays the quads flat. It is shared, so it is copied and never changed after this.
 */
const FLAT = new Matrix3D();
FLAT.prependRotation(90, Vector3D.X_AXIS);

/**
 * Scratch space: its numbers are copied into the constants before the next particle uses it.
 */
const allRotationMatrix = new Matrix3D();

export class Display3DBallPartilce extends Display3DParticle<ParticleBallData> {
  /** False where the model matrix doesn't hold the effect's turn, so that there is none to undo. */
  protected readonly turnsWithEffect: boolean = true;

  protected setVc() {
    const { head, count, life } = this.data;
    this.updateWatchCaramMatrix();
    if (head.is3Dlizi) this.updateAllRotationMatrix();
    const frame = (this.time / Scene_data.frameTime) * head.playSpeed;
    // Once all are born, every life looks the same; a small number keeps the motion smooth for hours.
    const allBorn = Math.max(count * head.shootSpeed, 0);
    // With 100 particles, a shootSpeed of 2 and a life of 60, all are born at frame 200. Frame
    // 1000 then becomes 200 + 800 % 60 = 220. A cloud that doesn't loop keeps its plain frame, or
    // it would start again.
    vcmatData[Draw.own] = head.isLoop && frame > allBorn ? allBorn + ((frame - allBorn) % life) : frame;
  }

  private updateWatchCaramMatrix() {
    const { head, common } = this.data;
    // Flat clouds leave here, whatever watchEye says.
    if (head.facez) return FLAT.copyTo(rotationMatrix);
    if (this.turnsWithEffect && (head.is3Dlizi || common.watchEye)) {
      // Takes out the turns of the timeline and of the effect. A cloud flagged is3Dlizi stops
      // after that and is not turned to the viewer.
      this.timeline.inverAxisRotation(rotationMatrix);
      this.inverBind();
      if (head.is3Dlizi) return;
    }
    // The result is shared by all callers, so it is only read here.
    if (common.watchEye) rotationMatrix.prepend(facing());
  }

  /** What turns a particle's flight into the world's directions. */
  private updateAllRotationMatrix() {
    this.setBaseScale(allRotationMatrix);
    if (this.turnsWithEffect) allRotationMatrix.append(this.place.bindMatrix);
    vcmatData.set(allRotationMatrix.m, Draw.flight);
  }
}
