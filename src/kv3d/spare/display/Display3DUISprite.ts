import { Scene_data } from '../../base/Scene_data';
import { ItemType } from '../../files/GroupFile';
import type { Shader3D } from '../../gl/Shader3D';
import { Matrix3D } from '../../math/Matrix3D';
import { Vector3D } from '../../math/Vector3D';
import { GroupDataManager, type GroupRes } from '../../res/GroupDataManager';
import type { ObjData } from '../../res/ObjData';
import { getModelUrl } from '../../res/UnitFunction';
import { ModelRes } from '../res/ModelRes';
import { Display3DSprite } from './Display3DSprite';

const product = new Matrix3D();

/** A static mesh under a camera of its own, in the middle of the stage. Its owner calls `resize`, also at first. */
export class Display3DUISprite extends Display3DSprite {
  readonly uiMatrix = new Matrix3D();
  readonly uiViewMatrix = new Matrix3D();
  modelRes: ModelRes | null = null;
  /** The file asked for last: a slower one that was asked for before must not replace it. */
  private _wanted = '';

  constructor() {
    super();
    this.uiMatrix.prependTranslation(0, 0, 600);
    this.uiMatrix.prependRotation(-15, Vector3D.X_AXIS);
  }

  loadRes(name: string | number) {
    const url = (this._wanted = Scene_data.fileRoot + getModelUrl(name));
    const model = (this.modelRes = new ModelRes());
    model.load(url, () => {
      if (this._wanted !== url) return;
      this.setObjUrl(model.objUrl);
      this.setMaterialUrl(model.materialUrl);
    });
  }

  loadGroup(name: string | number) {
    const url = (this._wanted = `${Scene_data.fileRoot}model/${name}.txt`);
    GroupDataManager.getInstance().getGroupData(url, (group) => {
      if (group && this._wanted === url) this.loadPartRes(group);
    });
  }

  /** Shows the last mesh of a group. */
  loadPartRes({ dataAry }: GroupRes) {
    const item = dataAry.findLast(({ types }) => types === ItemType.PREFAB_TYPE);
    if (!item) return;
    this.setObjUrl(item.objUrl!);
    this.setMaterialUrl(item.materialUrl!, item.materialInfoArr);
  }

  override resize() {
    this.uiViewMatrix.perspectiveFieldOfViewLH(1, 1, 500, 5000);
    this.uiViewMatrix.appendScale(1000 / Scene_data.stageWidth, 1000 / Scene_data.stageHeight, 1);
  }

  protected override setCam(shader: Shader3D) {
    Matrix3D.mul(product.m, this.uiViewMatrix.m, this.uiMatrix.m);
    Scene_data.context3D.setVcMatrix4fv(shader, 'vpMatrix3D', product.m);
    // Whoever draws with this program next must send the scene's camera again.
    shader.program!.vpTurn = 0;
  }

  /** Others who shared its draw call would stand under its camera. */
  protected override get isPlain() {
    return false;
  }

  /** It may be drawn after the scene, where nothing is tested any more. */
  override setLook(mesh: ObjData) {
    Scene_data.context3D.setDepthTest(true);
    return super.setLook(mesh);
  }
}
