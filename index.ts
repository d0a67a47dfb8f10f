// First, because a start waits for nothing longer than for the database.
import '#/core/database/open-early';
import 'expo-router/entry';
