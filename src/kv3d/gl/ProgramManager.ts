import { logProblem } from '../base/log';
import { ResGC } from '../base/ResGC';
import type { Shader3D } from './Shader3D';

/** What a program takes from a material. */
export interface ShaderMaterial {
  url: string;
  shaderStr: string;
  usePbr: boolean;
  useNormal: boolean;
  hasFresnel: boolean;
  useDynamicIBL: boolean;
  lightProbe: boolean;
  directLight: boolean;
  noLight: boolean;
  fogMode: number;
}

let instance: ProgramManager | undefined;

export class ProgramManager extends ResGC<Shader3D> {
  static getInstance() {
    return (instance ??= new ProgramManager());
  }

  /** Keeps a program for good under a name; a name that is taken keeps its first one. */
  registe(name: string, shader: Shader3D) {
    if (this._dic.has(name)) return;
    shader.name = name;
    shader.encode();
    shader.useNum = 1;
    this._dic.set(name, shader);
  }

  getProgram(name: string) {
    const shader = this._dic.get(name);
    if (!shader) logProblem(`please registe Program=>${name}`);
    return shader;
  }

  /** The program of a class for a material, with options of its own or with the material's. */
  getMaterialProgram(
    key: string,
    ShaderClass: new () => Shader3D,
    material: ShaderMaterial,
    paramAry: readonly (boolean | number)[] | null = null,
    parmaByFragmet = false,
  ) {
    const options = paramAry ? `_${paramAry.join('_')}${parmaByFragmet}_` : '';
    const id = `${key}_${material.url}${options}`;
    let shader = this._dic.get(id);
    if (!shader) {
      shader = new ShaderClass();
      shader.name ||= material.url;
      shader.paramAry = parmaByFragmet ? materialOptions(material) : (paramAry ?? []);
      shader.fragment = material.shaderStr;
      shader.encode();
      this._dic.set(id, shader);
    }
    shader.useNum++;
    return shader;
  }
}

function materialOptions(material: ShaderMaterial) {
  return [
    material.usePbr,
    material.useNormal,
    material.hasFresnel,
    material.useDynamicIBL,
    material.lightProbe,
    material.directLight,
    material.noLight,
    material.fogMode,
  ];
}
