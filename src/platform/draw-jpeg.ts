/** Has a browser draw a picture, and gives the address of the JPEG file. */
export async function drawJpeg(
  size: { width: number; height: number },
  quality: number,
  draw: (context: CanvasRenderingContext2D) => void,
): Promise<string> {
  const canvas = Object.assign(document.createElement('canvas'), size);
  const context = canvas.getContext('2d');
  if (!context) throw new Error('No canvas to draw the picture on');
  // A JPEG has no transparency: what is clear would turn black.
  context.fillStyle = '#FFFFFF';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.imageSmoothingQuality = 'high';
  draw(context);

  const jpeg = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality));
  if (!jpeg) throw new Error('The browser could not write the picture');
  return URL.createObjectURL(jpeg);
}
