/** Null when nothing was chosen. */
export const chooseFiles = (withCamera: boolean) =>
  new Promise<File[] | null>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    if (withCamera) input.setAttribute('capture', 'user');
    input.onchange = () => resolve(Array.from(input.files ?? []));
    input.oncancel = () => resolve(null);
    input.click();
  });
