namespace Game.Battles;

public sealed record BattleStartingSignal(BattleInfo BattleInfo);

/// The modes have heard of the result already.
public readonly record struct BattleCompletedSignal(BattleInfoResult result, BattleInfo battleInfo);
