/*
 * Shows what stands at the end of one segment, and passes clicks on it to the progress bar that
 * owns the view. Build creates the elements once, and Setup then switches them on or off for the
 * segment's state, so a view can be set up again whenever its segment changes. Setup also stores
 * the reward and whether it can be collected, which Update and the click handlers read later.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.ProgressBars;
using Game.Rewards;
using Game.Screens.Tooltips;
using Game.Widgets.Badges;
using Game.Widgets.Pictures;
using Infrastructure.Formatting;
using Infrastructure.Wiring;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Widgets.ProgressBars;

/// The end of a segment of a progress bar: a reward to collect, a line, or a chest that only shows its contents.
public sealed class ProgressBarSegmentView : Component, IUpdate
{
    /// <summary>
    /// FitChest divides the segment's length by BubbleSize: 45.75 gives a scale of .75, while
    /// lengths under 36.6 stay at MinChest and those over 61 at 1.
    /// </summary>
    const float BubbleSize = 61, Hop = 7, HopsPerSecond = 1.1f, MinChest = .6f;

    [Inject] readonly IInfoTooltipManager tooltipManager = null!;

    PlayerReward? reward;
    bool canCollect;

    public event Action? OnCollectSegmentClicked;
    public event Action<PlayerReward>? OnRewardDividerClicked;

    public static TemplateInstantiator<ProgressBarSegmentView> Template { get; } = new(Build);

    public required Label segmentStarsAmount { get; init; }
    public required SpriteGraphic rewardCollectBubble { get; init; }
    public required SpriteGraphic rewardIcon { get; init; }
    public required Label rewardAmountText { get; init; }
    public required SceneObject completionMark { get; init; }
    public required PanelNotificationController rewardReadyNotificationIcon { get; init; }
    public required SceneObject divider { get; init; }
    public required SpriteGraphic rewardDivider { get; init; }
    public required SceneObject rewardDividerCompleteOverlay { get; init; }

    public void Setup(ISegmentData segment, string? itemsAmountText, bool shouldHideAfterCollect, bool shouldShowDivider)
    {
        var state = segment.State;
        // Relies on the order of the enum's values: states before DividerOnly have a bubble, and
        // those after it can show a chest. Reordering them would change what appears.
        var (hasBubble, isTaken) = (state < ProgressBarSegmentState.DividerOnly, state == ProgressBarSegmentState.Collected);
        (reward, canCollect) = (segment.Reward, state == ProgressBarSegmentState.ReadyToCollect);

        segmentStarsAmount.Text = hasBubble ? itemsAmountText ?? "" : "";
        // A segment without a bubble keeps its line even if the caller wants none, as
        // SegmentedProgressBarView does for the last segment.
        divider.SetActive(shouldShowDivider || !hasBubble);
        rewardDivider.Object.SetActive(state > ProgressBarSegmentState.DividerOnly && reward is { IsChanceReward: true });
        rewardDividerCompleteOverlay.SetActive(state == ProgressBarSegmentState.CompletedRewardDivider);
        rewardCollectBubble.Object.SetActive(hasBubble && reward is not null && !(isTaken && shouldHideAfterCollect));
        // Update moves the bubble only while the reward can be collected, so without this reset a
        // collected one could stay in mid-hop.
        rewardCollectBubble.Object.Position = default;
        rewardCollectBubble.Show(new RewardTrackDisc(IsReached: canCollect || isTaken));
        completionMark.SetActive(isTaken);
        rewardReadyNotificationIcon.ShowRewardNotification(canCollect);
        // Without a reward, the bubble and the chest are both hidden by now, so their old picture
        // and amount can stay.
        if (reward is null) return;

        (hasBubble ? rewardIcon : rewardDivider).Show(RewardUtils.RewardToSprite(reward));
        // An amount of 1 gets no number, nor do artifacts and characters.
        var isCounted = reward is { amount: > 1, IsArtifactReward: false, IsCharacterReward: false };
        rewardAmountText.Text = isCounted ? reward.amount.ToGameString(From1K) : "";
    }

    /// Makes the reward's chest smaller if its segment of the progress bar is short.
    public void FitChest(float piece) => rewardDivider.Object.Scale = new(Math.Clamp(piece / BubbleSize, MinChest, 1));

    public void Update()
    {
        // The absolute sine makes each half wave a hop, so one lasts 1/1.1, or about .91 seconds,
        // and peaks at 7 halfway. The sine is computed as a double, because the growing time would
        // lose precision as a float.
        if (canCollect) rewardCollectBubble.Object.Position = new(0, Hop * MathF.Abs((float)Math.Sin(Loop.UnscaledTime * HopsPerSecond * Math.PI)));
    }

    protected override void OnCreate()
    {
        // The handlers are added once but read the reward at the time of the event, so they follow
        // later calls of Setup. It isn't null there, since Setup hides the chest and the bubble
        // when there is no reward.
        rewardDivider.Clickable().WithHoverTooltip(() => tooltipManager.ShowForReward(reward!, rewardDivider.Object, rewardDivider.Picture)).Clicked += () =>
            OnRewardDividerClicked?.Invoke(reward!);
        rewardCollectBubble.Clickable().Clicked += () =>
        {
            if (canCollect) OnCollectSegmentClicked?.Invoke();
            else tooltipManager.ShowForReward(reward!, rewardCollectBubble.Object, rewardIcon.Picture);
        };
    }

    static ProgressBarSegmentView Build(SceneObject root)
    {
        var divider = root.Paint(new CaptionBackground()).Center(4, 26);
        var chest = root.Icon("chest", BubbleSize);
        var bubble = root.Paint("Prize", new RewardTrackDisc(IsReached: false)).Center(BubbleSize, BubbleSize);
        var icon = bubble.Icon("gift", 45).Move(y: 3);
        var corner = bubble.Child("Corner").Center(BubbleSize, BubbleSize, x: 14, y: 6);       // small and in the corner, so that the reward stays visible
        corner.Scale = new(.72f);
        return root.Add(new ProgressBarSegmentView
        {
            divider = divider.Object,
            rewardDivider = chest,
            rewardDividerCompleteOverlay = chest.Icon("check", 35).Move(x: 20, y: 20).Object,
            segmentStarsAmount = root.Text("", TextStyles.Pale(20)).Center(80, 24, y: -47),
            rewardCollectBubble = bubble,
            rewardIcon = icon,
            rewardAmountText = bubble.Text("", TextStyles.Bright(20)).Bottom(84, 26, y: -7),
            completionMark = bubble.Icon("check", 35).Move(x: 25, y: 23).Object,
            rewardReadyNotificationIcon = corner.Badges(),
        });
    }
}
