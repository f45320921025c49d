/*
 * Wraps one image in a box and shrinks it while pressed. The box keeps its own size, so the area
 * that takes presses does not shrink with the picture.
 */
import { Box } from '../../kit/display/Box';
import { Image } from '../../kit/display/Image';
import { control } from '../../kit/display/layout';
import type { NodeProps } from '../../kit/display/Node';
import { menuCell } from './mainPlaces';

const PRESSED = 0.92;

/** A square picture, as high as the button, that gives way under a finger. */
export class IconButton extends Box {
  readonly image = this.addChild(new Image());

  constructor({ width, height }: { width: number; height: number } = menuCell) {
    super();
    this.size(width, height);
    // Placed by its middle, the picture shrinks towards the centre, not a corner.
    this.image.size(height, height).pos(width / 2, height / 2);
    this.image.anchorX = this.image.anchorY = 0.5;
    this.on('down', this, this.press, [PRESSED]);
    this.on('up', this, this.press, [1]);
    // A finger that slides off may lift elsewhere, so leaving restores the size too.
    this.on('out', this, this.press, [1]);
  }

  get skin() {
    return this.image.skin;
  }
  set skin(value: string) {
    this.image.skin = value;
  }

  private press(scale: number) {
    this.image.scale = scale;
  }
}

export const iconButton = control<IconButton, NodeProps & { skin?: string }>(IconButton);
