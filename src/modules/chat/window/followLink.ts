import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { ChatEnum } from '../ChatEnum';
import { readLink } from '../tokens';

const { ITEM, MAP, NAME, OPEN, TEAM } = ChatEnum.PARAM_TYPE;

const TIP_OTHER_MAP = 59;
const TIP_YOURSELF = 81;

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
      else if (second && third) assist.exeLink(GameEnum.MOVE, [map.id, second, third]);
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
