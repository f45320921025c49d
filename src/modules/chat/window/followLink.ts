import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { tile2world } from '../../../core/helpers/tiles';
import { PointUtils } from '../../../world/nav/PointUtils';
import { ChatEnum } from '../ChatEnum';
import { readLink } from '../tokens';

const { ITEM, MAP, NAME, OPEN, TEAM } = ChatEnum.PARAM_TYPE;

const TIP_OTHER_MAP = 59;
const TIP_YOURSELF = 81;

/** Map pixels that whoever comes leaves between himself and who has called him. */
const ELBOW_ROOM = 75;

/** The tile on the player's own side of a place, so that he doesn't stand inside who is there. */
function besideSender(x: number, y: number): [x: string, y: string] {
  const { tile_x } = Global.model.entityMgr.getMainChar()!.positionComponent;
  const place = tile2world(x, y);
  // Seen from below, aside is to the right; from above, to the left.
  const from = { x: place.x, y: place.y + (tile_x < x ? -1 : 1) };
  const aside = PointUtils.calcD(from, place, ELBOW_ROOM + 1);
  return aside?.x ? [String(aside.x), String(y)] : [String(x), String(y)];
}

/** Does what a link in a line stands for. `viewPlayer` gets the id of another player whose name it is. */
export function followLink(text: string, isPlayerInput: boolean, viewPlayer: (id: string) => void) {
  const link = readLink(text, isPlayerInput);
  if (!link) return;
  const { assist, chat, props, scene, team, tips, user } = Global.model;
  const [first, second, third] = link.params;
  switch (link.type) {
    case ITEM: {
      const item = props.getPropVoByID(first);
      if (item) void tips.propsTip(item);
      break;
    }
    case MAP: {
      const map = chat.getMap(first);
      if (map?.id !== scene.currentMapID) tips.showTip(TIP_OTHER_MAP);
      else if (second && third) assist.exeLink(GameEnum.MOVE, [map.id, ...besideSender(+second, +third)]);
      break;
    }
    case NAME:
      if (second === user.id) tips.showTip(TIP_YOURSELF);
      else viewPlayer(second);
      break;
    case OPEN:
      if (user.linkVos[first]) assist.toLink(first);
      break;
    case TEAM:
      team.applyForTeam(first);
  }
}
