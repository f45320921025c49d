/** The servers that a player can choose. They share this process and its world; characters belong to one of them. */
export const servers = [
  { sid: '1', name: '青云一服', status: 1 },
  { sid: '2', name: '青云二服', status: 0 },
  { sid: '3', name: '沧浪一服', status: 2 },
] as const;

export function isServer(sid: string): boolean {
  return servers.some((server) => server.sid === sid);
}
