import type { View } from 'react-native';

import { drawJpeg } from './draw-jpeg';

/** In pixels. Screens show less than what is published. */
const WIDTH = 1080;

/**
 * Browsers take no picture of a view: this draws its photos, boxes and texts once more, each where it stands and as
 * it is turned. Photos fill their frames, and texts are centred.
 */
export async function captureView(view: View): Promise<string> {
  const root = view as unknown as HTMLElement;
  await Promise.all(Array.from(root.querySelectorAll('img'), (image) => image.decode()));
  const frame = root.getBoundingClientRect();
  const scale = WIDTH / frame.width;

  return drawJpeg({ width: WIDTH, height: Math.round(frame.height * scale) }, 1, (context) => {
    /** The middle of an area stays in place however it is turned. */
    const drawAround = (area: DOMRect, element: Element, draw: () => void) => {
      context.save();
      context.scale(scale, scale);
      context.translate(area.x + area.width / 2 - frame.x, area.y + area.height / 2 - frame.y);
      context.rotate(angleOf(element, root));
      draw();
      context.restore();
    };
    const nodes = document.createTreeWalker(root, NodeFilter.SHOW_ELEMENT | NodeFilter.SHOW_TEXT);
    for (let node: Node | null = root; node; node = nodes.nextNode()) {
      if (node instanceof Text) {
        const element = node.parentElement!;
        for (const { text, area } of linesOf(node)) {
          drawAround(area, element, () => drawText(context, text, getComputedStyle(element)));
        }
      } else if (node instanceof HTMLElement) {
        const element = node;
        drawAround(element.getBoundingClientRect(), element, () => {
          if (element instanceof HTMLImageElement) drawPhoto(context, element);
          else drawBox(context, getComputedStyle(element));
        });
      }
    }
  });
}

function angleOf(element: Element | null, root: Element): number {
  if (!element || element === root) return 0;
  const { a, b } = new DOMMatrix(getComputedStyle(element).transform);
  return Math.atan2(b, a) + angleOf(element.parentElement, root);
}

function linesOf(node: Text): { text: string; area: DOMRect }[] {
  let start = 0;
  return node.data.split('\n').map((text) => {
    const range = document.createRange();
    range.setStart(node, start);
    range.setEnd(node, start + text.length);
    start += text.length + 1;
    return { text, area: range.getBoundingClientRect() };
  });
}

function drawText(context: CanvasRenderingContext2D, text: string, style: CSSStyleDeclaration): void {
  context.font = `${style.fontStyle} ${style.fontWeight} ${style.fontSize} ${style.fontFamily}`;
  context.fillStyle = style.color;
  context.textAlign = 'center';
  const { fontBoundingBoxAscent: ascent, fontBoundingBoxDescent: descent } = context.measureText(text);
  context.fillText(text, 0, (ascent - descent) / 2);
}

function drawPhoto(context: CanvasRenderingContext2D, image: HTMLImageElement): void {
  const { naturalWidth, naturalHeight, offsetWidth, offsetHeight } = image;
  const scale = Math.max(offsetWidth / naturalWidth, offsetHeight / naturalHeight);
  const [width, height] = [naturalWidth * scale, naturalHeight * scale];
  context.drawImage(image, -width / 2, -height / 2, width, height);
}

function drawBox(context: CanvasRenderingContext2D, style: CSSStyleDeclaration): void {
  const [width, height] = [parseFloat(style.width), parseFloat(style.height)];
  context.fillStyle = style.backgroundColor;
  context.beginPath();
  context.roundRect(-width / 2, -height / 2, width, height, parseFloat(style.borderRadius));
  context.fill();
}
