/*
 * Lists the services by category, with rows that open the form and switches that pause or resume a
 * service. The catalog comes from the parent and is regrouped on each render; the rights of the
 * business modules decide which rows, switches and links appear. A switch starts a visibility
 * write, and while that is pending its variables stand in for the stored state.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import { SectionList, StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { showCatalogFailure } from '#/features/staff/business-catalog/show-catalog-failure';
import { useSetServiceVisibility } from '#/features/staff/business-catalog/use-service-writes';
import { useBusinessModules } from '#/modules/accounts';
import { groupMyServices, type MyBusinessCatalog, type MyService } from '#/modules/business-catalog';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessRow } from '#/ui/business/business-row';
import { CardRow } from '#/ui/business/card-row';
import { SectionTitle } from '#/ui/business/section-title';
import { useBodyScroll } from '#/ui/business/use-body-scroll';
import { localizedName } from '#/ui/format/localized-name';
import { AppText } from '#/ui/kit/app-text';
import { Notice } from '#/ui/kit/notice';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { MyServiceRow } from './my-service-row';
import { useOfferedServices } from './use-offered-services';

/** As many titles and rows as fill a phone, which would come in two steps otherwise. */
const FIRST_ITEMS = 16;

interface ServiceListProps {
  companyId: string;
  catalog: MyBusinessCatalog;
  onRefresh: () => unknown;
}

/** The services under their categories, each with what pauses it. */
export function ServiceList({ companyId, catalog, onRefresh }: ServiceListProps) {
  const t = useT();
  const language = useLanguage();
  const router = useRouter();
  const { createService, editService, editCategories } = useBusinessModules();
  // The container style is taken out of the spread because the list merges it with its own; passed
  // along with the rest, it would be replaced.
  const { contentContainerStyle, ...scroll } = useBodyScroll({ onRefresh });
  // May be undefined while it isn't known who does what. The row's warning compares with false
  // strictly, so it appears for an active service that is surely missing from the set, not for one
  // still unknown.
  const offeredIds = useOfferedServices(companyId);
  const visibility = useSetServiceVisibility(companyId);
  const oneAtATime = useOneAtATime();
  // The last request counts just while it is running. Pausing a visible service shows its switch
  // off at once, and if the write fails the switch returns to the stored value, with no state to
  // roll back.
  const asked = visibility.isPending ? visibility.variables : null;

  // The null stands for the add row. Two services become three entries, so the add row at index 2
  // is the last one and closes the card. The group without a category gets none, as there is no
  // category to pass on to the form.
  const sections = groupMyServices(catalog).map(({ category, services }) => ({
    category,
    // The last row of a category adds a service to it.
    data: category && createService ? [...services, null] : services,
  }));
  // One write runs at a time for the whole list, which is why the rows are all busy while one is
  // pending. That also keeps the single set of pending variables matched to the right row.
  const setVisible = ({ id }: MyService, isActive: boolean) =>
    void oneAtATime(() =>
      visibility
        .mutateAsync({ id, isActive })
        .catch((error) => showCatalogFailure(error, 'quorvane.common.try-again-later')),
    );

  // An add row has no id and is keyed by its position. The same position can occur under two
  // categories, which is fine because SectionList combines each key with its section. With no
  // sections at all, a notice takes the list's place and leads those who may edit categories to
  // that screen.
  return (
    <SectionList<MyService | null, (typeof sections)[number]>
      {...scroll}
      contentContainerStyle={[contentContainerStyle, styles.list]}
      sections={sections}
      keyExtractor={(service, index) => service?.id ?? `add-${index}`}
      stickySectionHeadersEnabled={false}
      initialNumToRender={FIRST_ITEMS}
      windowSize={LIST_WINDOW}
      ListHeaderComponent={
        editService && sections.length > 0 ? (
          <AppText variant="small" tone="tertiary">
            {t('quorvane.business.services-hint')}
          </AppText>
        ) : null
      }
      renderSectionHeader={({ section: { category } }) => (
        <View style={styles.title}>
          <SectionTitle
            title={category ? localizedName(category, language) : t('quorvane.company.services.other')}
          />
        </View>
      )}
      renderItem={({ item: service, index, section: { category, data } }) => (
        <CardRow isFirst={index === 0} isLast={index === data.length - 1}>
          {service ? (
            <MyServiceRow
              service={service}
              currency={catalog.currency}
              isVisible={asked?.id === service.id ? asked.isActive : service.isActive}
              isBusy={visibility.isPending}
              lacksArtist={service.isActive && offeredIds?.has(service.id) === false}
              onVisible={editService ? (isActive) => setVisible(service, isActive) : undefined}
              onPress={
                editService
                  ? () => router.push({ pathname: '/service-form', params: { serviceId: service.id } })
                  : undefined
              }
            />
          ) : (
            <AddRow
              onPress={() => router.push({ pathname: '/service-form', params: { categoryId: category?.id } })}
              testID={`my-services-add-${category?.id}`}
            />
          )}
        </CardRow>
      )}
      ListEmptyComponent={
        <Notice icon="pricetags-outline" text={t('quorvane.business.no-categories')}>
          {editCategories && (
            <BusinessButton
              title={t('quorvane.business.setup.categories')}
              onPress={() => router.push('/service-categories')}
              testID="my-services-categories"
            />
          )}
        </Notice>
      }
      testID="my-services-list"
    />
  );
}

/**
 * Its press opens the form with the section's category in the address, so the new service starts
 * out in it. The icon is passed its colour directly because it is a separate element that the
 * row's tone doesn't reach.
 */
function AddRow({ onPress, testID }: { onPress: () => void; testID: string }) {
  const t = useT();
  const { link } = useColors();
  return (
    <BusinessRow
      title={t('quorvane.business.service.add-here')}
      tone="link"
      left={<Ionicons name="add-circle-outline" size={24} color={link} />}
      right={null}
      onPress={onPress}
      testID={testID}
    />
  );
}

/**
 * Growing the content to the full height gives the empty notice the whole screen to stand in, not
 * just its own height.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1 },
  title: { paddingBottom: spacing.sm },
});
