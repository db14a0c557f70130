import type { HomeSection } from './homeSections';

/**
 * Names each section by its kind and its place among those of that kind, such as "hub.1": so it stays itself when
 * another one comes or goes above it.
 */
export function sectionKeys(sections: HomeSection[]) {
  const known: HomeSection['type'][] = [];
  return sections.map(({ type }) => {
    const place = known.filter((other) => other === type).length;
    known.push(type);
    return `${type}.${place}`;
  });
}

/** Whether what is in view would stay together in a new layout: then the list can keep it in its place. */
export function stayTogether(inView: string[], layout: string[]) {
  const start = layout.indexOf(inView[0] ?? '');
  return inView.every((key, place) => layout[start + place] === key);
}
