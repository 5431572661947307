using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Rewards.Chances;
using Game.Rewards.Probabilities;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Infrastructure.Wiring;

namespace Game.Rewards.Chests;

/// A look into a closed chest.
public sealed class ChanceRewardPreviewPopupView : ListPopup, IUIControllerView<ChanceReward>
{
    [Inject] readonly IRewardsProbabilitiesDialogUIController probabilities = null!;

    ChanceReward? chest;

    public required ArchedLabel title { get; init; }
    public required Label description { get; init; }
    public required Painting containerImage { get; init; }
    public required RewardsPanel rewardsPanel { get; init; }
    public required Button probabilitiesButton { get; init; }

    public void UpdatePayload(ChanceReward reward)
    {
        chest = reward;
        (title.Text, description.RichText) = (reward.DisplayNameLocalized, reward.Description);
        containerImage.ShowIcon(reward.PreviewSprite ?? reward.ClosedSprite ?? "chest");
        containerImage.Object.Scale = new(reward.PreviewSpriteScale);
        rewardsPanel.ShowRangedRewards(reward.PossibleRewards, shouldSortRewards: true);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        probabilitiesButton.Clicked += () => probabilities.ShowWithViewModel(
            new RewardProbabilitiesViewModel(chest!.GetRewardsProbabilities(), artifacts: chest.ArtifactRewardMutationData) { Title = chest.DisplayNameLocalized });
    }

    protected override void OnScreenStop() => rewardsPanel.Clear();
}
