using Engine;
using Engine.Animation;
using Engine.Building;
using Game.Kit;
using Game.Rewards;

namespace Game.Missions.List;

/// A section of the progression track, a series of quests that are unlocked one after another. Animated while the section's reward can be collected.
public sealed class ProgressionSectionSliderView : Component
{
    internal const float CellSize = 66;

    public required ProgressBar slider { get; init; }
    public required SceneObject rewardCellContainer { get; init; }
    public required Animator wiggle { get; init; }
    public required RewardCell rewardCell { get; init; }
    public required SceneObject notificationIcon { get; init; }

    /// Shows a section of the quest track with its reward. A click on the reward collects it if it is available, otherwise it shows the details.
    public void Init(ProgressionSectionModel model, Action<RewardCell> onRewardPressed)
    {
        var waits = model is { didFinishAllQuestsInSection: true, isCollected: false };
        slider.Part = model.claimedQuestsCount / (float)Math.Max(1, model.sectionQuestsCount);
        notificationIcon.SetActive(waits);
        wiggle.Enabled = waits;
        if (!waits) rewardCellContainer.Rotation = 0;
        if (model.reward is not { } reward)
        {
            rewardCell.ClearReward();
            return;
        }
        rewardCell.LoadReward(reward, new()
        {
            shouldShowCollectedOverlay = model.isCollected,
            allowProgressBar = true,
            onRewardClickedAction = cell =>
            {
                if (waits) onRewardPressed(cell);
                return waits;
            },
        });
    }

    internal static ProgressionSectionSliderView Build(SceneObject root)
    {
        var bar = root.Left(0, CellSize).ProgressBar(BarColor.Prize, part: 0).Center();
        (bar.Object.AnchorMin, bar.Object.AnchorMax, bar.Object.SizeDelta) = (new(0, .5f), new(1, .5f), new(8 - CellSize, 30));
        bar.Object.Position = new((4 - CellSize) / 2, 0);
        var place = root.Child("Reward").Right(CellSize, CellSize).Wiggles(angle: 12);
        return root.Add(new ProgressionSectionSliderView
        {
            slider = bar,
            rewardCellContainer = place,
            wiggle = place.Get<Animator>()!,
            rewardCell = place.EmptyRewardCell(CellSize),
            notificationIcon = place.Badge("!").Hidden().Object,
        });
    }
}
