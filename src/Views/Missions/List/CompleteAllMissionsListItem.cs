/*
 * Shows the prize for finishing a whole list of quests, with a progress bar, a timer and a claim
 * button. Build creates the layout once, then the owner calls Init and SetTimerRefreshMethod
 * whenever the state changes. Clicks are only passed on through OnActionButtonClicked; the owner
 * does the claiming and afterwards calls AnimateClaimRewards with what was received.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Completion;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Missions.Templates;
using Game.Rewards;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Missions.List;

/// The reward for completing all quests of a list, and the progress towards it.
public sealed class CompleteAllMissionsListItem : Component
{
    const float Inset = 22, CellSize = 81, CellStep = 88, ButtonWidth = 124, RowY = -28;
    const int MaxRewards = 3;

    [Inject] readonly ICompletionScreenPayloadCreator payloads = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    public event Action? OnActionButtonClicked;

    public required Label title { get; init; }
    public required ProgressBar progressSlider { get; init; }
    public required TimerVisuals timerVisuals { get; init; }
    public required ActionButton actionButton { get; init; }
    public required IReadOnlyList<RewardCell> rewardCells { get; init; }
    public required SceneObject claimedState { get; init; }

    public void Init(CompleteAllMissionsConfig config, int claimed, int total, QuestStatus status)
    {
        title.Text = config.Description.Translate();
        rewardCells.Show(config.Rewards);
        // An empty list counts as full, which also avoids dividing by zero.
        progressSlider.Part = total == 0 ? 1 : claimed.AdjustedVisualProgressValue(total) / (float)total;
        progressSlider.Label.AutoSize(12).Text = $"{claimed}/{total} {GameConsts.GeneralStrings.ClaimedUpper}";
        // The bar starts to the right of the rewards and ends before the button, so it depends on
        // the number of rewards: two give a left margin of 22 + 2 * 88 + 4 = 202, and the right
        // margin is 22 + 124 + 14 = 160.
        progressSlider.DockBottom(38, left: Inset + config.Rewards.Count * CellStep + 4, right: Inset + ButtonWidth + 14, y: 32);
        actionButton.Object.SetActive(status != QuestStatus.Claimed);
        // While quests are still open, the button stays visible but disabled. Once claimed, it
        // gives way to the tick, which Build centres on the same spot.
        actionButton.Interactable = status == QuestStatus.Completed;
        claimedState.SetActive(status == QuestStatus.Claimed);
    }

    /// Sets the function that returns the quests' remaining time. Null if they don't expire.
    public void SetTimerRefreshMethod(TimerVisuals.TimerGetSeconds? remainingSeconds)
    {
        timerVisuals.Object.SetActive(remainingSeconds is not null);
        // The title gives up the timer's width plus a gap of 10 only while there is a timer.
        title.DockTop(44, left: Inset, right: remainingSeconds is null ? Inset : Inset + timerVisuals.Object.Size.X + 10, y: 9);
        if (remainingSeconds is not null) timerVisuals.SetRefreshMethod(remainingSeconds);
    }

    /// Animates the received rewards, or shows them on a separate screen if there are artifacts among them. Does nothing if shouldAnimate is false.
    public void AnimateClaimRewards(IReadOnlyList<PlayerReward> rewards, bool shouldAnimate)
    {
        if (!shouldAnimate) return;
        // One reward that doesn't allow the quick animation sends all of them to the separate
        // screen. Otherwise rewards and cells are paired by position, so each reward flies from
        // the cell with the same index.
        if (rewards.All(reward => reward.IsQuickRewardAllowed))
            signals.TryFire(new CompletionRewardsProxySnapshotSignal(
                [.. rewards.Zip(rewardCells, (reward, cell) => RewardSnapshot.Of(cell) with { reward = reward })]));
        else signals.TryFire(new ShowCompletionScreenSignal(payloads.CreatePayloadForRewards(rewards)));
    }

    internal static CompleteAllMissionsListItem Build(ISceneElement parent)
    {
        var panel = parent.Paint(new DarkPanel()).Fill();
        return panel.Object.Add(new CompleteAllMissionsListItem
        {
            title = panel.Text("", TextStyles.Title(32)).Aligned(Align.Start).AutoSize(15),
            timerVisuals = panel.Timer(TimerVisuals.TextFormatting.ShortText).TopRight(x: -Inset, y: 11),
            rewardCells = [.. Enumerable.Range(0, MaxRewards).Select(index => panel.EmptyRewardCell(CellSize).Left(x: Inset + index * CellStep, y: RowY))],
            progressSlider = panel.ProgressBar(BarColor.Prize, part: 0, textSize: 25),
            actionButton = panel.ActionButton("General.Claim", Palette.Green, textSize: 29).Right(ButtonWidth, 69, x: -Inset, y: RowY),
            claimedState = panel.Icon("tick", 67).Right(x: -Inset - 28, y: RowY).Hidden().Object,
        });
    }

    /// <summary>
    /// The event is read at the click, so handlers can be added after creation.
    /// </summary>
    protected override void OnCreate() => actionButton.Clicked += () => OnActionButtonClicked?.Invoke();
}
