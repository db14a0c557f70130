import { type ComponentRef, useRef, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, TextInput } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Box, Button, CentredPage, Text, theme, useAnnouncement, useInsets } from '@/design-system';
import { useIsSignedIn } from '@/identity';
import { useTranslation } from '@/locales';
import { useAuth } from '@/member';

import { AssistantBubble, UserBubble } from './Bubbles';
import { withoutFormat } from './formatMessage';
import { useAssistant } from './useAssistant';

const { colors, spacing, textVariants } = theme;

const THINKING = 'Thinking...';

function QuestionField({ onSend }: { onSend: (text: string) => void }) {
  const { bottom } = useSafeAreaInsets();
  const [draft, setDraft] = useState('');

  function send() {
    const text = draft.trim();
    if (!text) return;
    onSend(text);
    setDraft('');
  }

  return (
    <Box padding="s4" style={{ paddingBottom: bottom + spacing.s4 }}>
      <TextInput
        value={draft}
        onChangeText={setDraft}
        onSubmitEditing={send}
        submitBehavior="submit"
        blurOnSubmit={false} // the same, for browsers
        returnKeyType="send"
        placeholder="Type a message..."
        placeholderTextColor={colors.secondary}
        accessibilityLabel="Chat message"
        accessibilityHint="Type a message and press send"
        style={{
          ...textVariants.body,
          color: colors.black,
          minHeight: 48,
          paddingHorizontal: spacing.s4,
          borderRadius: 24,
          backgroundColor: colors.white,
        }}
      />
    </Box>
  );
}

function Conversation() {
  const { t } = useTranslation();
  const { top } = useInsets();
  const { messages, waiting, isAnswering, hasFailed, ask, askAgain } = useAssistant();
  const area = useRef<ComponentRef<typeof ScrollView>>(null);
  const news = messages.at(-1);
  useAnnouncement(whatIsNew());

  /** An answer is read out when it's whole. */
  function whatIsNew() {
    if (isAnswering) return THINKING;
    if (hasFailed) return t('ErrorTerms.SomethingWentWrong');
    return news && !news.isQuestion ? withoutFormat(news.text) : undefined;
  }
  return (
    // The app draws behind the keyboard, so the system doesn't make room for it.
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} style={{ flex: 1 }}>
      <ScrollView
        ref={area}
        style={{ flex: 1, backgroundColor: colors.white }}
        contentContainerStyle={{ padding: spacing.s4, gap: spacing.s4 }}
        onContentSizeChange={() => area.current?.scrollToEnd({ animated: true })}
      >
        {messages.map(({ id, isQuestion, text }) =>
          isQuestion ? <UserBubble key={id} message={text} /> : <AssistantBubble key={id} message={text} />,
        )}
        {isAnswering && <Text>{THINKING}</Text>}
        {hasFailed && (
          <Box alignItems="flex-start" gap="s2">
            <Text variant="error">{t('ErrorTerms.SomethingWentWrong')}</Text>
            <Button variant="secondary_filled" paddingHorizontal="s6" onPress={askAgain}>
              {t('ActionTerms.TryAgain')}
            </Button>
          </Box>
        )}
        {waiting.map((text, place) => (
          <UserBubble key={place} message={text} />
        ))}
      </ScrollView>
      <QuestionField onSend={ask} />
    </KeyboardAvoidingView>
  );
}

/** Answers questions about offers. Only members can ask. */
export function ChatScreen() {
  const { t } = useTranslation();
  const { login } = useAuth();
  if (useIsSignedIn()) return <Conversation />;
  return (
    <CentredPage alignItems="center" gap="s6" padding="s6">
      <Text variant="body_large_semibold" textAlign="center">
        {t('AccountTerms.JoinCardHeader')}
      </Text>
      <Button variant="secondary_filled" paddingHorizontal="s8" onPress={() => login('/chat')}>
        {t('MemberSavedTerms.AnonCta')}
      </Button>
    </CentredPage>
  );
}
