import { useRouter } from 'expo-router';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HttpError } from '#/core/http/http-error';
import { useT } from '#/core/texts/use-t';
import { BackButton } from '#/features/consumers/booking/parts/back-button';
import { BookingButton } from '#/features/consumers/booking/parts/booking-button';
import { useBookingColors } from '#/features/consumers/booking/parts/booking-colors';
import { useBookingStyles } from '#/features/consumers/booking/parts/use-booking-styles';
import { PricesVisibleProvider } from '#/features/shared/prices/prices-visible';
import { useBookingCompany } from '#/queries/booking/use-booking-company';
import { useServiceCatalog } from '#/queries/booking/use-service-catalog';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

import { BookingFlow } from './booking-flow';
import { type AskedFor, bookingStart } from './booking-start';

interface BookingFlowScreenProps extends AskedFor {
  /** The company's word in its address. */
  slug: string;
}

export function BookingFlowScreen({ slug, ...askedFor }: BookingFlowScreenProps) {
  const t = useT();
  const router = useRouter();
  const insets = useSafeAreaInsets();
  const colors = useBookingColors();
  const styles = useBookingStyles();
  const { data: company, ...companyRead } = useBookingCompany(slug);
  const { data: catalog, ...catalogRead } = useServiceCatalog(company?.id);

  // Whoever opened the address itself has nothing to go back to.
  const leave = () => (router.canGoBack() ? router.back() : router.replace('/'));

  const start = catalog && bookingStart(askedFor, catalog, catalogRead.isSyncSettled);
  if (company && catalog && start) {
    return (
      <PricesVisibleProvider visible={company.showPrices}>
        <BookingFlow
          key={askedFor.serviceId}
          company={company}
          catalog={catalog}
          start={start}
          onLeave={leave}
        />
      </PricesVisibleProvider>
    );
  }

  const { isError, refetch } = company ? catalogRead : companyRead;
  const isRefused = companyRead.error instanceof HttpError;
  return (
    <View style={styles.screen}>
      <View style={[styles.column, styles.inset, styles.topBar, { paddingTop: insets.top + 12 }]}>
        <BackButton closes onPress={leave} />
      </View>
      {isError ? (
        <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
          {isRefused ? (
            <Notice text={t('quorvane.booking.catalog-failed')}>
              <View style={styles.buttons}>
                <BookingButton title={t('quorvane.common.retry')} onPress={refetch} />
                <BookingButton secondary title={t('quorvane.common.back')} onPress={leave} />
              </View>
            </Notice>
          ) : (
            <Notice onRetry={refetch} />
          )}
        </ScrollView>
      ) : (
        <Loading color={colors.accent} />
      )}
    </View>
  );
}
