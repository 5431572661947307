namespace Game.Arena;

/// The server has counted a battle, or will later: points, opponents and barrels may have changed.
public readonly record struct ArenaBattleSettledSignal;
