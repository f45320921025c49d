/*
 * Lays out the frame that the attribute panels share: tabs on top, a band with the power below
 * them, and an empty box for the current page. AttributePanel fills the parts by their names, and
 * the pages take their size from here.
 */
import { box, button, fontClip, image, list, view } from '../../kit/display/layout';

/**
 * The width is that of a page with 12 on either side: 12 + 309 + 12 = 333.
 */
export const panelSize = { width: 333, height: 580 } as const;
/**
 * Three tabs fill this width exactly: 3 × 101 + 2 × 3 = 309.
 */
export const pageOfPanel = { width: 309, height: 452 } as const;

export const AttributeMainUI = view(
  'ui.modules.AttributeDisplay.AttributeMainUI',
  box(panelSize, [
    image({ skin: 'Common/panel.png', ...panelSize }),
    list({
      name: 'list_select',
      cell: box({ width: 101, height: 44 }, [
        button({ name: 'btn_select', skin: 'Common/tab.png', width: 101, height: 44 }),
        image({ name: 'img_name', centerX: 0, centerY: 0, mouseEnabled: false }),
      ]),
      x: 12,
      y: 10,
      width: pageOfPanel.width,
      height: 44,
      repeatY: 1,
      spaceX: 3,
      selectEnable: true,
    }),
    box({ name: 'box_power', x: 12, y: 62, width: pageOfPanel.width, height: 48 }, [
      image({
        name: 'image_bgpower',
        skin: 'Attribute/powerGround.png',
        width: pageOfPanel.width,
        height: 48,
      }),
      image({ name: 'image_power', skin: 'Attribute/power.png', x: 70, centerY: 0 }),
      fontClip({
        name: 'fc_1',
        skin: 'Common/num_gold.png',
        sheet: '0123456789+-',
        value: 0,
        x: 150,
        centerY: 0,
      }),
    ]),
    box({ name: 'box_content', x: 12, y: 118, ...pageOfPanel }),
  ]),
);
