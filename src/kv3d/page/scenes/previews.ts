import { CharModelShow } from '../../spare/sceneChar/CharModelShow';
import { CharSkillPlayModel } from '../../spare/sceneChar/CharSkillPlayModel';
import type { Viewer } from './Viewer';

export function showRider(viewer: Viewer) {
  viewer.lookAt(0, 130, 0, { distance: 520, down: 12, turn: 130 });
  return new CharModelShow();
}

/** Nothing while the page is being loaded anew, with a class in its address. */
export function showSkills(viewer: Viewer, start = CharSkillPlayModel.start) {
  viewer.lookAt(70, 70, 100, { distance: 680, down: 28, turn: 55 });
  return start();
}
