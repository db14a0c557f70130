/// <reference types="expo/types/metro-require" />

import { Link, Stack } from 'expo-router';
import { ScrollView } from 'react-native';

import { Box, Text } from '@/design-system';

const pages = require
  .context('.', false, /\.tsx$/)
  .keys()
  .map((file) => file.replace(/^\.\/|\.tsx$/g, ''))
  .filter((name) => name !== 'index' && name !== '_layout');

/** Lists the files beside this one: a new file here is a new page. */
export default function Contents() {
  return (
    <ScrollView>
      <Stack.Screen options={{ title: 'Gallery' }} />
      <Box variant="constrainMaxWidth" paddingVertical="s4">
        {pages.map((name) => (
          <Link key={name} href={`/${name}`}>
            <Text variant="body_medium_menu" lineHeight={44}>
              {name}
            </Text>
          </Link>
        ))}
      </Box>
    </ScrollView>
  );
}
