namespace Game.Arena;

/// Fired when a battle's result is settled, even if the server confirms it later. Score, opponents and reward progress may have changed.
public readonly record struct ArenaBattleSettledSignal;
