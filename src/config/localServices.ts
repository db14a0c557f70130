import { build } from './build';

// A page served by the local services finds them on its own port, so one build runs beside any of them.
const pagePort = typeof window === 'undefined' ? undefined : window.location?.port;

const port = build.servicesPort ?? (pagePort || '4800');
const host = build.servicesHost ?? 'localhost';

/** Stands in for our own domain. */
export const localDomain = `quorvex.${host}`;

/** Address of one of the services on this machine. */
export const localService = (name: string) => `http://${name}.${localDomain}:${port}`;

/** Address of a stand-in for somebody else's web site. */
export const localOutsider = (name: string) => `http://${name}.${host}:${port}`;
