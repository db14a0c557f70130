export { Button, type ButtonProps } from './Button';
export { Checkbox, type CheckboxProps } from './Checkbox';
export { Pill, type PillProps } from './Pill';
export { LoadingCircle, Spinner, type SpinnerProps } from './Spinner';
export { Toggle, type ToggleProps } from './Toggle';
export { useThrottle } from './useThrottle';
