import { Global } from '../../../core/Global';
import { Image } from '../../../kit/display/Image';
import { stage } from '../../../kit/stage/Stage';
import { Tween } from '../../../kit/time/Tween';
import { layers } from '../../../ui/layers';

/** Stage pixels from the bottom edge to its middle, and milliseconds. */
const RAISED = 400;
const FADE = 1000;

let picture: Image | undefined;

/** A picture that the main task shows over everything, and that fades after so many milliseconds. */
export function showTaskTip(name: string, delay: number) {
  const image = (picture ??= new Image());
  const skin = `${Global.uiModulesPath}task/${name}.png`;
  Tween.stopAll(image);
  Object.assign(image, {
    name: 'img_taskTip',
    skin,
    alpha: 1,
    mouseEnabled: false,
    centerX: 0,
    anchorY: 0.5,
  });
  const place = () => (image.y = stage.height - RAISED);
  stage.offAllCaller(image);
  stage.on('resize', image, place);
  place();
  layers.layTopContainer.addChild(image);
  Tween.to(image, { alpha: 0 }, FADE, { delay, onComplete: () => image.removeSelf() });
}
