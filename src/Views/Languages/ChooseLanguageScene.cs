using Engine;
using Engine.Building;
using Game.Kit;
using Infrastructure.Localization;

namespace Game.Languages;

public static class ChooseLanguageScene
{
    public const string Name = "ChooseLanguagePopupScene";

    [Scene(Name)]
    public static ChooseLanguagePopupView Build(SceneObject root)
    {
        root.Fill();
        var veil = root.Veil().Touchable();
        var dialog = root.Dialog("General.Language", width: 640, height: 900).Solid();
        var cells = Enum.GetValues<GameLanguages>().ToDictionary(language => language, language => Cell(dialog, language));
        return root.Add(new ChooseLanguagePopupView { background = veil, cells = cells, closeButton = dialog.CloseButton() });
    }

    /// Two in a row, each in the words of those who speak it.
    static ActionButton Cell(IPlaced dialog, GameLanguages language)
        => dialog.ActionButton(language.GetOwnName(), Palette.Green, textSize: 31).Top(270, 88, x: (int)language % 2 * 290 - 145, y: 105 + (int)language / 2 * 106);
}
