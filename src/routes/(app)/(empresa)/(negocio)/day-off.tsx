export { default } from '#/routes/(app)/(empresa)/(hoy)/agenda-absence';
