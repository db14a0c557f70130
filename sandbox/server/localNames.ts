import dns from 'node:dns';

/** Browsers know that every name under ".localhost" is this machine; Node asks the system, which may not. */
const lookup = dns.lookup as (host: string, ...rest: unknown[]) => void;

dns.lookup = ((host: string, ...rest: unknown[]) =>
  lookup(/(^|\.)localhost$/.test(host) ? '127.0.0.1' : host, ...rest)) as typeof dns.lookup;
