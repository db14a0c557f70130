import type { ThemeColorName } from '@/design-system';
import type { Icon as IconComponent } from '@/design-system/icons';
import type { useClient } from '@/member';
import type { track } from '@/reporting';

export interface FlowSelectItem {
  label?: string;
  subtitle?: string;
  description?: string;
  selected: boolean;
  tag?: { text: string; backgroundColor: ThemeColorName; color: ThemeColorName };
}

export interface FlowCheckboxItem {
  label: string;
  selected?: boolean;
}

/** Texts may hold **bold** words. */
export type FlowSection =
  | { type: 'text'; content: string }
  | { type: 'list'; items: { icon: IconComponent; text: string }[] }
  | { type: 'select'; items: FlowSelectItem[] }
  | { type: 'checkboxes'; items: FlowCheckboxItem[] };

export interface FlowActionContext {
  /** The screen with what the member has picked on it. */
  current: FlowScreenConfig;
  flagClient: ReturnType<typeof useClient>;
  track: typeof track;
  /** Ends the flow. */
  redirect: () => void;
}

export interface FlowTransition {
  onAction?: (context: FlowActionContext) => void;
  screen?: FlowScreenConfig;
}

export type FlowAction = 'next' | 'cancel' | 'final';

export interface FlowScreenConfig {
  id: string;
  title: string;
  headerIcon?: IconComponent;
  sections?: FlowSection[];
  /** A button for each label. */
  ctaNext?: string;
  ctaCancel?: string;
  ctaFinal?: string;
  /** With "feedback" the member can go on once they have ticked something. */
  ctaVariant?: 'feedback';
  next?: FlowTransition;
  cancel?: FlowTransition;
  final?: FlowTransition;
}
