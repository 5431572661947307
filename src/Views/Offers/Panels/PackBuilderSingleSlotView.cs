using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;

namespace Game.Offers.Panels;

/// A slot of a pack whose rewards the player selects himself, or a reward that can be selected for it.
public sealed class PackBuilderSingleSlotView : Component
{
    public const float Size = 104;

    Action? tapped;

    public required SpriteGraphic emptySlotContainer { get; init; }
    public required RewardCell rewardCell { get; init; }
    public required SpriteGraphic chosenRing { get; init; }

    public static PackBuilderSingleSlotView Build(ISceneElement parent)
    {
        var place = parent.Child("Slot").Center(Size, Size);
        var empty = place.Paint(new EmptySlotFrame()).Fill();
        empty.Icon("plus", 46);
        var slot = place.Add(new PackBuilderSingleSlotView
        {
            emptySlotContainer = empty,
            chosenRing = place.ChosenRing().Hidden(),
            rewardCell = place.EmptyRewardCell(Size)
        });
        empty.Clickable().Clicked += () => slot.tapped?.Invoke();
        return slot;
    }

    /// Shows a reward, or an empty slot for null. Without onTapped, a click shows the reward's details.
    public void Init(PlayerReward? reward, bool isChosen, Action? onTapped)
    {
        tapped = onTapped;
        emptySlotContainer.Object.SetActive(reward is null);
        chosenRing.Object.SetActive(isChosen);
        if (reward is null) rewardCell.ClearReward();
        else if (rewardCell.Reward != reward || !rewardCell.Object.ActiveSelf)
            rewardCell.LoadReward(reward, new() { allowProgressBar = true, onRewardClickedAction = Tap });
    }

    bool Tap(RewardCell cell)
    {
        tapped?.Invoke();
        return tapped is not null;
    }
}
