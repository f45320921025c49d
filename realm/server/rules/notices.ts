import { SC204_ShowTvSchema } from '#proto/chat';
import type { GameServer } from '../GameServer';

/** Lets a notice of "tip_2" scroll by for all who play; the values fill its placeholders. */
export function announce(game: GameServer, noticeId: number, ...values: (string | number)[]) {
  game.broadcast(SC204_ShowTvSchema, { tvId: noticeId, tvIdPars: values.map(String) });
}
