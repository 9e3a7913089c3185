import mermaid from 'mermaid';
import { answerJobs } from './jobs';

type DiagramJob = { id: string; source: string; dark: boolean };

/** Sharp on every phone, and yet no picture that a phone can't hold. */
const PICTURE_SCALE = 2;
const LONGEST_SIDE = 4096;

/** So wide that a phone can show it with letters to read. What runs to the side may then run down. */
const COMFORTABLE_WIDTH = 480;

async function drawPicture(svgUrl: string, width: number, height: number): Promise<string> {
  const drawing = new Image(width, height);
  drawing.src = svgUrl;
  await drawing.decode();
  const scale = Math.min(PICTURE_SCALE, LONGEST_SIDE / Math.max(width, height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.ceil(width * scale);
  canvas.height = Math.ceil(height * scale);
  canvas.getContext('2d')?.drawImage(drawing, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/png');
}

answerJobs(async ({ id, source, dark }: DiagramJob) => {
  const { svg, width, height } = await mermaid.render(`diagram-${id}`, source, {
    availableWidth: COMFORTABLE_WIDTH,
    config: { securityLevel: 'strict', theme: dark ? 'dark' : 'default' },
  });
  const svgUrl = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`;
  const pngUrl = await drawPicture(svgUrl, width, height).catch(() => undefined);
  return { svgUrl, pngUrl, width, height };
});
