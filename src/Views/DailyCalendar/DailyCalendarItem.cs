using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Empire;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Rewards.Looks;
using Game.Widgets.Pictures;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.DailyCalendar;

/// A day in a calendar of daily rewards: its number, its reward and whether that is collected, available or still locked.
public sealed class DailyCalendarItem : Component
{
    static readonly RgbColor defaultColor = 0x7FA8D8, milestoneColor = 0xA45AEA, currentTileColor = 0xFFB52E;

    [Inject] readonly RewardDetailsPresenter details = null!;

    PlayerReward? reward;
    Action? clickAction;

    public required SpriteGraphic background { get; init; }
    public required Label dayText { get; init; }
    public required SpriteGraphic fxSunRays { get; init; }
    public required SpriteGraphic icon { get; init; }
    public required Label amountText { get; init; }
    public required SpriteGraphic stars { get; init; }
    public required Animator collected { get; init; }
    public required SceneObject outline { get; init; }
    public required SceneObject notification { get; init; }
    public required Button button { get; init; }

    /// The text before the number of a day in the calendar of daily rewards. Null for the word "day".
    public string? TitlePrefix { get; set; }

    public int Day
    {
        set => dayText.Text = value < 1 ? "" : TitlePrefix is { } prefix ? $"{prefix} {value}" : "DailyCalendar.Day".Translate(("day", value));
    }

    public TileType Type
    {
        set => background.Show(new RewardCellBackground(value == TileType.Milestone ? milestoneColor : defaultColor));
    }

    /// The state of the reward. The tile of the current day has its own colour. When that day is over, Type must be set again to restore the tile's normal
    /// colour.
    public RewardTierState State
    {
        get;
        set
        {
            field = value;
            var isCurrent = value == RewardTierState.Current;
            if (isCurrent) background.Show(new RewardCellBackground(currentTileColor));
            fxSunRays.Tint(SKColors.White).Object.SetActive(isCurrent);
            outline.SetActive(isCurrent);
            notification.SetActive(isCurrent);
            collected.Object.SetActive(value == RewardTierState.Collected);
        }
    }

    /// Shows a day of the calendar. Null hides the tile.
    public void Show(TileQueryResult? tile)
    {
        Object.SetActive(tile is not null);
        if (tile is not { } shown) return;

        (Day, Type, State) = (shown.day, shown.type, shown.state);
        SetReward(shown.reward);
    }

    /// Shows the reward for a day of the login calendar. Must be called after setting the day's state, since a hero that can't be collected yet is
    /// highlighted.
    public void SetReward(PlayerReward newReward)
    {
        reward = newReward;
        icon.Show(AllTileTypes.spriteForReward(reward));
        amountText.Text = reward.ShowsRankForAmount || reward.amount < 2 ? "" : $"x{reward.amount.ToGameString()}";
        stars.Object.SetActive(reward.ShowsRankForAmount);
        if (reward.ShowsRankForAmount) stars.Show(new StarRow(reward.IsArtifactReward ? reward.ArtifactRank : reward.CharacterRank, Ascended: 0));
        if (reward is { rewardType: RewardType.hero, RewardRarity: { } rarity } && State == RewardTierState.Locked)
            fxSunRays.Tint(Palette.Rarity(rarity)).Object.SetActive(true);
    }

    /// Marks this day's reward in the login calendar as collected, with an animation.
    public void Stamp()
    {
        State = RewardTierState.Collected;
        collected.Play("Stamp");
    }

    /// Sets the action for the next click on the calendar day. It is only called once.
    public void SetClickAction(Action? action) => clickAction = action;

    protected override void OnCreate() => button.Clicked += OnButtonClicked;

    void OnButtonClicked()
    {
        (var action, clickAction) = (clickAction, null);
        if (action is not null) action();
        else if (reward is not null) details.Show(reward, Object, isFullyGrown: true);
    }
}
