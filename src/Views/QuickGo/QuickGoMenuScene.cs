/*
 * Builds the quick menu as a dialog over a blurred backdrop, with an empty scrolling column that
 * QuickGoMenuView fills with rows.
 */
using Engine;
using Engine.Building;
using Game.Kit;

namespace Game.QuickGo;

public static class QuickGoMenuScene
{
    public const string Name = "QuickGoMenuScene";
    internal const float Spacing = 10;

    [SceneBuilder(Name)]
    public static QuickGoMenuView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        // The height of 500 is only a start: the view replaces it by 132 plus 106 (96 + 10) per
        // row, so three options give 450.
        var dialog = root.Dialog("QuickGo.Title", width: 640, height: 500);
        var field = dialog.SunkField().FullHeight(592, top: 84, bottom: 34);
        return root.Add(new QuickGoMenuView
        {
            background = backdrop.Touchable(),
            dialog = dialog.Object,
            optionsContainer = field.Viewport().Fill(sides: 8, ends: 6).Column(Spacing, ends: 6).Scrolls().Object,
            closeButton = dialog.CloseButton(),
        });
    }
}
