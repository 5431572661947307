using Game.Missions;

namespace Game.Passes;

/// Points, tracks or collected rewards have changed.
public sealed record BattlePassDataChangedSignal(PassType PassType);

/// Heard while the record still tells of the cycle that is over.
public sealed record BattlePassCycleEndedSignal(PassType PassType);

/// The cycle runs, and its quests are there. Also after each start of the game.
public sealed record BattlePassCurrentCycleReadySignal(PassType PassType);

/// A track that was paid for is taken back.
public sealed record PremiumBattlePassRevokedSignal(PassType PassType);

/// A list of quests has begun anew, or one of them was finished from outside.
public sealed record BattlePassMissionsChangedSignal(PassType passType, SideQuestType sideQuestType);

public enum TopTabType { Rewards, Missions }

/// Asks for all passes.
public sealed record ShowPassesScreenSignal;

/// Asks for one of them. Without a tab it opens where something waits.
public sealed record ShowBattlePassScreenSignal(PassType PassType, TopTabType? TopTabType = null);

/// Asks for the paid tracks, and tells from where.
public sealed record ShowBattlePassShowPremiumOfferPopupSignal(PassType PassType, string GameSource);

/// Asks for the free prize of a level, beside what the paid tracks have.
public sealed record ShowBattlePassCollectRewardDialogSignal(PassType PassType, int LevelIndex);
