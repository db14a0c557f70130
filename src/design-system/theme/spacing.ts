const steps = {
  s0: 0,
  s0_5: 2,
  s1: 4,
  s1_5: 6,
  s2: 8,
  s3: 12,
  s4: 16,
  s5: 20,
  s6: 24,
  s7: 28,
  s8: 32,
  s9: 36,
  s10: 40,
  s11: 44,
  s12: 48,
  s13: 52,
  s14: 56,
  s15: 60,
  s16: 64,
};

type Step = keyof typeof steps;
export type SpacingKey = Step | `-${Step}`;

/** Every step also exists with a minus sign, for margins that pull content out of a padded parent. */
export const spacing = Object.fromEntries(
  Object.entries(steps).flatMap(([key, value]) => [
    [key, value],
    [`-${key}`, 0 - value],
  ]),
) as Record<SpacingKey, number>;
