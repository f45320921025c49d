import {
  BindGroup,
  color32BitToUniform,
  type GlobalUniformData,
  type GlobalUniformGroup,
  type GlobalUniformOptions,
  type GlobalUniformSystem,
  Matrix,
  UniformGroup,
  type WebGLRenderer,
} from 'pixi.js';

type Duties = 'start' | 'push' | 'pop' | 'bindGroup' | 'uniformGroup' | 'globalUniformData';

const OPAQUE_WHITE = 0xffffffff;
const NO_OFFSET = { x: 0, y: 0 };

/**
 * Place, colour and projection of the layer that is being drawn, which all shaders read. PixiJS's own makes some objects
 * for each layer of each frame; these are made once for each depth.
 */
export class LayerUniforms implements Pick<GlobalUniformSystem, Duties> {
  private readonly _layers: GlobalUniformData[] = [];
  private _depth = -1;

  constructor(private readonly _renderer: WebGLRenderer) {}

  get globalUniformData() {
    return this._layers[this._depth];
  }

  get bindGroup() {
    return this.globalUniformData.bindGroup;
  }

  get uniformGroup() {
    return this.bindGroup.resources[0] as GlobalUniformGroup;
  }

  /** Begins a frame, with the layer that holds all others. */
  start(options: GlobalUniformOptions) {
    this._depth = -1;
    this.push(options);
  }

  /** What is not given is that of the layer around it. */
  push(options: GlobalUniformOptions) {
    const { renderTarget } = this._renderer;
    const around = this._layers[this._depth] as GlobalUniformData | undefined;
    const layer = (this._layers[++this._depth] ??= newLayer());
    layer.projectionMatrix = options.projectionMatrix ?? renderTarget.projectionMatrix;
    layer.resolution = options.size ?? renderTarget.renderTarget.size;
    layer.worldTransformMatrix =
      options.worldTransformMatrix ?? around?.worldTransformMatrix ?? Matrix.IDENTITY;
    layer.worldColor = options.worldColor ?? around?.worldColor ?? OPAQUE_WHITE;
    layer.offset = options.offset ?? around?.offset ?? NO_OFFSET;

    const { uniformGroup } = this;
    const { uniforms } = uniformGroup;
    uniforms.uProjectionMatrix = layer.projectionMatrix;
    uniforms.uResolution = layer.resolution;
    uniforms.uWorldTransformMatrix.copyFrom(layer.worldTransformMatrix);
    uniforms.uWorldTransformMatrix.translate(-layer.offset.x, -layer.offset.y);
    color32BitToUniform(layer.worldColor, uniforms.uWorldColorAlpha, 0);
    uniformGroup.update();
  }

  /** The layer around is drawn further: shaders have to read its values again. */
  pop() {
    this._depth--;
    this.uniformGroup.update();
  }
}

function newLayer(): GlobalUniformData {
  const uniforms = new UniformGroup(
    {
      uProjectionMatrix: { value: new Matrix(), type: 'mat3x3<f32>' },
      uWorldTransformMatrix: { value: new Matrix(), type: 'mat3x3<f32>' },
      uWorldColorAlpha: { value: new Float32Array(4), type: 'vec4<f32>' },
      uResolution: { value: [0, 0], type: 'vec2<f32>' },
    },
    { isStatic: true },
  );
  return {
    projectionMatrix: uniforms.uniforms.uProjectionMatrix,
    resolution: uniforms.uniforms.uResolution,
    worldTransformMatrix: uniforms.uniforms.uWorldTransformMatrix,
    worldColor: OPAQUE_WHITE,
    offset: NO_OFFSET,
    bindGroup: new BindGroup({ 0: uniforms }),
  };
}
