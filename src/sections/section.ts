import type { Href } from 'expo-router';
import type { ComponentType } from 'react';
import type { z } from 'zod';

import type { ItemsImpressionEvent, RowFlag, SectionBackgroundProps } from '@/design-system';

import type { SectionReports } from './reports';

/** All that pages need to know of one kind of section. `Props` come from its block, `Item` is what it lists. */
export interface SectionKind<Props, Item = undefined, Pressed = Item> {
  /** Blocks of the editors' documents that it can be made of: see `readBlock`. */
  blocks: BlockReader<Props>[];
  Section: ComponentType<Props & SectionHost<Item, Pressed>>;
  /** Nothing for kinds that report by themselves. */
  reports?: (section: SectionContent<Props>) => SectionReports<Item, Pressed>;
  /** It scrolls across the whole screen, and keeps to the screen's padding by itself. */
  isEdgeToEdge?: boolean;
}

/** What the page around a section gives it and hears from it. Sections work out where a press leads; pages go there. */
export interface SectionHost<Item, Pressed = Item> {
  /** On while the section is on screen. */
  isVisible?: RowFlag;
  /** Of the section's background. */
  backgroundColor?: string;
  onItemsImpressionChanged?: (event: ItemsImpressionEvent<Item>) => void;
  /** Comes before `onOpen`. */
  onPress?: (press: SectionPressEvent<Pressed>) => void;
  onOpen: (href: Href) => void;
}

export type SectionPressEvent<Item> =
  | { type: 'see-all'; linkDestination: string; feedType?: string }
  /** Without a position when the section is one item. */
  | { type: 'content'; item: Item; index?: number };

type BlockSchema = z.ZodObject<{ blockType: z.ZodLiteral<string> }>;

/** Where in a document a block stands: the number keeps adverts apart that ask for the same. */
export interface BlockPlace {
  page: string;
  number: number;
}

/** A block that a page has checked by the schema becomes a section, or nothing when there is nothing to show. */
export interface BlockReader<Props> {
  schema: BlockSchema;
  read: (block: never, place: BlockPlace) => SectionContent<Props> | undefined;
}

export const readBlock = <Schema extends BlockSchema, Props>(
  schema: Schema,
  read: (block: z.output<Schema>, place: BlockPlace) => SectionContent<Props> | undefined,
): BlockReader<Props> => ({ schema, read });

/** One entry of a screen that is a list of sections. */
export interface ScreenSection<Type extends string = string, Props = unknown> {
  type: Type;
  props: Props;
  backgroundProps?: SectionBackgroundProps;
  /** Asks for the default background, and never for an arc below. */
  plainBackground?: boolean;
  /** Analytics tell perks from announcements. */
  isTargetUrlPerkUrl?: boolean;
  analyticsPlacement?: string;
}

/** A section whose kind is known already. */
export type SectionContent<Props> = Omit<ScreenSection<string, Props>, 'type'>;

/** For pages, which hand each kind what was made for it. */
export type AnySectionKind = SectionKind<any, any, any>;

type PropsOf<Kind> = Kind extends { blocks: BlockReader<infer Props>[] } ? Props : never;

/** Any section of the kinds that a page knows. */
export type SectionOfKinds<Kinds extends Record<string, AnySectionKind>> = {
  [Type in keyof Kinds & string]: ScreenSection<Type, PropsOf<Kinds[Type]>>;
}[keyof Kinds & string];
