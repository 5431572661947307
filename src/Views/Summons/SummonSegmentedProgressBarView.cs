using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.ProgressBars;
using Game.Rewards;
using Game.Screens.Dialogs;
using Game.Widgets.ProgressBars;
using Infrastructure.Localization;

namespace Game.Summons;

/// The progress towards the next reward for summoning characters, and a cell for the last reward. The cell is hidden if there is only one reward, which
/// repeats.
public sealed class SummonSegmentedProgressBarView : SegmentedProgressBarView
{
    const float CounterWidth = 112, EndWidth = 76, Height = 31;

    SummonSegmentedProgressBarViewModel? shown;

    public required Label sliderCounterText { get; init; }
    public required RewardCell finalRewardCell { get; init; }
    public required SceneObject finalRewardContainer { get; init; }
    public required float Width { get; init; }

    protected override ISegmentedProgressBarViewModel viewModel => shown!;

    public static SummonSegmentedProgressBarView Build(ISceneElement parent, float width)
    {
        var root = parent.Child("Milestones").Center(width, EndWidth);
        var bar = root.ProgressBar(BarColor.Prize, part: 0, textSize: 21).Left(width, Height);
        var end = root.Child("End").Right(EndWidth, EndWidth);
        return root.Add(new SummonSegmentedProgressBarView
        {
            Width = width,
            progressBar = bar,
            counterText = root.Text("", TextStyles.Number(25)).AutoSize(15).Right(CounterWidth - 10, 40, x: -EndWidth),
            sliderCounterText = bar.Label,
            finalRewardCell = end.EmptyRewardCell(EndWidth),
            finalRewardContainer = end,
        });
    }

    public void Init(SummonSegmentedProgressBarViewModel next)
    {
        shown = next;
        ListenUntilNext(
            begin: () =>
            {
                next.OnRefreshRequired += Initialize;
                next.OnUpdateSegmentRequired += UpdateSegmentState;
                next.OnPoolEndedRewardsSentToInbox += ShowPoolEndedAlert;
                next.AddListeners();
            },
            end: () =>
            {
                next.RemoveListeners();
                next.OnRefreshRequired -= Initialize;
                next.OnUpdateSegmentRequired -= UpdateSegmentState;
                next.OnPoolEndedRewardsSentToInbox -= ShowPoolEndedAlert;
            });
        next.RefreshData();
    }

    /// Null, so that there are no texts below the rewards: the progress bar on the summon screen already shows how often the player has summoned characters.
    protected override string? TextBelow(int index) => null;

    /// Empty, since Init sets the view model later.
    protected override void OnCreate() { }

    protected override void Initialize()
    {
        base.Initialize();
        sliderCounterText.Text = shown!.SliderCounterText;
        var hasEnd = !shown.IsSingleLoopingMilestone;
        counterText!.Object.SetActive(hasEnd);
        finalRewardContainer.SetActive(hasEnd);
        progressBar.Left(Width - (hasEnd ? CounterWidth + EndWidth + 34 : 34), Height);
        if (shown.FinalReward is { } last) finalRewardCell.LoadReward(last);
    }

    static void ShowPoolEndedAlert() => CharacterAlertDialog.LoadDefaultDialog("Summon.ShardPoolEndedRewardsSentToInbox".Translate());
}
