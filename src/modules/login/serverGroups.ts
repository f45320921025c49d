import type { ServerEntry, ServerListReply } from '../../net/login/loginWebServer';

export interface ShownServer extends ServerEntry {
  isRecommend?: boolean;
}

export interface ServerGroup {
  name: string;
  dataArr: ShownServer[];
}

const blockSize = 30;
/** Only the first servers of the list are recommended, and only while they are among the newest block. */
const recommended = 4;

/** The tabs of the server list: the last visited, the recommended, then blocks of 30 from the end of the list. */
export function serverGroups(data: ServerListReply['data']): ServerGroup[] {
  const servers = data?.servers ?? [];
  const recent = data?.recent ?? [];
  const proposals: ShownServer[] = [];
  const groups: ServerGroup[] = [
    { name: '最近访问', dataArr: recent },
    { name: '推荐', dataArr: proposals },
  ];
  for (let start = 0; start < servers.length; start += blockSize) {
    const end = Math.min(start + blockSize, servers.length);
    const from = servers.length - end;
    const block: ShownServer[] = servers.slice(from, servers.length - start);
    if (start === 0) {
      block.forEach((server, index) => {
        if (from + index < recommended) proposals.push(Object.assign(server, { isRecommend: true }));
      });
    }
    groups.push({ name: `${start + 1}-${end}`, dataArr: block });
  }
  return groups;
}
