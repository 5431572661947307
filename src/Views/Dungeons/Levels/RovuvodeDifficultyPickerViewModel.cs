/*
 * Feeds the difficulty picker from the dungeon that the list's view model currently shows, and
 * keeps no dungeon or difficulty of its own. Two signals are passed on as a request to redraw. A
 * choice goes to the progress manager and then to the shared difficulty holder, which the list
 * reads too.
 */
using Game.Campaign;
using Game.Campaign.Difficulties;
using Infrastructure.Signals;

namespace Game.Dungeons.Levels;

/// The difficulties of the dungeon whose levels are shown.
public sealed class RovuvodeDifficultyPickerViewModel(
    RovuvodeScrollableLevelsListViewModel levels, IRovuvodeDifficultyHolder shown, IRovuvodeProgressManager progress, IProjectContextSignalBus signals)
    : SignalListenerBase, IDifficultyPickerViewModel
{
    public event Action? OnRefreshRequired;

    public SagaDifficulty CurrentDifficulty => shown.GetForType(levels.RovuvodeType);
    /// <summary>
    /// Hard alone decides whether there is a choice at all.
    /// </summary>
    public bool CanSwitchDifficulties => IsDifficultyUnlocked(SagaDifficulty.Hard);

    public override void Initialize()
    {
        listening.To<RefreshRovuvodeUISignal>(signals, _ => OnRefreshRequired?.Invoke());
        listening.To<RovuvodeDifficultyChangedSignal>(signals, _ => OnRefreshRequired?.Invoke());
    }

    public bool CanSwitchToDifficulty(SagaDifficulty difficulty) => IsDifficultyUnlocked(difficulty);
    public bool ShouldShowDifficulty(SagaDifficulty difficulty) => levels.RovuvodeType.ToCategory().SupportsDifficulty(difficulty);
    public bool IsDifficultyUnlocked(SagaDifficulty difficulty) => progress.IsDifficultyUnlocked(levels.RovuvodeType, difficulty);
    /// <summary>
    /// Normal counts as visited without a look at the progress.
    /// </summary>
    public bool DidVisitDifficulty(SagaDifficulty difficulty)
        => difficulty == SagaDifficulty.Normal || progress.DidVisitDifficulty(levels.RovuvodeType, difficulty);

    public void OnDifficultySelected(SagaDifficulty difficulty)
    {
        // The visit is recorded first, so that whatever reacts to the new difficulty already finds
        // it visited.
        progress.MarkDifficultyVisited(levels.RovuvodeType, difficulty);
        shown.Difficulty = difficulty;
    }
}
