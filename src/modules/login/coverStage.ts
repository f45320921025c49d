import type { Image } from '../../kit/display/Image';
import { stage } from '../../kit/stage/Stage';

/** Docked so, a part reaches under notch and home bar with all it holds: what is larger than the stage has no safe area. */
export const cover = { left: -1, right: -1, top: -1, bottom: -1 } as const;

/** Scales and centres a background picture so that it covers the whole stage. */
export function coverStage(background: Image) {
  const { picture, parent } = background;
  if (!picture || !parent) return;
  const scale = Math.max(stage.width / picture.width, stage.height / picture.height);
  background.scale = scale;
  background.pos(
    Math.trunc((stage.width - picture.width * scale) / 2) - parent.x,
    Math.trunc((stage.height - picture.height * scale) / 2) - parent.y,
  );
}
