/*
 * Shows one day of a pack as a row with its number and rewards. Build creates the parts once, and
 * the calendar then calls Show to fill the row, possibly again and again for different days. The
 * state of the day decides the look and whether a click does anything.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Infrastructure.Localization;

namespace Game.Offers;

/// A row in the calendar of a purchased pack, with all rewards that the player gets on one day.
public sealed class RewardsPackTierRowView : Component
{
    /// <summary>
    /// The calendar also reports this height to its list, so the row and the space reserved for it
    /// stay equal.
    /// </summary>
    public const float Height = 132;

    /// <summary>
    /// Null unless the row shows the current day, which makes clicks on other days do nothing.
    /// </summary>
    Action? tapped;

    public required SpriteGraphic background { get; init; }
    public required Label rowText { get; init; }
    public required RewardsPanel rewardsDisplay { get; init; }
    public required Button rowAsButton { get; init; }

    public static RewardsPackTierRowView Build(SceneObject root)
    {
        var background = root.DockTop(Height).ListRow(Height).Fill();
        return root.Add(new RewardsPackTierRowView
        {
            background = background,
            rowText = background.Text("", TextStyles.Strong(26)).AutoSize(17).Left(110, 60, x: 12),
            rewardsDisplay = background.RewardsPanel(cellSize: 88, isSideways: true, spacing: 10).Fill().Move(x: 66),
            rowAsButton = background.Clickable(),
        });
    }

    /// <summary>
    /// Sets text, style, background and action on each call, so nothing remains from the day shown
    /// before.
    /// </summary>
    public void Show(PlayerRewardsTier tier, RewardTierState state, Action onTapped)
    {
        tapped = state == RewardTierState.Current ? onTapped : null;
        background.Show(new RowBackground(state == RewardTierState.Current ? RowState.Mine : RowState.Open));
        rowText.Text = "DailyCalendar.Day".Translate(("day", tier.days));
        rowText.Style = state == RewardTierState.Collected ? TextStyles.Quiet(26) : TextStyles.Strong(26);
        rewardsDisplay.ShowRewards(tier.rewards
            ?? [], options: new() { shouldSortRewards = true, shouldShowCollectedOverlay = state == RewardTierState.Collected, allowProgressBar = true });
    }

    /// <summary>
    /// Subscribes once and reads the field at the click, so that repeated calls of Show don't pile
    /// up handlers.
    /// </summary>
    protected override void OnCreate() => rowAsButton.Clicked += () => tapped?.Invoke();
}
