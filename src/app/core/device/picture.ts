import { DeviceFailure } from './device-failure';

export interface Size {
  width: number;
  height: number;
}

/** Draws a part of a picture at a new size and gives the path of the result, a JPEG. */
export async function savePicture(
  picture: CanvasImageSource,
  part: Size & { x: number; y: number },
  size: Size,
): Promise<string> {
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(size.width);
  canvas.height = Math.round(size.height);
  const drawing = canvas.getContext('2d')!;
  // What is transparent in the picture would turn black.
  drawing.fillStyle = 'white';
  drawing.fillRect(0, 0, canvas.width, canvas.height);
  drawing.imageSmoothingQuality = 'high';
  drawing.drawImage(picture, part.x, part.y, part.width, part.height, 0, 0, canvas.width, canvas.height);
  const content = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 1));
  if (!content) throw new DeviceFailure(false);
  return URL.createObjectURL(content);
}
