namespace Game.Battles.Atomics;

/// What the acting character has regained during his turn: nothing, another action without movement, or a complete turn with movement.
public enum GainTurnType { None, Action, Turn }
