using Game.Tutorials;

namespace Game.Battles.Map;

/// The dialogs before and after a wave.
public sealed class BattleMapDialogsData
{
    public IReadOnlyList<StoryState> startDialog { get; init; } = [];

    /// Heroes who must be in the party for the dialog to be shown.
    public IReadOnlyList<int> cast { get; init; } = [];

    /// True if the dialog is shown only when nobody but its cast is in the party.
    public bool isCastAlone { get; init; }
    public IReadOnlyList<StoryState> endDialog { get; init; } = [];
}
