export { Button, type ButtonProps } from './Button';
export { Pill, type PillProps } from './Pill';
export { Checkbox, type CheckboxProps } from './Checkbox';
export { Spinner, type SpinnerProps } from './Spinner';
export { Toggle, type ToggleProps } from './Toggle';
export { useThrottle } from './useThrottle';
