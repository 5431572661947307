namespace Game.Passes;

/// Points, tracks or collected rewards have changed.
public sealed record BattlePassDataChangedSignal(PassType PassType);

public sealed record BattlePassCycleEndedSignal(PassType PassType);

/// Asks for the pass, where its rewards are.
public sealed record ShowBattlePassScreenSignal(PassType PassType);
