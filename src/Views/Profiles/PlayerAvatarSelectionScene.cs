/*
 * Lays out the avatar selection: a blurred backdrop, a dialog with the scrolling list, and the two
 * buttons below it. Build connects these parts to a PlayerAvatarSelectionDialog, which handles the
 * clicks and treats one on the backdrop as a cancellation.
 */
using Engine;
using Engine.Building;
using Game.Kit;
using Game.Widgets.Lists;

namespace Game.Profiles;

public static class PlayerAvatarSelectionScene
{
    public const string Name = "PlayerAvatarSelectionScene";

    [SceneBuilder(Name)]
    public static PlayerAvatarSelectionDialog Build(SceneObject root)
    {
        var backdrop = root.BlurBehind().Touchable();
        var dialog = root.Dialog("profile.avatar.title", width: 672, height: 900);
        // The list creates its rows with PlayerAvatarRow.Build. The spacing is 0 because the
        // height of a row already contains the gap.
        var list = dialog.SunkField().Top(628, 670, y: 84).SmartScroll(spacing: 0, new TemplateInstantiator<Component>(PlayerAvatarRow.Build))
            .Fill(sides: 10, ends: 4);
        (list.TopPadding, list.bottomPadding) = (12, 12);
        return root.Add(new PlayerAvatarSelectionDialog
        {
            smartScroll = list,
            bgButton = backdrop,
            cancelButton = dialog.ActionButton("General.Cancel", Palette.Slate, textSize: 32).BottomLeft(220, 100, x: 26, y: 30),
            confirmButton = dialog.ActionButton("General.Confirm", Palette.Blue).BottomRight(386, 100, x: -26, y: 30),
        });
    }
}
