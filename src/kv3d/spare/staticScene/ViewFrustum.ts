import { Vector3D } from '../../math/Vector3D';
import { SceneManager } from '../../scene/SceneManager';
import { LineDisplaySprite } from '../display/LineDisplaySprite';
import { boxEdges, cornersOf, type Box } from '../math/Box';
import { fourPlanes, reachesInto, takeViewPlanes } from './viewPlanes';

const RED = new Vector3D(1, 0, 0);
const BLUE = new Vector3D(0, 0, 1);

/** Shows boxes as lines: blue in the camera's view, red outside it. */
export class ViewFrustum {
  readonly panleAry = fourPlanes();
  dataAry: readonly Box[] = [];
  capsuleLineSprite: LineDisplaySprite | null = null;

  /** Puts its lines into a scene; anew after each scene file, which empties the list. */
  init(scene = SceneManager.getInstance()) {
    const lines = (this.capsuleLineSprite ??= new LineDisplaySprite());
    scene.addDisplay(lines);
    return lines;
  }

  setData(boxes: readonly Box[]) {
    this.dataAry = boxes;
  }

  /** Makes the lines anew, for the camera as it stands. */
  setViewFrustum() {
    const lines = this.capsuleLineSprite ?? this.init();
    takeViewPlanes(this.panleAry);
    lines.clear();
    for (const box of this.dataAry) {
      const corners = cornersOf(box);
      lines.baseColor = reachesInto(box, this.panleAry) ? BLUE : RED;
      for (const [from, to] of boxEdges) lines.makeLineMode(corners[from]!, corners[to]!);
    }
    lines.upToGpu();
  }
}
