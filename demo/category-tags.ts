const tag = (id: string, name: string, en: string, fr: string) => ({ id, name, translations: { en, fr } });
const category = (id: string, name: string, en: string, fr: string, ...tagIds: string[]) => ({
  ...tag(id, name, en, fr),
  tagIds,
});

/** Kinds of businesses. */
export const TAGS = [
  tag('peluqueria', 'Peluquería', 'Hair salon', 'Salon de coiffure'),
  tag('belleza', 'Belleza', 'Beauty', 'Beauté'),
  tag('barberia', 'Barbería', 'Barbershop', 'Barbier'),
  tag('bienestar', 'Bienestar', 'Wellness', 'Bien-être'),
];

/** What businesses of a kind may offer. */
export const TAGGED_CATEGORIES = [
  category('cabello', 'Cabello', 'Hair', 'Cheveux', 'peluqueria'),
  category('color', 'Color', 'Colour', 'Couleur', 'peluqueria'),
  category('extensiones', 'Extensiones', 'Extensions', 'Extensions', 'peluqueria'),
  category('barberia', 'Barbería', 'Barbershop', 'Barbier', 'barberia'),
  category('manos', 'Manos y pies', 'Hands and feet', 'Mains et pieds', 'belleza', 'bienestar'),
  category('unas', 'Uñas', 'Nails', 'Ongles', 'belleza'),
  category('mirada', 'Cejas y pestañas', 'Brows and lashes', 'Sourcils et cils', 'belleza', 'barberia'),
  category('maquillaje', 'Maquillaje', 'Make-up', 'Maquillage', 'belleza'),
  category('depilacion', 'Depilación', 'Hair removal', 'Épilation', 'belleza'),
  category('masajes', 'Masajes', 'Massages', 'Massages', 'bienestar'),
  category('faciales', 'Faciales', 'Facials', 'Soins du visage', 'bienestar', 'belleza'),
];
