import {
  clearList,
  type RenderGroup,
  updateRenderGroupTransform,
  updateTransformAndChildren,
  validateRenderables,
  type WebGLRenderer,
} from 'pixi.js';

/**
 * Has PixiJS find a layer's changed nodes by counting their depths. It goes through the names of an object's fields,
 * which makes a list of them for each layer of each frame.
 */
export function findChangesByDepth(renderer: WebGLRenderer) {
  const system = renderer.renderGroup;
  const { renderPipes } = renderer;

  function update(layer: RenderGroup) {
    layer.runOnRender(renderer);
    layer.instructionSet.renderPipes = renderPipes;
    if (layer.structureDidChange) clearList(layer.childrenRenderablesToUpdate.list, 0);
    else validateRenderables(layer, renderPipes);
    place(layer);
    if (layer.structureDidChange) {
      layer.structureDidChange = false;
      system['_buildInstructions'](layer, renderer);
    } else system['_updateRenderables'](layer);
    layer.childrenRenderablesToUpdate.index = 0;
    renderPipes.batch.upload(layer.instructionSet);
    if (layer.isCachedAsTexture && !layer.textureNeedsUpdate) return;
    for (let i = 0; i < layer.renderGroupChildren.length; i++) update(layer.renderGroupChildren[i]);
  }

  system['_updateRenderGroups'] = update;
}

function place(layer: RenderGroup) {
  updateRenderGroupTransform(layer);
  const depths = byDepth(layer);
  const tick = layer.updateTick++;
  for (let depth = 0; depth < depths.length; depth++) {
    const changed = depths[depth];
    if (!changed) continue;
    const { list, index } = changed;
    for (let i = 0; i < index; i++) {
      const node = list[i];
      if (node.parentRenderGroup === layer && node.relativeRenderGroupDepth === depth)
        updateTransformAndChildren(node, tick, 0);
    }
    clearList(list, index);
    changed.index = 0;
  }
}

type Depths = RenderGroup['childrenToUpdate'][number][];

/** PixiJS goes on with the list that it gets here: it knows it by its numbers only. */
function byDepth(layer: RenderGroup): Depths {
  const { childrenToUpdate: known } = layer;
  if (Array.isArray(known)) return known as Depths;
  const depths = Object.assign([] as Depths, known);
  Object.assign(layer, { childrenToUpdate: depths });
  return depths;
}
