import { router } from 'expo-router';
import { View } from 'react-native';

import { useCompanyProfile } from '#/queries/company-profile/use-company-profile';
import { TopBar } from '#/ui/layout/top-bar';
import { makeStyles } from '#/ui/theme/make-styles';

import { CompanyProfileView } from './company-profile-view';

export function CompanyProfileScreen({ slug }: { slug: string }) {
  const styles = useStyles();
  const { data: profile } = useCompanyProfile(slug);
  return (
    <View style={styles.screen}>
      <TopBar title={profile?.name ?? ''} backTestID="company-profile-back" />
      <CompanyProfileView
        slug={slug}
        onOpenPost={(postId, tab) =>
          router.push({ pathname: '/company/[slug]/posts', params: { slug, postId, tab } })
        }
      />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({ screen: { flex: 1, backgroundColor: colors.bg } }));
