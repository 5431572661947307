using Game.Completion;

namespace Game.Arena.Results;

/// The end of a battle in one of the arenas. What a milestone brings is given already, and shown when the result has been read.
public sealed record RuzOriCompletionScreenPayload(ArenaMode Mode, ScoreChangeViewModel ScoreChange, ArenaBattlePayout? Payment)
    : CompletionScreenPayload(CompletionScreenViewState.RuzOriBattleCompletion)
{
    public bool IsVictory { get; init; }
}
