using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Completion;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Missions.Templates;
using Game.Rewards;
using Game.Rewards.Looks;
using Game.Screens.Tooltips;
using Game.Widgets.Pictures;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Missions.List;

/// Above a list: the chest for all of its quests, and how near it is.
public sealed class CompleteAllMissionsListItem : Component
{
    const float TimerInset = 186, ChestWidth = 194;

    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly ICompletionScreenPayloadCreator payloads = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    CompleteAllMissionsConfig? shown;

    public event Action? OnActionButtonClicked;

    public required Label title { get; init; }
    public required ProgressBar progressSlider { get; init; }
    public required TimerVisuals timerVisuals { get; init; }
    public required ActionButton actionButton { get; init; }
    public required Button chest { get; init; }
    public required SceneObject shine { get; init; }
    public required SceneObject claimedState { get; init; }

    public void Init(CompleteAllMissionsConfig config, int claimed, int total, QuestStatus status)
    {
        shown = config;
        title.Text = config.Description.Translate();
        progressSlider.Part = total == 0 ? 1 : claimed.AdjustedVisualProgressValue(total) / (float)total;
        progressSlider.Label.AutoSize(14).Text = $"{claimed}/{total}";
        progressSlider.Object.SetActive(status != QuestStatus.Completed);
        actionButton.Object.SetActive(status == QuestStatus.Completed);
        shine.SetActive(status == QuestStatus.Completed);
        claimedState.SetActive(status == QuestStatus.Claimed);
    }

    /// Without a method there is no end to wait for.
    public void SetTimerRefreshMethod(TimerVisuals.TimerGetSeconds? remainingSeconds)
    {
        timerVisuals.Object.SetActive(remainingSeconds is not null);
        title.Head(48, left: 26, right: remainingSeconds is null ? ChestWidth : TimerInset + timerVisuals.Object.Size.X + 10, y: 12);
        if (remainingSeconds is not null) timerVisuals.SetRefreshMethod(remainingSeconds);
    }

    /// What the chest brings flies out of it. Gear is looked at first.
    public void AnimateClaimRewards(IReadOnlyList<PlayerReward> rewards, bool shouldAnimate)
    {
        if (!shouldAnimate) return;
        if (rewards.All(reward => reward.IsQuickRewardAllowed))
        {
            var place = chest.PointAt(chest.GetCenterWorldPoint());
            signals.TryFire(new CompletionRewardsProxySnapshotSignal([.. rewards.Select(reward => new RewardSnapshot(reward, place, cellScreenSize: 90))]));
        }
        else signals.TryFire(new ShowCompletionScreenSignal(payloads.CreatePayloadForRewards(rewards)));
    }

    internal static CompleteAllMissionsListItem Build(IPlaced at)
    {
        var panel = at.Paint(new DarkPanel()).Fill();
        panel.Object.Name = "Chest";
        var place = panel.Child("Place").Right(150, 150, x: -22, y: 20);
        var shine = place.Paint(new Glow(0xFFE9A0, .8f)).Center(230, 230).Hidden();
        shine.Pulses(pause: 0);
        var chest = place.Icon("reward-chest-blitz", 150);
        return panel.Object.Add(new CompleteAllMissionsListItem
        {
            title = panel.Text("", Letters.Title(34)).Aligned(Align.Start).AutoSize(15),
            timerVisuals = panel.Timer(TimerVisuals.TextFormatting.ShortText).TopRight(x: -TimerInset, y: 16),
            progressSlider = panel.ProgressBar(BarColor.Prize, part: 0, textSize: 25).Foot(44, left: 26, right: ChestWidth, y: 26),
            actionButton = panel.ActionButton("General.Claim", Palette.Green, textSize: 34).BottomLeft(425, 66, x: 26, y: 16).Hidden(),
            chest = chest.Clickable(),
            shine = shine.Object,
            claimedState = place.Icon("tick", 72).Move(x: 40, y: -40).Hidden().Object,
        });
    }

    protected override void OnCreate()
    {
        actionButton.Clicked += () => OnActionButtonClicked?.Invoke();
        chest.Clicked += () =>
        {
            if (actionButton.Object.ActiveSelf) OnActionButtonClicked?.Invoke();
            else if (shown is { } config) tooltips.ShowTooltipUsingPayload(new(chest.Object, new()
            {
                Title = "General.Rewards".Translate(),
                ListItems = [.. config.Rewards.Select(reward => new InfoTooltipProperties.InfoTooltipListItem(RewardUtils.RewardToSprite(reward), reward.NameWithoutQuantity, reward.AmountText()))],
            }));
        };
    }
}
