export class InvalidSquadError extends Error {
  constructor(readonly field: 'name' | 'leader') {
    super(`Escuadra inválida: ${field}`);
  }
}

export class SquadLeaderTakenError extends Error {
  constructor(options: ErrorOptions) {
    super('Ese artista ya lidera otra escuadra', options);
  }
}

export class InvalidRoleError extends Error {
  readonly field = 'name';

  constructor() {
    super('Rol inválido: name');
  }
}
