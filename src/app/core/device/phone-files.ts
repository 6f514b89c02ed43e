/** What the app itself puts on a phone: documents and pictures. Other files beside them belong to the system's parts. */
const OWN = /\.(pdf|jpe?g|png)$/i;

/** Takes away a photo's file. It is no failure when the phone has done so already. */
export async function removeFile(path: string): Promise<void> {
  const { Filesystem } = await import('@capacitor/filesystem');
  await Filesystem.deleteFile({ path: path.startsWith('/') ? `file://${path}` : path }).catch(() => undefined);
}

/** Takes away every document and picture that was kept to be shared, and what the camera left behind. */
export async function removeFiles(): Promise<void> {
  const { Directory, Filesystem } = await import('@capacitor/filesystem');
  const remove = async (directory: (typeof Directory)['Cache' | 'Data']): Promise<void> => {
    const { files } = await Filesystem.readdir({ path: '', directory });
    const own = files.filter(({ name, type }) => type === 'file' && OWN.test(name));
    await Promise.allSettled(own.map(({ name }) => Filesystem.deleteFile({ path: name, directory })));
  };
  await Promise.allSettled([remove(Directory.Cache), remove(Directory.Data)]);
}
