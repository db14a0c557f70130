/** Whether a text can be one step of a page's path. All others would lead to another page, at the latest on its server. */
export const isPathStep = (text: string) => !/^\.{0,2}$|[/\\]/.test(text);
