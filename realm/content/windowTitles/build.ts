// Letters the titles and tabs of the tabbed windows, which the client's frame shows by window and page.
import type { WriteFile } from '../build';
import { render } from '../pictures/pack';
import { caption } from '../pictures/parts/makers';
import { captions } from './captions';

export async function build(write: WriteFile) {
  for (const [window, pages] of Object.entries(captions)) {
    for (const [page, text] of pages.entries()) {
      const pictures = {
        [`title/${page}`]: caption(text, 34, { spacing: 6, h: 46 }),
        [`tab/${page}`]: caption(text, 22, { h: 30 }),
        [`tab/gray${page}`]: caption(text, 22, { h: 30, material: 'steel' }),
      };
      for (const [name, picture] of Object.entries(pictures)) {
        write(`assets/ui/commonModule/${window}/${name}.png`, await render(picture).encode('png'));
      }
    }
  }
}
