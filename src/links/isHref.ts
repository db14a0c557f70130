import type { Href } from 'expo-router';

/** Marks a value from the services as a route. Whether it leads anywhere, only the router knows. */
export const isHref = (_value: unknown): _value is Href => true;

export const isHrefObject = (value: unknown): value is Exclude<Href, string> =>
  typeof value === 'object' && value !== null;
