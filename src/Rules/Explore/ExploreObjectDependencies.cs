using Game.Campaign;
using Game.Characters;
using Game.Missions;
using Game.Players;
using Game.Saves;
using Infrastructure.Signals;

namespace Game.Explore;

/// The services that are used by the objects in a land, a map on which the player walks around.
public sealed record ExploreObjectDependencies(
    ILocalPlayerProvider Players, ISaveGameService Saves, IPlayerSideQuestManager Quests, QuestObjectStateProvider QuestLook, IExploreMissionManager Steps,
    ISagaProgressManager Saga, ICharacterFactory Characters, IProjectContextSignalBus Signals);
