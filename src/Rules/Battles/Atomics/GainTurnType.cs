namespace Game.Battles.Atomics;

/// What the active character has regained during his turn.
public enum GainTurnType { None, Action, Turn }
