using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Arena.Results;
using Game.Kit;
using Game.ProgressBars;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Screens.Tooltips;
using Game.Widgets.Pictures;
using Game.Widgets.ProgressBars;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Arena.Attack;

/// The wins that fill the next barrel, and the barrel at the end. A tap tells what may be in them.
public sealed class ArenaVictoriesBar : SegmentedProgressBarView
{
    [Inject] readonly ArenaVictoriesProgressBarViewModel victories = null!;
    [Inject] readonly IChanceRewardDataManager chests = null!;
    [Inject] readonly ArenaMode mode = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;

    public required Button badge { get; init; }
    public required Label badgeText { get; init; }
    public required Painting badgeIcon { get; init; }

    protected override ISegmentedProgressBarViewModel viewModel => victories;

    public static ArenaVictoriesBar Build(IPlaced at)
    {
        var bar = at.ProgressBar(BarColor.Prize, part: 0).Left(470, 40, x: 150, y: -4);
        var badge = bar.Child("Barrel").Add(new TouchArea()).Center(76, 84);
        var icon = badge.Icon("barrel-arena", 52).Move(y: 10);
        return at.Object.Add(new ArenaVictoriesBar
        {
            counterText = at.Text("", Letters.Bright(24)).AutoSize(14).Left(126, 40, x: 16),
            progressBar = bar,
            badge = badge.Clickable(),
            badgeIcon = icon,
            badgeText = badge.Text("", Letters.Bright(21)).AutoSize(14).Bottom(76, 26),
        });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        badge.Peeks(() => tooltips.ShowForReward(victories.CurrentSegment!.Reward!, badge.Object, badgeIcon.Picture)).Clicked += () => OnRewardDividerClicked(victories.CurrentSegment!.Reward!);
    }

    protected override void OnEnable()
    {
        ListenWhileOn<ArenaBattleSettledSignal>(victories.RefreshData);
        ListenWhileOn(() => mode.Stats.OnCycleInProgress += Refresh, () => mode.Stats.OnCycleInProgress -= Refresh);
        victories.RefreshData();
    }

    protected override void OnRewardDividerClicked(PlayerReward reward)
    {
        if (reward.IsChanceReward && chests.ConvertToChanceReward(reward) is { } chest) signals.TryFire(new ShowChanceRewardDialogSignal(chest));
    }

    protected override void Initialize()
    {
        base.Initialize();
        var (current, segments) = (victories.CurrentSegment, victories.RewardsInfo);
        if (!badge.Object.SetActiveState(current is not null && !victories.IsDone)) return;
        float end = 0;
        foreach (var segment in segments)
        {
            end += segment.LayoutWeight;
            if (segment == current) break;
        }
        badge.Object.AnchorMin = badge.Object.AnchorMax = new Vector2(end / segments.Sum(segment => segment.LayoutWeight), .5f);
        badgeText.Text = current!.BadgeText ?? "";
        if (current.Reward is { } reward) badgeIcon.Show(RewardUtils.RewardToSprite(reward));
    }

    void Refresh(bool isNewSinceLastSession, DateTime endDate) => victories.RefreshData();
}
