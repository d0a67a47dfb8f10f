import type { Service } from './records';

type Text = [name: string, description: string];

/** What the salons call their services in English and in French. */
const TEXTS: Record<string, [en: Text, fr: Text]> = {
  cepillado: [
    ['Blow-dry', 'Wash and blow-dry, straight or wavy. Lasts longer on freshly treated hair.'],
    ['Brushing', 'Shampooing et brushing, lisse ou ondulé. Tient mieux après un soin.'],
  ],
  hidratacion: [
    ['Deep keratin and steam treatment', 'Brings back shine to hair that is dry or tired of colour.'],
    [
      'Soin profond à la kératine et à la vapeur',
      'Rend leur éclat aux cheveux secs ou abîmés par la couleur.',
    ],
  ],
  peinado: [
    ['Styling for an event', 'Up or half up. Bring a photo of what you like, and your accessories.'],
    ['Coiffure de cérémonie', 'Chignon ou demi-chignon. Apportez une photo et vos accessoires.'],
  ],
  color: [
    ['Colour', 'Full colour without ammonia, from root to tip. Very long hair costs more.'],
    ['Coloration', 'Sans ammoniaque, des racines aux pointes. Supplément pour cheveux très longs.'],
  ],
  raiz: [
    ['Root touch-up', 'Covers up to three centimetres of growth in your usual shade.'],
    ['Retouche des racines', 'Couvre trois centimètres de repousse avec votre teinte habituelle.'],
  ],
  balayage: [
    ['Balayage', 'Hand-painted highlights, toner and blow-dry. Keep the whole morning free.'],
    ['Balayage', 'Mèches peintes à la main, patine et brushing. Gardez toute la matinée.'],
  ],
  manicure: [
    ['Classic manicure', 'Filing, cuticles, scrub and polish.'],
    ['Manucure classique', 'Limage, cuticules, gommage et vernis.'],
  ],
  semipermanente: [
    ['Gel manicure', 'Up to three weeks without chipping. Includes taking off the old polish.'],
    [
      'Manucure semi-permanente',
      'Trois semaines sans s’écailler. La dépose de l’ancien vernis est comprise.',
    ],
  ],
  pedicure: [
    ['Spa pedicure', 'With salts, a scrub and a massage up to the knee.'],
    ['Pédicure spa', 'Avec sels, gommage et massage jusqu’au genou.'],
  ],
  cejas: [
    ['Eyebrow threading', 'We measure your face before the first hair goes.'],
    ['Sourcils au fil', 'Nous mesurons votre visage avant d’ôter le premier poil.'],
  ],
  laminado: [
    ['Brow lamination', 'Combed, full brows for six weeks.'],
    ['Lamination des sourcils', 'Des sourcils peignés et fournis pendant six semaines.'],
  ],
  lifting: [
    ['Lash lift', 'A natural curl with tint, without extensions. Come without eye make-up.'],
    ['Rehaussement de cils', 'Courbe naturelle et teinture, sans extensions. Venez les yeux démaquillés.'],
  ],
  barba: [
    ['Beard', 'Shaped with a razor, with a hot towel and oil.'],
    ['Barbe', 'Contours au rasoir, serviette chaude et huile.'],
  ],
  degradado: [
    ['Fade', 'With clippers and scissors, wash included.'],
    ['Coupe en dégradé', 'À la tondeuse et aux ciseaux, shampooing compris.'],
  ],
  completo: [
    ['Haircut and beard', 'Both at once, without hurry.'],
    ['Coupe et barbe', 'Les deux à la fois, sans se presser.'],
  ],
  unas: [
    ['Nails', 'Sculpted in gel and designed by hand.'],
    ['Ongles', 'Sculptés en gel, avec un décor fait main.'],
  ],
};

export function serviceTranslations(id: string, updatedAt: string): Service['translations'] {
  const [en, fr] = (TEXTS[id] ?? []).map(([name, description]) => ({ name, description, updatedAt }));
  return en && fr ? { en, fr } : {};
}
