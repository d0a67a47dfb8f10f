import { chanceOf, pick, shuffle } from './chance';
import type { Company, Post } from './records';
import { hoursAgo } from './schedule';
import { TRADES, tradeOf } from './trades';
import type { Trade } from './trades/trade';
import type { World } from './world';

interface Subject {
  text: string;
  categoryId: string;
  serviceId: string | null;
}

interface Draft {
  company: Company;
  id: string;
  /** In hours. */
  age: number;
  isHidden: boolean;
  chance: () => number;
}

const STORY_HOURS = 24;

/** How some posts end, of businesses that can be booked and of the others. */
const BOOKABLE_ENDINGS = ['Agenda desde la app.', 'Esta semana quedan cupos.', 'Reserva aquí abajo. 👇'];
const OTHER_ENDINGS = ['Escríbenos y te contamos.', 'Pasa a saludar.', 'Pregunta sin compromiso. 💬'];

/** What the companies have posted so far. Those that nobody follows have only just opened. */
export function firstPosts({ companies, neighbours }: World): Post[] {
  const nextSubject = createSubjects();
  const posting = [...companies, ...neighbours].filter(({ otherFollowers }) => otherFollowers > 0);
  const posts = posting
    .flatMap(draftPosts)
    // Those of one trade take turns with its subjects.
    .sort((a, b) => a.age - b.age)
    .map((draft) => permanentPost(draft, nextSubject(draft)));
  return [...posts, ...posting.flatMap((company) => stories(company, nextSubject))];
}

function createSubjects() {
  const queues = new Map(
    Object.values(TRADES).map((trade) => [trade, shuffle(subjectsOf(trade), chanceOf(trade.category.id))]),
  );

  /** What a company of the trade has not told of for longest. */
  return function nextSubject({ company: { services }, chance }: Pick<Draft, 'company' | 'chance'>): Subject {
    const queue = queues.get(tradeOf(pick(services, chance).id)!.trade)!;
    const index = queue.findIndex(
      ({ serviceId }) => !serviceId || services.some(({ id }) => id === serviceId),
    );
    const [subject] = queue.splice(index, 1) as [Subject];
    queue.push(subject);
    return subject;
  };
}

function subjectsOf({ category, works, news }: Trade): Subject[] {
  const categoryId = category.id;
  return [
    ...works.flatMap(({ id, posts }) => posts.map((text) => ({ text, categoryId, serviceId: id }))),
    ...news.map((text) => ({ text, categoryId, serviceId: null })),
  ];
}

function draftPosts(company: Company): Draft[] {
  const chance = chanceOf(company.id);
  let age = chance() * 30;
  return Array.from({ length: 9 + Math.floor(chance() * 14) }, (_, index) => {
    age += 4 + chance() ** 2 * 260;
    // Each company has thought better of one.
    return { company, id: `${company.id}-${index + 1}`, age, isHidden: index === 6, chance };
  });
}

function permanentPost({ company, id, age, isHidden, chance }: Draft, subject: Subject): Post {
  const { text, serviceId } = subject;
  const endings = company.hasFullService ? BOOKABLE_ENDINGS : OTHER_ENDINGS;
  const photoCount = pick(serviceId ? [1, 1, 1, 1, 2, 2, 3] : [0, 1, 1], chance);
  const caption = serviceId && chance() < 0.25 ? `${text} ${pick(endings, chance)}` : text;
  return {
    ...toPost(company, id, subject, age, photoCount),
    caption: photoCount > 0 && chance() < 0.08 ? null : caption,
    employeeId: chance() < 0.5 ? artistOf(company, serviceId, chance) : null,
    showsAddress: chance() < 0.3,
    isHidden,
    otherLikes: Math.floor(chance() ** 3 * (5 + company.otherFollowers / 4)),
  };
}

/** Estudio Norte has two that can be seen. One of each company has just ended. */
function stories(company: Company, nextSubject: ReturnType<typeof createSubjects>): Post[] {
  const chance = chanceOf(`${company.id} today`);
  const isNorte = company.id === 'estudio-norte';
  const photoCounts = isNorte ? [1, 3] : pick([[], [], [1], [2], [1, 1]], chance);
  const ages = [1 + chance() * 8, 10 + chance() * 12];
  const subject = nextSubject({ company, chance });
  const shown = photoCounts.map((photoCount, index) => ({ photoCount, age: ages[index]! }));
  const ended = { photoCount: 1, age: STORY_HOURS + 1 + chance() * 5 };
  return [...shown, ended].map(({ photoCount, age }, index) => ({
    ...toPost(company, `${company.id}-story-${index + 1}`, subject, age, photoCount),
    expiresAt: hoursAgo(age - STORY_HOURS),
  }));
}

function toPost(
  company: Company,
  id: string,
  { categoryId, serviceId }: Subject,
  age: number,
  photoCount: number,
): Post {
  return {
    id,
    companyId: company.id,
    caption: null,
    createdAt: hoursAgo(age),
    expiresAt: null,
    images: Array.from({ length: photoCount }, (_, index) => ({
      id: `${id}-${index + 1}`,
      photoBlobId: '1',
    })),
    categoryIds: [categoryId],
    serviceId,
    employeeId: null,
    showsAddress: false,
    isHidden: false,
    otherLikes: 0,
  };
}

function artistOf({ employees }: Company, serviceId: string | null, chance: () => number): string | null {
  const artists = employees.filter(({ services }) => services.some((offer) => offer.serviceId === serviceId));
  return artists.length > 0 ? pick(artists, chance).id : null;
}
