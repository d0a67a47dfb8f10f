import { createHmac, randomBytes, randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';

import { ApiError } from './api-error';
import { memberOf } from './companies';
import type { Company, Person, StaffMember } from './records';
import { demand } from './staff-rights';
import type { World } from './world';

/** A person as a consumer, or as a member of one company's staff. */
export type Identity = 'client' | 'staff';

interface Holder {
  /** The person's id. */
  sub: string;
  /** For staff. */
  companyId?: string;
}

interface Session {
  identity: Identity;
  holder: Holder;
  tokens: Map<string, RefreshToken>;
}

interface RefreshToken {
  goodUntil: number;
  /** The one that it was given for. */
  replaced?: RefreshToken;
}

const LIFETIME_SECONDS = 15 * 60;
const REPLACED_TOKEN_MS = 60 * 1000;

export type Sessions = ReturnType<typeof createSessions>;

export function createSessions(world: World) {
  const key = randomBytes(32);
  const running = new Set<Session>();

  const sign = (content: string) => createHmac('sha256', key).update(content).digest('base64url');

  function start(identity: Identity, holder: Holder, lifetimeSeconds = LIFETIME_SECONDS) {
    const session = { identity, holder, tokens: new Map() };
    running.add(session);
    return issueTokens(session, { lifetimeSeconds });
  }

  function issueTokens(
    { identity, holder, tokens }: Session,
    { lifetimeSeconds = LIFETIME_SECONDS, replaced }: { lifetimeSeconds?: number; replaced?: RefreshToken },
  ) {
    const exp = Math.floor(Date.now() / 1000) + lifetimeSeconds;
    const content = [
      { alg: 'HS256', typ: 'JWT' },
      { ...holder, ...(identity === 'staff' && rightsOf(holder)), exp, aud: identity, jti: randomUUID() },
    ]
      .map((part) => Buffer.from(JSON.stringify(part)).toString('base64url'))
      .join('.');
    const refreshToken: string = randomUUID();
    tokens.set(refreshToken, { goodUntil: Infinity, replaced });
    return { accessToken: `${content}.${sign(content)}`, refreshToken };
  }

  /** What the app shows of a company's side follows from these. */
  function rightsOf(holder: Holder) {
    const { company, member } = jobOf(holder) ?? {};
    if (!company || !member) throw new ApiError(403, 'NOT_A_MEMBER');
    return {
      perm: member.rights.join(','),
      employeeId: member.employeeId,
      squad: member.squad.join(','),
      scope: company.hasFullService ? 'full' : 'basic',
      tz: company.timeZone,
      modOff: Object.keys(company.modules)
        .filter((code) => !company.modules[code])
        .join(','),
    };
  }

  function jobOf({ sub, companyId }: Holder): { company: Company; member: StaffMember } | null {
    const company = world.companies.find(({ id }) => id === companyId);
    const member = company && memberOf(company, sub);
    return company && member ? { company, member } : null;
  }

  function sessionWith(identity: Identity, refreshToken: string): Session | undefined {
    return [...running].find(
      (session) =>
        session.identity === identity && (session.tokens.get(refreshToken)?.goodUntil ?? 0) > Date.now(),
    );
  }

  /** What a good token says. A browser can't send one in the headers of a connection that stays open. */
  function claimsOf({ headers, query }: FastifyRequest): (Holder & { aud: Identity }) | null {
    const { access_token: queryToken = '' } = query as { access_token?: string };
    const token = headers.authorization?.replace('Bearer ', '') ?? queryToken;
    const [header, payload = '', signature] = token.split('.');
    if (signature !== sign(`${header}.${payload}`)) return null;
    const claims = JSON.parse(Buffer.from(payload, 'base64url').toString());
    return claims.exp * 1000 > Date.now() ? claims : null;
  }

  /** A request without a good token is answered by a 401 without a code, which ends the session in the app. */
  function holderOf(identity: Identity, request: FastifyRequest): Holder {
    const claims = claimsOf(request);
    return claims?.aud === identity ? claims : refuse();
  }

  return {
    start,

    end(identity: Identity, refreshToken: string): void {
      const session = sessionWith(identity, refreshToken);
      if (session) running.delete(session);
    },

    /** A replaced token serves on for an app that never heard of the new one, until that one comes back. */
    refresh(identity: Identity, refreshToken: string) {
      const session = sessionWith(identity, refreshToken);
      if (!session) throw new ApiError(401, 'INVALID_REFRESH_TOKEN');
      const used = session.tokens.get(refreshToken)!;
      if (used.replaced) {
        used.replaced.goodUntil = Math.min(used.replaced.goodUntil, Date.now() + REPLACED_TOKEN_MS);
      }
      return issueTokens(session, { replaced: used });
    },

    /** The consumer who sent the request. */
    consumer(request: FastifyRequest): Person {
      const { sub } = holderOf('client', request);
      return world.people.find((person) => person.id === sub) ?? refuse();
    },

    /** The company that the request acts for, and what its sender is and may do there. */
    staff(request: FastifyRequest): { company: Company; person: Person; member: StaffMember } {
      const holder = holderOf('staff', request);
      const job = jobOf(holder) ?? refuse();
      const person = world.people.find(({ id }) => id === holder.sub) ?? refuse();
      return { ...job, person };
    },

    /** The company that the request acts for. Refuses whoever doesn't have the right there. */
    staffWith(right: string, request: FastifyRequest): Company {
      const { company, member } = this.staff(request);
      demand(member, right);
      return company;
    },

    /** The company that the request acts for, when it does for any. */
    actingCompany(request: FastifyRequest): Company | undefined {
      const claims = claimsOf(request);
      return claims ? jobOf(claims)?.company : undefined;
    },

    /** Whoever sent the request, for a company or for themselves. */
    sender(request: FastifyRequest): Person | undefined {
      const claims = claimsOf(request);
      return world.people.find(({ id }) => id === claims?.sub);
    },
  };
}

function refuse(): never {
  throw new ApiError(401);
}
