import type { Shades } from '../colours';

/** Draws a thing within 100 units around 0, 0. What has no colour of its own takes the picture's. */
export type Motif = (shades: Shades) => string;

export const WHITE = '#FFFFFF';
export const CREAM = '#FFF4E0';
export const SAND = '#F3D7A6';
export const CRUST = '#E3A04F';
export const BROWN = '#8A4F2A';
export const COCOA = '#4E2A1C';
export const INK = '#2B2A3D';
export const STEEL = '#C8D2DE';
export const GOLD = '#FFC53D';
export const ORANGE = '#FF9140';
export const TOMATO = '#F0523D';
export const PINK = '#FF9FB2';
export const LEAF = '#57B560';
export const PINE = '#2F7F4F';
export const SKY = '#8FD0FF';

/** A darker side gives flat shapes some body. */
export const SHADE = 'fill="#1B1030" fill-opacity=".12"';
export const GLOSS = 'fill="#FFFFFF" fill-opacity=".35"';

export const line = (colour: string, width: number) =>
  `fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"`;

export const dot = (x: number, y: number, radius: number, colour: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${colour}"/>`;

export const steam = `<path d="M-26-52c-10-12 8-18-2-32M2-56c-10-12 8-20-2-36M30-52c-10-12 8-18-2-32" ${line(WHITE, 7)} opacity=".75"/>`;
