// First, because opening the database takes longest of all that a start waits for.
import '#/platform/database';
import 'expo-router/entry';
