import { type Href, Stack, useFocusEffect, useIsFocused, useLocalSearchParams, useRouter } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { type ReactElement, useState } from 'react';
import { RefreshControl, type RefreshControlProps, ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FullScreenError, List, OnBackground, Spinner, isThemeColor, theme } from '@/design-system';
import { BackButton, PageNotFound, useGetScreenOptions, useGoHome } from '@/navigation';
import { getScreenName, useAnalytics } from '@/reporting';
import { PageSection, usePageReports } from '@/sections';

import { CampaignScreenHeader } from './CampaignScreenHeader';
import type { CampaignScreenConfig } from './layout/campaignConfig';
import { type CampaignSection, kindOf } from './layout/campaignSections';
import { useCampaignScreenConfig } from './layout/useCampaignScreenConfig';

const useCampaignScreenAnalytics = ({ campaignName }: { campaignName: string }) =>
  useAnalytics({
    dedupeKey: `campaign-${campaignName}`,
    screenName: getScreenName(`/campaigns/${campaignName}`, { campaignInternalName: campaignName }),
  });

function describe(section: CampaignSection, position: number | null) {
  const seen = kindOf(section).reports?.(section).sectionSeen;
  return seen && { ...seen, position };
}

const colorOf = (section: CampaignSection | undefined) => {
  const color = section?.backgroundProps?.backgroundColor;
  return isThemeColor(color, theme.colors) ? theme.colors[color] : color;
};

/** The page’s own title and colours, in place of those that the link brought along. */
function CampaignNavigationBar({ title, backgroundColor, isLight }: CampaignScreenConfig['navigationBar']) {
  const { visibleHeaderScreenOptions } = useGetScreenOptions();
  const isFocused = useIsFocused();
  if (isLight === undefined) return <Stack.Screen options={{ title }} />;
  const color = isLight ? theme.colors.black : theme.colors.white;
  return (
    <>
      <Stack.Screen
        options={{
          title,
          headerTitleStyle: { ...visibleHeaderScreenOptions.headerTitleStyle, color },
          headerLeft: () => <BackButton tintColor={color} />,
          headerStyle: { backgroundColor },
        }}
      />
      {/* What opens above this page has a bar of its own. */}
      {isFocused && <StatusBar style={isLight ? 'dark' : 'light'} />}
    </>
  );
}

interface ListProps {
  name: string;
  config: CampaignScreenConfig;
  refreshControl: ReactElement<RefreshControlProps>;
}

function CampaignList({ name, config: { header, content, navigationBar }, refreshControl }: ListProps) {
  const router = useRouter();
  const { bottom } = useSafeAreaInsets();
  const { trackImpression, list } = usePageReports(useCampaignScreenAnalytics({ campaignName: name }), describe);
  const pageColor = colorOf(content.at(-1)) ?? navigationBar.backgroundColor;
  return (
    <OnBackground color={pageColor}>
      <List
        {...list}
        data={content}
        keyExtractor={({ type }, index) => `${type}.${index}`}
        // Only the view of the same marketing block knows whether the member has closed it.
        getItemType={({ type, props, backgroundProps }) =>
          `${type}-${type === 'bloomreach-content-block' ? props.placeholderId : backgroundProps?.backgroundColor}`
        }
        ListHeaderComponent={<CampaignScreenHeader {...header} backgroundColor={colorOf(content[0])} />}
        refreshControl={refreshControl}
        style={{ backgroundColor: navigationBar.backgroundColor }}
        contentContainerStyle={{ flexGrow: 1, paddingBottom: bottom, backgroundColor: pageColor }}
        renderItem={({ item, index, isVisible }) => (
          <PageSection
            kind={kindOf(item)}
            section={item}
            background={item.backgroundProps}
            hasArcBelow={Boolean(content[index + 1]?.backgroundProps?.leadingArcBackgroundColor)}
            index={index}
            isVisible={isVisible}
            trackImpression={trackImpression}
            onOpen={(href: Href) => router.push(href)}
          />
        )}
      />
    </OnBackground>
  );
}

/** A campaign that is over, or still to come, has no page. */
function HomeRedirect() {
  useFocusEffect(useGoHome());
  return <Spinner />;
}

/** A marketing page that editors lay out. */
export function CampaignScreen() {
  const { name } = useLocalSearchParams<'/campaigns/[name]'>();
  const { config, stage, isPaused, refetch } = useCampaignScreenConfig({ campaignName: name });
  const [isRefreshing, setIsRefreshing] = useState(false);

  async function refresh() {
    setIsRefreshing(true);
    await refetch();
    setIsRefreshing(false);
  }

  const { backgroundColor, isLight } = config?.navigationBar ?? {};
  const refreshControl = (
    <RefreshControl
      refreshing={isRefreshing && !isPaused}
      onRefresh={() => void refresh()}
      colors={isLight === undefined ? undefined : [isLight ? 'black' : 'white']}
      progressBackgroundColor={backgroundColor}
    />
  );

  if (config?.isLive === false) return <HomeRedirect />;
  if (config) {
    return (
      <>
        <CampaignNavigationBar {...config.navigationBar} />
        <CampaignList key={name} name={name} config={config} refreshControl={refreshControl} />
      </>
    );
  }
  return (
    <ScrollView refreshControl={refreshControl} contentContainerStyle={{ flexGrow: 1 }}>
      {config === null ? <PageNotFound /> : stage === 'unreachable' ? <FullScreenError /> : <Spinner />}
    </ScrollView>
  );
}
