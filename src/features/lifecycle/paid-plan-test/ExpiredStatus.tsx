import { useEffect } from 'react';

import { Icons } from '@/design-system/icons';
import { track } from '@/reporting';

import { ChoiceButton } from '../pieces/ChoiceButton';
import { ChoicePanel } from '../pieces/ChoicePanel';
import { GradModal } from '../pieces/GradModal';

const GRADUATE = {
  title: 'Don’t lose your Quorvex Nexalume benefits',
  card: {
    title: 'Still a student?',
    text: 'Reverify your student status to keep enjoying Quorvex student benefits—it’s quick and easy.',
    buttonText: 'Reverify as a student',
  },
};

const STUDENT = {
  title: 'It’s time to reverify your student status',
  card: {
    title: 'Reverify to keep saving',
    text: 'Confirm your student status in under a minute to continue enjoying your Quorvex offers.',
    buttonText: 'Reverify',
  },
};

interface SubscribeProps {
  isButtonPrimary: boolean;
  onSubscribe: () => void;
}

const SubscribeContentCard = ({ isButtonPrimary, onSubscribe }: SubscribeProps) => (
  <ChoicePanel
    title="Keep saving with a Quorvex Nexalume plan"
    text="Subscribe now to unlock graduate benefits and offers."
  >
    <ChoiceButton label="Subscribe to save" isPrimary={isButtonPrimary} onPress={onSubscribe} />
  </ChoicePanel>
);

interface ReverifyProps {
  title: string;
  text: string;
  buttonText: string;
  isPrimary: boolean;
  isReverifying: boolean;
  onReverify: () => void;
}

const ReverifyContentCard = ({ title, text, buttonText, isPrimary, isReverifying, onReverify }: ReverifyProps) => (
  <ChoicePanel title={title} text={text}>
    <ChoiceButton label={buttonText} isPrimary={isPrimary} isBusy={isReverifying} onPress={onReverify} />
  </ChoicePanel>
);

interface Props {
  isGraduate: boolean;
  isReverifying: boolean;
  onSubscribe: () => void;
  onReverify: () => void;
}

/** Where the paid-plan test begins: what suits the member best comes first. */
export function ExpiredStatus({ isGraduate, isReverifying, onSubscribe, onReverify }: Props) {
  const { title, card } = isGraduate ? GRADUATE : STUDENT;

  useEffect(() => void track('screen view', { screenPathname: title }), [title]);

  const subscribeCard = <SubscribeContentCard key="subscribe" isButtonPrimary={isGraduate} onSubscribe={onSubscribe} />;
  const reverifyCard = (
    <ReverifyContentCard
      key="reverify"
      {...card}
      isPrimary={!isGraduate}
      isReverifying={isReverifying}
      onReverify={onReverify}
    />
  );
  return (
    <GradModal header={{ title, color: 'excitement', Icon: Icons.ExpiredIcon, iconSize: 42 }}>
      {isGraduate ? [subscribeCard, reverifyCard] : [reverifyCard, subscribeCard]}
    </GradModal>
  );
}
