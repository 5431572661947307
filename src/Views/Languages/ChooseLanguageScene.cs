/*
 * Builds the language popup: a dialog around the language grid.
 */
using Engine;
using Engine.Building;
using Game.Kit;

namespace Game.Languages;

public static class ChooseLanguageScene
{
    public const string Name = "ChooseLanguagePopupScene";

    [SceneBuilder(Name)]
    public static ChooseLanguagePopupView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind().Touchable();
        // The grid is 489 high, so the dialog gets 613: 88 above the grid and 36 below it.
        var dialog = root.Dialog("General.Language", width: 653, height: LanguageGrid.Height + 124);
        return root.Add(new ChooseLanguagePopupView
        {
            background = backdrop,
            cells = LanguageGrid.Build(dialog).Move(y: -88),
            closeButton = dialog.CloseButton()
        });
    }
}
