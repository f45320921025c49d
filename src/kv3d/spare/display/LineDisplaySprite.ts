import { Scene_data } from '../../base/Scene_data';
import { Display3D } from '../../display/Display3D';
import { attribute, programOf } from '../../gl/fixedPrograms';
import { Vector3D } from '../../math/Vector3D';
import { ObjData } from '../../res/ObjData';
import { placeWith } from '../gl/placeWith';
import { LineDisplayShader } from '../shaders/simpleShaders';

/** Coloured lines, for looking into the engine: `clear`, add them, `upToGpu`. It holds at most 32768. */
export class LineDisplaySprite extends Display3D {
  readonly shader = programOf(LineDisplayShader);
  readonly objData = new ObjData();
  readonly lineVecPos: number[] = [];
  readonly lineColor: number[] = [];
  readonly lineIndex: number[] = [];
  /** Of the lines that are added from now on. */
  baseColor = new Vector3D();

  /** It begins with a black triangle. */
  constructor() {
    super();
    const [a, b, c] = [new Vector3D(), new Vector3D(100, 0, 0), new Vector3D(100, 0, 100)];
    this.makeLineMode(a, b);
    this.makeLineMode(a, c);
    this.makeLineMode(b, c);
    this.upToGpu();
  }

  makeLineMode(a: Vector3D, b: Vector3D, colour = this.baseColor) {
    const { x: red, y: green, z: blue } = (this.baseColor = colour);
    this.lineIndex.push(this.lineIndex.length, this.lineIndex.length + 1);
    this.lineVecPos.push(a.x, a.y, a.z, b.x, b.y, b.z);
    this.lineColor.push(red, green, blue, red, green, blue);
  }

  /** Nothing is drawn until the next upload, which goes into the same buffers. */
  clear() {
    this.lineVecPos.length = this.lineColor.length = this.lineIndex.length = this.objData.treNum = 0;
  }

  upToGpu() {
    if (!this.lineIndex.length) return;
    const streams = [attribute(0, 3, this.lineVecPos), attribute(1, 3, this.lineColor)];
    this.objData._setBuffer(streams, Uint16Array.from(this.lineIndex));
  }

  override update() {
    const { _bufferState: vertices, treNum } = this.objData;
    if (!vertices || !treNum || !placeWith(this.shader, this.posMatrix)) return;
    vertices.bind();
    Scene_data.context3D.drawLine(treNum);
  }

  override destory() {
    super.destory();
    this.objData.destory();
  }
}
