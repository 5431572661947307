using Game.Campaign;
using Game.Characters;
using Game.Missions;
using Game.Players;
using Game.Saves;
using Infrastructure.Signals;

namespace Game.Explore;

/// What the objects of a land ask of the game.
public sealed record ExploreServices(
    ILocalPlayerProvider Players, ISaveGameService Saves, IPlayerSideQuestManager Quests, ExploreQuestLook QuestLook, IExploreMissionManager Steps,
    ISagaProgressManager Saga, ICharacterFactory Characters, IProjectContextSignalBus Signals);
