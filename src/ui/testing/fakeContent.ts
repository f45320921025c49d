/**
 * Answers the page's requests for game content: every atlas exists and every picture is a small square, unless
 * `missing` says otherwise. Gives the list of what was asked for.
 */
export async function fakeContent(missing: (address: string) => boolean = () => false): Promise<string[]> {
  const canvas = new OffscreenCanvas(64, 64);
  const context = canvas.getContext('2d')!;
  context.fillStyle = '#a08040';
  context.fillRect(0, 0, 64, 64);
  const picture = await canvas.convertToBlob();
  const requests: string[] = [];
  const { fetch } = globalThis;
  globalThis.fetch = async (input, init) => {
    const address = String(input instanceof Request ? input.url : input);
    const name = /(\w+)\.(atlas|png|jpg)(\?|$)/.exec(address);
    if (!name) return fetch(input, init);
    requests.push(address);
    if (missing(address)) return new Response('', { status: 404 });
    if (name[2] !== 'atlas') return new Response(picture);
    return Response.json({
      pages: [`${name[1]}.png`],
      frames: { [`${name[1]}/any.png`]: { page: 0, x: 0, y: 0, w: 64, h: 64 } },
    });
  };
  return requests;
}
