/*
 * Draws debugging layers into the scene: block borders, blocked outlines and tile colours. Each
 * layer is a node kept by name in a shared map, which add fills and remove empties, and that is
 * how a method knows whether its layer is on. The block and tile layers cover the cells in view at
 * the time of the call and do not follow the camera.
 */
import { Global } from '../../core/Global';
import { Label } from '../../kit/display/Label';
import { Node } from '../../kit/display/Node';
import { Shape } from '../../kit/display/Shape';
import { CellType, MapAreaId } from '../../world/map/MapConfigFile';
import { MapConst } from '../../world/map/MapConst';
import { MapModel } from '../../world/map/MapModel';

const SEE_THROUGH = 0.3;
const RED = 0xff0000;
const YELLOW = 0xffff00;
const WHITE = 0xffffff;

/**
 * Grounds with a colour of their own. tileColour paints other walkable ones white and blocked ones
 * red.
 */
const tileColours: Partial<Record<number, number>> = {
  [MapAreaId.SAFE_AREAID]: 0x00ff00,
  [CellType.LAYER_PATH_TRANSPARENT]: 0xffa500,
  [CellType.WATERS_CANGO]: 0x0000ff,
  [CellType.STAIRS_CANGO]: 0xadff2f,
};

/**
 * The layers now in the scene, by name. A name is here from add until remove.
 */
const shown = new Map<string, Node>();

/** For developers: draws what the map knows over the part of it that is in view. Each call but the first toggles. */
export class MapOverlays {
  /** The view blocks with their numbers. */
  static show9ScreenLine(show = true) {
    // Taken away in either case, so a repeated call with true redraws the blocks for the camera's
    // present place instead of stacking a second layer.
    remove('blocks');
    if (!show) return;
    const layer = add('blocks', 1);
    const { MAP_BLOCK_WIDTH: width, MAP_BLOCK_HEIGHT: height } = MapConst;
    const { left, top, right, bottom } = cellsInView(width, height);
    const lines = layer.addChild(new Shape());
    // Up to and including right, since n columns need n + 1 lines to close the last one. The
    // labels below stop before right.
    for (let x = left; x <= right; x++) {
      lines.line([x * width, top * height, x * width, bottom * height], RED, 10);
    }
    for (let y = top; y <= bottom; y++) {
      lines.line([left * width, y * height, right * width, y * height], RED, 10);
    }
    // Needs a loaded map, as the number of columns comes from its config.
    const columns = MapModel.instance.editorCfg!.mapLumpColumns;
    for (let x = left; x < right; x++) {
      for (let y = top; y < bottom; y++) {
        const label = layer.addChild(new Label());
        Object.assign(label, {
          fontSize: 40,
          color: '#ffffff',
          stroke: 5,
          bold: true,
          anchorX: 0.5,
          anchorY: 0.5,
        });
        // Blocks are numbered row by row from 0: with 10 columns, the block at x 3, y 2 is 23.
        label.text = String(x + y * columns);
        // Half a block further, which with the anchors of 0.5 puts the number in the block's
        // middle.
        label.pos((x + 0.5) * width, (y + 0.5) * height);
      }
    }
  }

  /** The outlines of what is blocked. */
  static changeLineRect() {
    // remove answers true when the layer was there, so this call has just switched it off.
    if (remove('outlines')) return;
    const lines = add('outlines', SEE_THROUGH).addChild(new Shape());
    for (const group of MapModel.instance.coordinates) {
      // Four numbers make a line, from one point to another. The bound drops an incomplete rest:
      // of 10 numbers, two lines are drawn and the last two numbers ignored.
      for (let i = 0; i + 3 < group.length; i += 4) lines.line(group.slice(i, i + 4), YELLOW, 5);
    }
  }

  /** The tiles, coloured by their ground. */
  static changeMapMask() {
    if (remove('tiles')) return;
    const cells = add('tiles', SEE_THROUGH).addChild(new Shape());
    const size = MapConst.TILE_SIZE;
    const { left, top, right, bottom } = cellsInView(size, size);
    for (let x = left; x < right; x++) {
      for (let y = top; y < bottom; y++) {
        // One pixel is left free on each side, so that neighbouring tiles of one colour stay
        // distinguishable.
        cells.rect(x * size + 1, y * size + 1, size - 2, size - 2, tileColour(x, y));
      }
    }
  }
}

function tileColour(x: number, y: number): number {
  const map = MapModel.instance;
  const type = map.getCellType(x, y);
  // The order matters: blocked comes first, then transparent, then the type's own colour. A
  // walkable tile that is transparent therefore shows the transparent colour whatever its type.
  if (type < CellType.NORMAL_CANGO) return RED;
  if (map.isTransparent(x, y)) return tileColours[CellType.LAYER_PATH_TRANSPARENT]!;
  return tileColours[type] ?? WHITE;
}

function add(name: string, alpha: number): Node {
  // Added to the scene's container, so the shapes use map coordinates and not those of the screen.
  const layer = Global.model.world.scene2d.lowSceneContainer.addChild(new Node());
  layer.alpha = alpha;
  shown.set(name, layer);
  return layer;
}

/** Answers whether it was there. */
function remove(name: string): boolean {
  // Without such a layer nothing is destroyed and delete gives false.
  shown.get(name)?.destroy();
  return shown.delete(name);
}

/** The cells of a size that the camera sees, from the first to beyond the last. */
function cellsInView(width: number, height: number) {
  // Rounded outwards so that cells cut by the edge count too. With cells 40 wide and a view from x
  // 100 to 300, left is 2 and right is 8, which covers cells 2 to 7.
  const view = Global.model.world.getCameraTopRect();
  return {
    left: Math.floor(view.x / width),
    top: Math.floor(view.y / height),
    right: Math.ceil((view.x + view.width) / width),
    bottom: Math.ceil((view.y + view.height) / height),
  };
}
