/*
 * Lays out the popup for the content of a container: picture, description, rewards and a button
 * for the probabilities. The controller opens the scene by Name, under which Build is registered.
 * Build leaves the container's texts and picture empty, and the view fills them in UpdatePayload.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Rewards.Chests;

public static class ChanceRewardPreviewScene
{
    public const string Name = "ChanceRewardPreviewPopupScene";

    [SceneBuilder(Name)]
    public static ChanceRewardPreviewPopupView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        // The title is empty because the container's name arrives only with the payload.
        var dialog = root.Dialog("", width: 640, height: 900, out var title);
        dialog.Paint(new Glow(0xFFD76A, .8f)).Top(340, 340, y: 30);
        return root.Add(new ChanceRewardPreviewPopupView
        {
            background = backdrop.Touchable(),
            closeButton = dialog.CloseButton(),
            title = title,
            containerImage = dialog.Child("Chest").Add(new SpriteGraphic()).Center(230, 230, y: 255),
            description = dialog.Text("", TextStyles.Body(26)).Rich().Wrapped().AutoSize(18).Top(560, 80, y: 316),
            rewardsPanel = dialog.SunkField().Top(580, 340, y: 408).RewardsPanel(cellSize: 120).Fill(inset: 4),
            probabilitiesButton = dialog.ActionButton("Completion.Chances", Palette.Blue, textSize: 32).Bottom(300, 84, y: 44),
        });
    }
}
