let wafToken: string | null = null;

/** The token that the firewall before our services wants to see. */
export const getWafToken = () => wafToken;

export function setWafToken(token: string | null) {
  wafToken = token;
}
