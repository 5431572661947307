/*
 * Supplies the difficulty picker with the campaign's progress: the selected difficulty comes from
 * the shared holder, locks and visits from the saga progress, stars and final rewards from the
 * star data. It keeps no state of its own; signals of the project's bus tell the view when to read
 * again. The interface's defaults stay in use for which difficulties are shown and can be switched
 * to.
 */
using Game.Campaign.Episodes;
using Game.Campaign.Prizes;
using Game.Rewards;
using Infrastructure.Signals;

namespace Game.Campaign.Difficulties;

/// The difficulties of the campaign. They can be changed once the second one is unlocked.
public sealed class SagaDifficultyPickerViewModel(
    ISagaDifficultyHolder shown, ISagaProgressManager saga, IStarsProgressDataManager stars,
    IEpisodeMapLookupService episodes, IProjectContextSignalBus signals)
    : SignalListenerBase, IDifficultyPickerViewModel
{
    public event Action? OnRefreshRequired;

    public SagaDifficulty CurrentDifficulty => shown.Difficulty;
    public bool CanSwitchDifficulties => saga.IsDifficultyUnlocked(SagaDifficulty.Hard);

    public override void Initialize()
    {
        listening.To<SagaDifficultyChangedSignal>(signals, _ => OnRefreshRequired?.Invoke());
        // A completed stage can change star counts and locks while the difficulty stays the same.
        listening.To<CampaignStageCompletedSignal>(signals, _ => OnRefreshRequired?.Invoke());
    }

    public bool IsDifficultyUnlocked(SagaDifficulty difficulty) => saga.IsDifficultyUnlocked(difficulty);

    public bool DidVisitDifficulty(SagaDifficulty difficulty) => saga.DidVisitDifficulty(difficulty);

    /// <summary>
    /// Collected stars of this difficulty out of a total that is the same for all, such as 12/90.
    /// </summary>
    public string GetStarCountText(SagaDifficulty difficulty) => $"{stars.GetStarsCollectedCount(difficulty)}/{episodes.TotalCampaignStars}";

    public (PlayerReward?, bool) GetFinalRewardDataForDifficulty(SagaDifficulty difficulty) =>
        (stars.GetFinalReward(difficulty), stars.IsFinalRewardCollected(difficulty));

    public void OnDifficultySelected(SagaDifficulty difficulty)
    {
        // Asked before the difficulty changes, so nothing the change sets off can affect the
        // answer.
        var isFirstVisit = IsDifficultyUnlocked(difficulty) && !DidVisitDifficulty(difficulty);
        shown.Difficulty = difficulty;
        // On the first visit the map is asked to start at the first episode. A locked difficulty
        // doesn't count as visited for the first time.
        if (isFirstVisit) signals.TryFire(new RequestFocusOnEpisodeNodeSignal(episodeNumber: 1));
    }
}
