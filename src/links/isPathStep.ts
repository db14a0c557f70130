/** Whether a text can be one step of a page's path. These would lead to another page. */
export const isPathStep = (text: string) => !['', '.', '..'].includes(text);
