/** Lets a brand's name stand out in a headline that is drawn with `renderTags`. */
export const brandMarkup = (brandName: string) => `<strong variant="header_title" color="black">${brandName}</strong>`;
