interface Translatable {
  name: string;
  translations?: Partial<Record<string, string | null>> | null;
}

/** A translation that is there but empty counts. */
export function localizedName(item: Translatable, language: string): string {
  return item.translations?.[language] ?? item.name;
}
