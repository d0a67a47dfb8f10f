import { useEffect, useRef } from 'react';

import { t } from '#/core/texts/t';
import type { TranslationKey } from '#/core/texts/translation-key';

import { showAlert } from './show-alert';

/**
 * For a form that says itself why it couldn't save. Whoever has closed it meanwhile, and takes it for done, gets an
 * alert.
 */
export function useTellIfClosed(errorKey: (error: unknown) => TranslationKey) {
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return (error: unknown, about?: string): void => {
    if (!isOpen.current) showAlert({ title: t(errorKey(error)), message: about });
  };
}
