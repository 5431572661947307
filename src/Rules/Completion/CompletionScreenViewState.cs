namespace Game.Completion;

/// The occasion for which the completion screen is shown.
public enum CompletionScreenViewState
{
    StageCompletion = 0,
    StageDefeat = 1,
    CollectReward = 2,
    CollectMultiSummon = 3,
    CollectContainerReward = 4,
    RuzOriBattleCompletion = 5,
    PlayerLevelUp = 6,
}
