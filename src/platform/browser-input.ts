// Phones show focus, press by keyboard and widen small touch areas by themselves.
export {};
