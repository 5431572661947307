/*
 * Connects the segmented progress bar to StarsSegmentedProgressBarViewModel and adds a cell for
 * the final reward. The data is refreshed on enabling and then after each change of difficulty or
 * completed stage, whereas the cell is filled only in Initialize.
 */
using Game.Campaign.Prizes;
using Game.ProgressBars;
using Game.Rewards;
using Game.Widgets.ProgressBars;
using Infrastructure.Wiring;

namespace Game.Campaign.Hud;

/// The progress of the campaign's stars towards the next rewards, and the reward for all of them.
public sealed class StarsSegmentedProgressBarView : SegmentedProgressBarView
{
    [Inject] readonly StarsSegmentedProgressBarViewModel stars = null!;

    public required RewardCell finalRewardCell { get; init; }

    protected override ISegmentedProgressBarViewModel viewModel => stars;

    protected override void OnEnable()
    {
        ListenWhileOn<SagaDifficultyChangedSignal>(stars.RefreshData);
        ListenWhileOn<CampaignStageCompletedSignal>(stars.RefreshData);
        // Covers changes that happened while the bar was disabled and not listening.
        stars.RefreshData();
    }

    protected override void Initialize()
    {
        base.Initialize();
        // Clearing keeps the cell from showing a stale prize when there is no final reward.
        if (stars.FinalReward is { } prize)
            finalRewardCell.LoadReward(prize, new() { shouldShowCollectedOverlay = stars.DidCollectFinalReward, forceHideStars = true });
        else finalRewardCell.ClearReward();
    }
}
