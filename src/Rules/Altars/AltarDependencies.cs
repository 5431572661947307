using Game.Analytics;
using Game.Characters;
using Game.Dragons;
using Game.Fusion;
using Game.LiveEvents;
using Game.Missions;
using Game.Players;
using Game.Saves;
using Game.Workshops.TrainingGrounds;

namespace Game.Altars;

/// The services that all altars use. At altars, the player upgrades heroes and dragons. Training is null if training grounds aren't available.
public sealed record AltarDependencies(
    ILocalPlayerProvider Players, ISaveGameService Saves, IAnalyticsManager Analytics, IPlayerSideQuestManager Missions, ILiveEventsActionsNotifier LiveEvents,
    ICharacterFactory Characters, IPlayerAssignmentManager Assignments, IPlayerShardsManager Shards, IRequiredHeroWarnings Fusions,
    IDragonsNotificationHelper Dragons, FreeRankUpProvider FreeRankUp, ITrainingGroundsLockHelper? Training = null)
{
    /// Creates the altars in the order of their tabs.
    public BaseAltarViewModel[] CreateAltars(bool forDragons) => forDragons
        ? [new DragonLevelUpAltarViewModel(this), new DragonRankUpAltarViewModel(this), new DragonAbilitiesAltarViewModel(this)]
        : [new LevelUpAltarViewModel(this), new RankUpAltarViewModel(this), new AscensionAltarViewModel(this), new AbilitiesAltarViewModel(this)];
}
