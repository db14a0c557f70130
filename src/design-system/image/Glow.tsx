import { Defs, Ellipse, RadialGradient, Stop, Svg } from 'react-native-svg';

interface GlowProps {
  color: string;
  width: number;
  height: number;
}

/** A soft oval of light, for something to stand on. */
export function Glow({ color, width, height }: GlowProps) {
  const id = `glow-${color}`;
  return (
    <Svg width={width} height={height} aria-hidden>
      <Defs>
        <RadialGradient id={id}>
          <Stop offset="0.5" stopColor={color} stopOpacity={0.4} />
          <Stop offset="1" stopColor={color} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Ellipse cx={width / 2} cy={height / 2} rx={width / 2} ry={height / 2} fill={`url(#${id})`} />
    </Svg>
  );
}
