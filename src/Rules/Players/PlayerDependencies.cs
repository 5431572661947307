/*
 * Bundles the services that Player uses, so that its constructors and PlayerFactory take one
 * argument for them. The factory passes the same instance to each player it creates, so state
 * inside these services is shared between players.
 */
using Game.Analytics;
using Game.Artifacts;
using Game.Characters;
using Game.LiveEvents;
using Game.Missions;
using Game.Players.Energy;
using Game.Players.Levels;
using Game.Players.Messages;
using Game.Players.Statuses;
using Game.Rewards.Grants;
using Game.Saves;
using Game.Stages;
using Game.StaticData.Economy;
using Infrastructure.Clocks;
using Infrastructure.Signals;

namespace Game.Players;

/// <summary>
/// A player built from PlayerSaveData adds each of the GlobalStatuses by its type. The other
/// constructors take over the statuses of an original player instead, if there is one.
/// </summary>
public sealed record PlayerDependencies(
    ISaveGameService Saves,
    ITimeProvider Clock,
    IProjectContextSignalBus Signals,
    IAnalyticsManager Analytics,
    ICharacterFactory Characters,
    IPlayerShardsManager Shards,
    IPlayerArtifactsManager Artifacts,
    IEnergyManagerProvider Energy,
    IPLayerProgressionConfigProvider Levels,
    IPlayerSideQuestManager Missions,
    ILiveEventsActionsNotifier LiveEvents,
    IMultiBattleManager MultiBattles,
    IMostRecentlyUsedPlayerCharactersManager RecentCharacters,
    RewardGranterRegistry Rewards,
    IRewardTypeToDiamondsConverter RewardLimits,
    PlayerMessagesManager Messages,
    IReadOnlyList<IGlobalStatusProvider> GlobalStatuses);
