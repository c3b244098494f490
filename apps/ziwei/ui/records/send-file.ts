/** A text file on its way out of the page. */
export interface TextFile {
  name: string;
  type: string;
  text: string;
}

/**
 * Hands a file to the system's share sheet where there is one, else offers it as a download. False when the
 * user closed the sheet without sending.
 */
export async function sendFile({ name, type, text }: TextFile, title: string): Promise<boolean> {
  const files = [new File([text], name, { type })];
  if (navigator.canShare?.({ files })) {
    try {
      await navigator.share({ files, title });
      return true;
    } catch (error) {
      if (error instanceof DOMException && error.name === 'AbortError') return false;
    }
  }
  const link = document.createElement('a');
  link.href = URL.createObjectURL(new Blob([text], { type }));
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 3000);
  return true;
}
