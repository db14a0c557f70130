import type { AxiosResponse } from 'axios';
import { z } from 'zod';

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

/** A list that leaves out what can't be used, so that one bad record doesn't take the others with it. */
export const listOfGood = <Item>(item: z.ZodType<Item>) =>
  z.array(z.unknown()).transform((items) =>
    items.flatMap((candidate) => {
      const { success, data } = item.safeParse(candidate);
      return success ? [data] : [];
    }),
  );

/** For requests for one thing: "not found" is an answer. */
export const foundOrNot = (status: number) => status === 200 || status === 404;

/** Null when there is no such thing. Fails when the answer isn't what the app can work with. */
export const readFound = <Data>({ status, data }: AxiosResponse<unknown>, schema: z.ZodType<Data>): Data | null =>
  status === 200 ? schema.parse(data) : null;
