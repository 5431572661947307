/*
 * Connects a difficulty picker to the difficulty that the island shows. The current choice is read
 * from and written to `shown`, so no copy here can become outdated. Once Initialize has run, each
 * VazovidiDifficultyChangedSignal is passed on as OnRefreshRequired.
 */
using Game.Campaign;
using Game.Campaign.Difficulties;
using Game.Rewards;
using Infrastructure.Signals;

namespace Game.HexIsland;

/// The difficulties of the Mystery Island, which are always unlocked.
public sealed class VazovidiDifficultyPickerViewModel(IVazovidiDifficultyHolder shown, IVazovidiProgressDataManager stars, IProjectContextSignalBus signals)
    : SignalListenerBase, IDifficultyPickerViewModel
{
    public event Action? OnRefreshRequired;

    public SagaDifficulty CurrentDifficulty => shown.Difficulty;
    public bool CanSwitchDifficulties => true;

    public override void Initialize() => listening.To<VazovidiDifficultyChangedSignal>(signals, _ => OnRefreshRequired?.Invoke());

    public bool ShouldShowDifficulty(SagaDifficulty difficulty) => SagaDifficultyExtensions.VazovidiDifficulties.Contains(difficulty);
    public bool IsDifficultyUnlocked(SagaDifficulty difficulty) => true;
    public bool DidVisitDifficulty(SagaDifficulty difficulty) => true;
    public string GetStarCountText(SagaDifficulty difficulty) => $"{stars.GetStarsCollectedCount(difficulty)}/{stars.TotalStarsCount}";
    public void OnDifficultySelected(SagaDifficulty difficulty) => shown.Difficulty = difficulty;

    /// <summary>
    /// The final reward is the last in the list, and its flag has the same index: with 5 rewards,
    /// both are at 4. An empty list doesn't match the pattern, so it gives no reward and false, as
    /// does a difficulty that the island doesn't have.
    /// </summary>
    public (PlayerReward?, bool) GetFinalRewardDataForDifficulty(SagaDifficulty difficulty) =>
        SagaDifficultyExtensions.VazovidiDifficulties.Contains(difficulty) && stars.GetDifficultyRewards(difficulty) is [.., var last] all
            ? (last, stars.GetOrCreateCurrentDifficultyRewardsCollectionData(difficulty, all.Count)[all.Count - 1])
            : default;
}
