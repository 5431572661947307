using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Screens.Tooltips;
using Game.Widgets.Pictures;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Widgets.ProgressBars;

/// A progress bar with a barrel at the next reward, which stands for a chest. A click on the barrel shows the chest's possible contents.
public abstract class MilestonesProgressBarView : SegmentedProgressBarView
{
    [Inject] readonly IChanceRewardDataManager chests = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;

    public required MilestoneBadge badge { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        badge.Button.WithHoverTooltip(() => tooltips.ShowForReward(viewModel.CurrentSegment!.Reward!, badge.Button.Object, badge.Icon.Picture))
            .Clicked += () => OnRewardDividerClicked(viewModel.CurrentSegment!.Reward!);
    }

    protected override void OnRewardDividerClicked(PlayerReward reward)
    {
        if (reward.IsChanceReward && chests.ConvertToChanceReward(reward) is { } chest) signals.TryFire(new ShowChanceRewardDialogSignal(chest));
    }

    protected override void Initialize()
    {
        base.Initialize();
        var (current, segments) = (viewModel.CurrentSegment, viewModel.RewardsInfo);
        if (!badge.Button.Object.SetActiveState(current is not null && !viewModel.IsDone)) return;
        badge.Button.Object.Index = int.MaxValue;
        var index = segments.Index().First(segment => segment.Item == current).Index;
        badge.Button.Object.AnchorMin = badge.Button.Object.AnchorMax = new Vector2(EndOf(index), .5f);
        badge.Text.Text = current!.BadgeText ?? "";
        if (current.Reward is { } reward) badge.Icon.Show(RewardUtils.RewardToSprite(reward));
    }
}

/// The barrel on a progress bar, which stands for a chest with rewards, and the amount that the player needs to get it.
public sealed record MilestoneBadge(Button Button, SpriteGraphic Icon, Label Text)
{
    public static MilestoneBadge Build(ISceneElement bar, string icon)
    {
        var badge = bar.Child("Barrel").Add(new TouchArea()).Center(76, 84).Move(y: 12);
        var picture = badge.Icon(icon, 52).Move(y: 10);
        return new(badge.Clickable(), picture, badge.Text("", TextStyles.Bright(21)).AutoSize(14).Bottom(76, 26));
    }
}
