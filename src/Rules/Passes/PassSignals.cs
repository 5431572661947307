using Game.Missions;

namespace Game.Passes;

/// Points, tracks or collected rewards have changed.
public sealed record BattlePassDataChangedSignal(PassType PassType);

public sealed record BattlePassCycleEndedSignal(PassType PassType);

/// A track that was paid for is taken back.
public sealed record PremiumBattlePassRevokedSignal(PassType PassType);

/// A quest of the pass has moved while its list is seen.
public sealed record BattlePassMissionsChangedSignal(PassType PassType, SideQuestType SideQuestType);

/// Asks for the pass, where its rewards are.
public sealed record ShowBattlePassScreenSignal(PassType PassType);
