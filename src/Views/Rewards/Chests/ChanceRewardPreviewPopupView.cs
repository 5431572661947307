/*
 * Fills the popup from a RewardContainerInfo. UpdatePayload stores the container and shows its
 * name, picture and rewards. The probabilities button opens a second dialog, whose content comes
 * from that stored container.
 */
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Rewards.Probabilities;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Infrastructure.Wiring;

namespace Game.Rewards.Chests;

/// Shows the possible content of a chest or another container.
public sealed class ChanceRewardPreviewPopupView : ModalPopup, IUIControllerView<RewardContainerInfo>
{
    [Inject] readonly IRewardsProbabilitiesDialogUIController probabilities = null!;

    RewardContainerInfo container = null!;

    public required ArchedLabel title { get; init; }
    public required Label description { get; init; }
    public required SpriteGraphic containerImage { get; init; }
    public required RewardsPanel rewardsPanel { get; init; }
    public required Button probabilitiesButton { get; init; }

    public void UpdatePayload(RewardContainerInfo preview)
    {
        container = preview;
        (title.Text, description.RichText) = (preview.Name, preview.Description);
        containerImage.ShowIcon(preview.Picture ?? "chest");
        containerImage.Object.Scale = new(preview.PictureScale);
        rewardsPanel.ShowRangedRewards(preview.Rewards, preview.AreSorted);
        // Containers with a fixed order of rewards have no Chances, so they get no button.
        probabilitiesButton.Object.SetActive(preview.Chances is not null);
    }

    /// <summary>
    /// The button is hidden while Chances is null, so it can be called here without a check. The
    /// list of probabilities is created only on a click.
    /// </summary>
    protected override void OnCreate() => probabilitiesButton.Clicked += () => probabilities.ShowWithViewModel(container.Chances!());

    protected override void OnScreenStop() => rewardsPanel.Clear();
}
