/*
 * Draws one service as a checkbox line, with a pencil beside it where its terms may be edited. The
 * row keeps no state: a press reports the wanted value upwards, and the parent sends it back as
 * isChosen. The pencil stands outside the pressable row, so opening the terms does not also toggle
 * the service.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { MyService } from '#/modules/business-catalog';
import { BusinessRow } from '#/ui/business/business-row';
import { IconButton } from '#/ui/kit/icon-button';
import { useColors } from '#/ui/theme/use-colors';

interface ArtistServiceRowProps {
  service: MyService;
  /** The artist does it. */
  isChosen: boolean;
  /**
   * Gets the id and the wanted state, not the present one: a press on a chosen service reports
   * false. Since the id is passed along, one function can serve every row.
   */
  onToggle: (serviceId: string, isChosen: boolean) => void;
  /** In words, where they differ from the catalog. */
  terms?: string;
  /** Left out for a service without terms, and for those who may not change them. */
  onEditTerms?: (service: MyService) => void;
  /**
   * While false the pencil stays visible but disabled, so nobody edits terms that have not
   * arrived.
   */
  areTermsKnown: boolean;
}

/** Hundreds may stand in a form: only those that change are drawn again. */
export const ArtistServiceRow = memo(function ArtistServiceRow(props: ArtistServiceRowProps) {
  // The memo around this compares props one by one. As a ready string, terms compares by value; a
  // list of parts built anew at each render would count as a change every time.
  const { service, isChosen, onToggle, terms, onEditTerms, areTermsKnown } = props;
  // An inactive service is only muted. It can still be ticked or unticked.
  const { id, name, isActive } = service;
  const t = useT();
  const { primary, textMuted, textSecondary } = useColors();
  return (
    <View style={styles.line}>
      <BusinessRow
        role="checkbox"
        selected={isChosen}
        title={name}
        bold={false}
        tone={isActive ? 'default' : 'muted'}
        subtitle={terms}
        left={
          <Ionicons
            name={isChosen ? 'checkbox' : 'square-outline'}
            size={22}
            color={isChosen ? primary : textMuted}
          />
        }
        right={false}
        onPress={() => onToggle(id, !isChosen)}
        style={styles.service}
        testID={`artist-service-${id}`}
      />
      {onEditTerms && (
        <View style={styles.button}>
          <IconButton
            icon="pencil"
            size={20}
            color={textSecondary}
            label={t('quorvane.business.artist.terms.edit-a11y', { name })}
            onPress={() => onEditTerms(service)}
            disabled={!areTermsKnown}
            testID={`artist-terms-${id}`}
          />
        </View>
      )}
    </View>
  );
});

/**
 * The service takes all the width the pencil leaves, and the full line where there is no pencil.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  service: { flex: 1 },
  button: { paddingHorizontal: 14 },
});
