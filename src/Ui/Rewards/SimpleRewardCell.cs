/*
 * Shows one reward as a picture whose tooltip opens on a click. Either Init method may be called
 * again to refill the cell. Both store the reward that the click handler from OnCreate reads at
 * the moment of the click, so the tooltip follows the latest one.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Screens.Tooltips;
using Game.Widgets.Pictures;
using Infrastructure.Formatting;
using Infrastructure.Wiring;

namespace Game.Rewards;

/// A small reward that only consists of an image and, optionally, the range of its amount.
public sealed class SimpleRewardCell : Component
{
    [Inject] readonly IInfoTooltipManager tooltips = null!;

    PlayerReward? reward;

    public required SpriteGraphic rewardImage { get; init; }
    public required Label rangeText { get; init; }
    public required Button button { get; init; }

    public void InitWithReward(PlayerReward reward)
    {
        this.reward = reward;
        rewardImage.Show(RewardUtils.RewardToSprite(reward));
        rangeText.Hidden();
    }

    public void InitWithRangedReward(RewardWithRange rangedReward)
    {
        // Must come first, because InitWithReward hides the range text that is filled and shown
        // below.
        InitWithReward(rangedReward.reward);
        // Equal bounds collapse into one number: 5 and 5 give a single value, while 5 and 10 give
        // both, joined by a hyphen.
        rangeText.Text = rangedReward.min == rangedReward.max
            ? rangedReward.min.ToGameString() : $"{rangedReward.min.ToGameString()}-{rangedReward.max.ToGameString()}";
        rangeText.Object.SetActive(true);
    }

    protected override void OnCreate() => button.Clicked += () =>
    {
        // A click before the first Init call does nothing.
        if (reward is not null) tooltips.ShowForReward(reward, Object, rewardImage.Picture);
    };
}
