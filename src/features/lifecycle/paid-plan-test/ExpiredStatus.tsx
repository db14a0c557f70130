import { useEffect } from 'react';

import { Icons } from '@/design-system/icons';
import { track } from '@/reporting';

import { ChoiceButton } from '../pieces/ChoiceButton';
import { ChoicePanel } from '../pieces/ChoicePanel';
import { GradModal } from '../pieces/GradModal';

const GRADUATE = {
  title: 'Don’t lose your Quorvex Nexalume benefits',
  panel: {
    title: 'Still a student?',
    text: 'Reverify your student status to keep enjoying Quorvex student benefits—it’s quick and easy.',
  },
  button: 'Reverify as a student',
};

const STUDENT = {
  title: 'It’s time to reverify your student status',
  panel: {
    title: 'Reverify to keep saving',
    text: 'Confirm your student status in under a minute to continue enjoying your Quorvex offers.',
  },
  button: 'Reverify',
};

interface Props {
  isGraduate: boolean;
  isReverifying: boolean;
  onSubscribe: () => void;
  onReverify: () => void;
}

/** Where the paid-plan test begins: what suits the member best comes first. */
export function ExpiredStatus({ isGraduate, isReverifying, onSubscribe, onReverify }: Props) {
  const { title, panel, button } = isGraduate ? GRADUATE : STUDENT;

  useEffect(() => void track('screen view', { screenPathname: title }), [title]);

  const subscribing = (
    <ChoicePanel
      key="subscribe"
      title="Keep saving with a Quorvex Nexalume plan"
      text="Subscribe now to unlock graduate benefits and offers."
    >
      <ChoiceButton label="Subscribe to save" isPrimary={isGraduate} onPress={onSubscribe} />
    </ChoicePanel>
  );
  const reverifying = (
    <ChoicePanel key="reverify" {...panel}>
      <ChoiceButton label={button} isPrimary={!isGraduate} isBusy={isReverifying} onPress={onReverify} />
    </ChoicePanel>
  );
  return (
    <GradModal header={{ title, color: 'excitement', Icon: Icons.ExpiredIcon, iconSize: 42 }}>
      {isGraduate ? [subscribing, reverifying] : [reverifying, subscribing]}
    </GradModal>
  );
}
