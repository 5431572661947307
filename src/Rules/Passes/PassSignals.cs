using Game.Missions;

namespace Game.Passes;

/// Fired when the points, tracks or collected rewards of a pass have changed.
public sealed record BattlePassDataChangedSignal(PassType PassType);

/// Fired at the end of a cycle, while its data are still the current ones.
public sealed record BattlePassCycleEndedSignal(PassType PassType);

/// Fired when the current cycle of a pass and its quests are initialized. Also at each start of the game.
public sealed record BattlePassCurrentCycleReadySignal(PassType PassType);

/// Fired when the paid track of a pass was taken back from the player, for example because its purchase was refunded.
public sealed record PremiumBattlePassRevokedSignal(PassType PassType);

/// Fired when a pass's list of quests was replaced, or when the player has completed one of its quests by visiting a place in the game.
public sealed record BattlePassMissionsChangedSignal(PassType passType, SideQuestType sideQuestType);

public enum TopTabType { Rewards, Missions }

/// Opens the screen that lists the Battle Pass and all other passes.
public sealed record ShowPassesScreenSignal;

/// Opens the screen of a pass. If no tab is given, opens the one with something to claim.
public sealed record ShowBattlePassScreenSignal(PassType PassType, TopTabType? TopTabType = null);

/// Opens the offer for the paid tracks. GameSource is reported to analytics.
public sealed record ShowBattlePassShowPremiumOfferPopupSignal(PassType PassType, string GameSource);

/// Opens the dialog for collecting a level's free reward, which also shows the rewards of the paid tracks.
public sealed record ShowBattlePassCollectRewardDialogSignal(PassType PassType, int LevelIndex);
