namespace Game.Battles;

public sealed record BattleStartingSignal(BattleInfo BattleInfo);

/// Fired after a battle, when the game modes have handled its result.
public readonly record struct BattleCompletedSignal(BattleInfoResult result, BattleInfo battleInfo);
