using Game.Tutorials;

namespace Game.Battles.Map;

/// What is said before and after a wave.
public sealed class BattleMapDialogsData
{
    public IReadOnlyList<StoryState> startDialog { get; init; } = [];
    public IReadOnlyList<StoryState> endDialog { get; init; } = [];
}
