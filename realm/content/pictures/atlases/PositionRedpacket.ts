/*
 * Builds the pictures of a red packet: envelope, three-state disc, captions and digits. The
 * envelope takes its size from the module's own table, so a change there resizes the picture too.
 */
import { packetSize } from '../../../../src/modules/positionRedpacket/tables';
import { digits } from '../parts/digits';
import { envelope } from '../parts/envelope';
import { caption, medal, sized } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'envelope.png': sized(packetSize.width, packetSize.height, (g, w, h) => envelope(g, w, h, 200)),
  'disc.png': medal(140, 'circle', { face: 'red', scale: 0.01, states: 3 }),
  'grab.png': caption('抢', 72),
  'recordTitle.png': caption('我的红包', 38),
  'amount.png': digits('0123456789', { size: 52 }),
};
