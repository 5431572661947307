using Game.Campaign;
using Game.Missions;

namespace Game.MiniEvents;

public enum MiniEventTabType { Quests = 0, SeasonalBoss = 1, Album = 2 }

public readonly record struct MiniEventAllMissionsClaimedSignal(MiniEventViewModel viewModel);

public readonly record struct MiniEventFinalizedSignal(SideQuestType type);

public sealed record MiniEventsViewModelCreatedSignal(IMiniEventViewModel ViewModel);

/// Opens the screen of a mini event. If a seasonal boss belongs to it, difficulty and levelIndex select which of the boss's levels is shown.
public readonly record struct ShowMiniEventScreenSignal(
    IMiniEventViewModel miniEventViewModel, MiniEventTabType tabType = MiniEventTabType.Quests, SagaDifficulty? difficulty = null, int? levelIndex = null);
