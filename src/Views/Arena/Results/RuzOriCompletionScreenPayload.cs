using Game.Completion;

namespace Game.Arena.Results;

/// The result of an arena battle. Rewards for reaching a certain number of victories are already given, and shown after the result.
public sealed record RuzOriCompletionScreenPayload(ArenaRules Mode, ScoreChangeViewModel ScoreChange, GrantedArenaRewards? Payment)
    : CompletionScreenPayload(CompletionScreenViewState.RuzOriBattleCompletion)
{
    public bool IsVictory { get; init; }
}
