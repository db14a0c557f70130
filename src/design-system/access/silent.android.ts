export const silent = { importantForAccessibility: 'no' } as const;
