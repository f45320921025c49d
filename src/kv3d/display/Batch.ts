import { Scene_data } from '../base/Scene_data';
import type { BoneTable } from '../char/BoneTable';
import type { MeshData } from '../char/MeshData';
import { MEMBERS } from '../gl/Context3D';
import type { Shader3D } from '../gl/Shader3D';
import type { Matrix3D } from '../math/Matrix3D';
import type { ObjData } from '../res/ObjData';
import { MEMBER_FLOATS, POSE } from '../shaders/members';

/** Somebody who is drawn with others of the same looks. */
export interface Member {
  readonly posMatrix: Matrix3D;
  /** Makes the program current and sets all that those share who look like this one; null while it can't draw. */
  setLook(mesh: ObjData): Shader3D | null;
  /** The same for the shadow on the ground. */
  setShadowLook(mesh: ObjData): Shader3D | null;
  /** Whether one call can draw both with the same mesh. */
  looksLike(other: Member): boolean;
}

/**
 * Draws by one call those who come one after another with the same mesh and the same looks. They are drawn in the order
 * in which they come, so the picture is that of drawing each alone, which WebGL 1 does.
 */
class Batch {
  private _isOpen = false;
  private _first: Member | null = null;
  private _mesh: ObjData | null = null;
  private _isShadow = false;
  private _count = 0;
  private _members = new Float32Array(MEMBERS * MEMBER_FLOATS);

  /** From here on members may wait for others. Outside of a pass everybody is drawn at once. */
  begin(isShadow = false) {
    this._isOpen = true;
    this._isShadow = isShadow;
    this._count = 0;
  }

  end() {
    this.draw();
    this._isOpen = false;
    this._isShadow = false;
  }

  add(member: Member, mesh: ObjData) {
    if (Scene_data.context3D.isWebGL2) this.push(member, mesh);
    else this.drawAlone(member, mesh);
    if (!this._isOpen) this.draw();
  }

  /** The same for a skinned mesh in a frame of a clip. */
  addSkin(member: Member, mesh: MeshData, bones: BoneTable, frame: number) {
    if (Scene_data.context3D.isWebGL2) {
      const start = this.push(member, mesh);
      this._members[start + POSE] = mesh.poses.texelOf(bones, frame);
    } else this.drawAlone(member, mesh, bones, frame);
    if (!this._isOpen) this.draw();
  }

  /** Answers where the numbers of the new member begin. */
  private push(member: Member, mesh: ObjData) {
    if (this._count === MEMBERS || this._mesh !== mesh || !this._first?.looksLike(member)) this.draw();
    if (!this._count) {
      this._first = member;
      this._mesh = mesh;
    }
    const start = this._count++ * MEMBER_FLOATS;
    const { m } = member.posMatrix;
    for (let i = 0; i < MEMBER_FLOATS; i++) this._members[start + i] = m[i]!;
    return start;
  }

  private setLook(member: Member, mesh: ObjData) {
    return this._isShadow ? member.setShadowLook(mesh) : member.setLook(mesh);
  }

  private draw() {
    const { _mesh: mesh, _first: first, _count: count } = this;
    this._mesh = this._first = null;
    this._count = 0;
    if (!count) return;
    const vertices = mesh!._bufferState;
    const shader = vertices?.count ? this.setLook(first!, mesh!) : null;
    if (!shader) return;
    const context = Scene_data.context3D;
    context.setMembers(shader, this._members, count * MEMBER_FLOATS);
    vertices!.bind();
    context.drawMembers(mesh!.treNum, count);
  }

  private drawAlone(member: Member, mesh: ObjData, bones?: BoneTable, frame = 0) {
    const vertices = mesh._bufferState;
    const shader = vertices?.count ? this.setLook(member, mesh) : null;
    if (!shader) return;
    const context = Scene_data.context3D;
    context.setVcMatrix4fv(shader, this._isShadow ? 'uMMatrix' : 'posMatrix3D', member.posMatrix.m);
    if (bones) context.setBones(shader, bones, frame);
    vertices!.bind();
    context.drawCallL3d(mesh.treNum);
  }
}

export const batch = new Batch();
