import type { AxiosResponse } from 'axios';
import { z } from 'zod';

import { REQUEST_LIMIT_MS } from '@/config';
import { Logger } from '@/logging';

/** The fields that a schema names, without those that it merely lets through. */
export type Fields<Schema extends z.ZodType> = {
  [Field in keyof z.output<Schema> as string extends Field ? never : Field]: z.output<Schema>[Field];
};

/** For a field that a record may lack. Services say so by null as well; here it's always left out. */
export const maybe = <Schema extends z.ZodType>(schema: Schema) =>
  schema
    .nullable()
    .transform((value) => value ?? undefined)
    .optional();

const nameOf = ({ description = 'record' }: z.ZodType) => description;

const told = new Set<string>();

/** Once for each fault: lists are long, and read again and again. */
function tellMisfit(schema: z.ZodType, record: unknown, { issues }: z.ZodError) {
  const fields = issues.map(({ path, message }) => `${path.join('.') || 'all'}: ${message}`).join('; ');
  const message = `Left out a ${nameOf(schema)} that doesn’t fit (${fields})`;
  // While developing, each record counts; and an error would cover the screen.
  const fault = __DEV__ ? JSON.stringify(record) + message : message;
  if (told.has(fault)) return;
  told.add(fault);
  if (__DEV__) Logger.warn('data', message, record);
  else Logger.error('data', message);
}

/** The record as the app works with it, or nothing. Its schema’s `describe` names it in the log. */
export function readGood<Data>(record: unknown, schema: z.ZodType<Data>, tell = tellMisfit): Data | undefined {
  if (record === undefined) return undefined;
  const { data, error } = schema.safeParse(record);
  if (error) tell(schema, record, error);
  return data;
}

/** The same, but fails. */
export function readRecord<Data>(record: unknown, schema: z.ZodType<Data>): Data {
  const good = readGood(record, schema);
  if (good === undefined) throw new Error(`The service sent no ${nameOf(schema)} that fits`);
  return good;
}

/** A list that leaves out what can't be used, so that one bad record doesn't take the others with it. */
export const listOfGood = <Item>(item: z.ZodType<Item>, tell = tellMisfit) =>
  z.array(z.unknown()).transform((items) =>
    items.flatMap((candidate) => {
      const good = readGood(candidate, item, tell);
      return good === undefined ? [] : [good];
    }),
  );

/** Texts that editors put in one by one: a line that they left empty doesn’t take the others with it. */
export const listOfTexts = listOfGood(z.string(), () => {});

/** How content is asked for. */
export const contentRequest = { timeout: REQUEST_LIMIT_MS.content };

/** The same for one thing: "not found" is an answer. */
export const foundOrNot = { ...contentRequest, validateStatus: (status: number) => status === 200 || status === 404 };

/** Null when there is no such thing. Fails when the answer isn't what the app can work with. */
export const readFound = <Data>({ status, data }: AxiosResponse<unknown>, schema: z.ZodType<Data>): Data | null =>
  status === 200 ? readRecord(data, schema) : null;
