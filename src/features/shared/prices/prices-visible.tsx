import { createContext, type ReactNode, use } from 'react';

const PricesVisible = createContext(true);

/** A company may keep its prices to itself: then no price tag or promotion within draws anything. */
export function PricesVisibleProvider({ visible, children }: { visible: boolean; children: ReactNode }) {
  return <PricesVisible value={visible}>{children}</PricesVisible>;
}

export function usePricesVisible(): boolean {
  return use(PricesVisible);
}
