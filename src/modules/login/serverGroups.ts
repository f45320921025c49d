import type { ServerEntry, ServerListReply } from '../../net/login/loginWebServer';

export interface ShownServer extends ServerEntry {
  isRecommend?: boolean;
}

export interface ServerGroup {
  name: string;
  dataArr: ShownServer[];
}

const blockSize = 30;
/** The first servers of the list are recommended. */
const recommended = 4;

/** The tabs of the server list: the last visited, the recommended, then blocks of 30 from the end of the list. */
export function serverGroups(data: ServerListReply['data']): ServerGroup[] {
  const servers = data?.servers ?? [];
  const recent = data?.recent ?? [];
  const proposals: ShownServer[] = servers.slice(0, recommended);
  for (const server of proposals) server.isRecommend = true;
  const groups: ServerGroup[] = [
    { name: '最近访问', dataArr: recent },
    { name: '推荐', dataArr: proposals },
  ];
  for (let start = 0; start < servers.length; start += blockSize) {
    const end = Math.min(start + blockSize, servers.length);
    const from = servers.length - end;
    groups.push({ name: `${start + 1}-${end}`, dataArr: servers.slice(from, servers.length - start) });
  }
  return groups;
}
