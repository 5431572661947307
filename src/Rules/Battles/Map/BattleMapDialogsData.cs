using Game.Tutorials;

namespace Game.Battles.Map;

/// What is said before and after a wave.
public sealed class BattleMapDialogsData
{
    public IReadOnlyList<StoryState> startDialog { get; init; } = [];

    /// Heroes who must have come along, or nobody speaks before the wave.
    public IReadOnlyList<int> cast { get; init; } = [];

    /// Nobody else may have come along either.
    public bool isCastAlone { get; init; }
    public IReadOnlyList<StoryState> endDialog { get; init; } = [];
}
