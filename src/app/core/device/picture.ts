import { DeviceFailure } from './device-failure';

export interface Size {
  width: number;
  height: number;
}

/**
 * Draws a part of a picture at a new size and gives the path of the result, a JPEG. It is a data address: an object
 * address would be dead when a saved draft comes back after a new start.
 */
export function savePicture(picture: CanvasImageSource, part: Size & { x: number; y: number }, size: Size): string {
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(size.width);
  canvas.height = Math.round(size.height);
  const drawing = canvas.getContext('2d')!;
  // What is transparent in the picture would turn black.
  drawing.fillStyle = 'white';
  drawing.fillRect(0, 0, canvas.width, canvas.height);
  drawing.imageSmoothingQuality = 'high';
  drawing.drawImage(picture, part.x, part.y, part.width, part.height, 0, 0, canvas.width, canvas.height);
  const address = canvas.toDataURL('image/jpeg', 1);
  // A canvas without a size, or one too large for the browser, has no content.
  if (address === 'data:,') throw new DeviceFailure(false);
  return address;
}
