import { LightVo } from '../../base/LightVo';
import { attempt } from '../../base/log';
import { Scene_data } from '../../base/Scene_data';
import { Vector3D } from '../../math/Vector3D';
import { takeSection } from '../../res/container';
import { LoadManager } from '../../res/LoadManager';
import { decodeModel } from '../files/ModelFile';
import { type ModelFile } from '../files/ModelFile';

/** One mesh with its material and perhaps a light, as windows show it. */
export class ModelRes {
  objUrl = '';
  materialUrl = '';
  light: LightVo | null = null;

  /** Calls back when the model can be shown; not at all when its file can't be had. */
  load(url: string, fun: () => void) {
    LoadManager.getInstance().load(url, LoadManager.BYTE_TYPE, (data) => {
      const file = data && attempt(url, () => decodeModel(data, Scene_data.supportBlob));
      if (!file) return;
      takeSection(file.meshes);
      takeSection(file.materials);
      takeSection(file.images, () => {
        this.objUrl = file.objUrl;
        this.materialUrl = file.materialUrl;
        this.light = file.light && lightOf(file.light);
        fun();
      });
    });
  }
}

function lightOf({ sunDirect, sunColor, ambientColor }: NonNullable<ModelFile['light']>) {
  const vector = ({ x, y, z }: { x: number; y: number; z: number }) => new Vector3D(x, y, z);
  const light = new LightVo();
  light.setData(vector(sunDirect), vector(sunColor), vector(ambientColor));
  return light;
}
