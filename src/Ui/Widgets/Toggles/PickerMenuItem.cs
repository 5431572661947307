/*
 * Fills one row of the menu, whose labels, images and containers are passed in when it is created.
 * InitUnlocked and InitLocked both leave the colour, name, badge and reward to Init, then switch
 * between the progress and the lock. A row can be filled again, even with the other method,
 * because both containers are set in each case and the old reward is removed first.
 */
using Engine;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Game.Rewards;

namespace Game.Widgets.Toggles;

/// A row in the menu for selecting a difficulty, for example of the campaign. Shows the player's progress on this difficulty and the last reward that he can
/// get for it.
public sealed class PickerMenuItem : Component
{
    const float RewardSize = 62;

    public required ActionButton Button { get; init; }
    public required Label leftLabelText { get; init; }
    public required Label rightLabelText { get; init; }
    public required SpriteGraphic rightLabelImage { get; init; }
    public required SceneObject unlockedContainer { get; init; }
    public required SceneObject lockedContainer { get; init; }
    public required SceneObject notificationContainer { get; init; }
    public required SceneObject finalRewardCellMarker { get; init; }

    public void InitUnlocked(RgbColor color, string leftLabel, string rightLabel, StaticSprite rightLabelSprite,
        (PlayerReward? Reward, bool IsCollected) finalRewardData, bool showNotification)
    {
        Init(color, leftLabel, finalRewardData, showNotification);
        rightLabelText.Text = rightLabel;
        rightLabelImage.Show(rightLabelSprite);
        // An empty text hides the container, so an unlocked row without progress shows neither the
        // progress nor the lock.
        unlockedContainer.SetActive(rightLabel != "");
        lockedContainer.SetActive(false);
    }

    public void InitLocked(RgbColor color, string leftLabel, (PlayerReward? Reward, bool IsCollected) finalRewardData)
    {
        Init(color, leftLabel, finalRewardData, showNotification: false);
        unlockedContainer.SetActive(false);
        lockedContainer.SetActive(true);
    }

    void Init(RgbColor color, string leftLabel, (PlayerReward? Reward, bool IsCollected) prize, bool showNotification)
    {
        // The text style is derived from the button's colour, so the two must change together. The
        // font size is taken over from the label's current style.
        Button.Color = color;
        (leftLabelText.Text, leftLabelText.Style) = (leftLabel, TextStyles.OnButton(leftLabelText.Style.Size, color));
        notificationContainer.SetActive(showNotification);
        // Must come before the new cell is added: otherwise a second call would leave the old
        // reward beside the new one, or keep it when there is no reward.
        finalRewardCellMarker.Clear();
        if (prize.Reward is { } reward) finalRewardCellMarker.RewardCell(reward, RewardSize).IsClaimed = prize.IsCollected;
    }
}
