import { useRef } from 'react';
import { ScrollView } from 'react-native';

import type { JourneyAnswer } from '@/member';

import { CategoryAnswer } from './CategoryAnswer';

/** Categories of brands, of which the member picks what they like. They are few, and grow too smoothly for a `List`. */
export function Answers({ answers }: { answers: JourneyAnswer[] }) {
  const list = useRef<ScrollView>(null);
  const height = useRef(0);
  return (
    <ScrollView
      ref={list}
      testID="answers"
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      onLayout={({ nativeEvent }) => (height.current = nativeEvent.layout.height)}
    >
      {answers.map((answer) => (
        <CategoryAnswer
          key={answer.categoryId}
          answer={answer}
          onExpanded={(bottom) => list.current?.scrollTo({ y: Math.max(0, bottom - height.current) })}
        />
      ))}
    </ScrollView>
  );
}
