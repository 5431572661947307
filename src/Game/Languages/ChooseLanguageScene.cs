/*
 * Builds the language popup: a dialog with a cell for each value of GameLanguages, and over it a
 * hidden question with its own veil and two buttons. The finished parts are handed to
 * ChooseLanguagePopupView, which adds the behaviour.
 */
using Engine;
using Engine.Building;
using Game.Kit;
using Infrastructure.Localization;

namespace Game.Languages;

public static class ChooseLanguageScene
{
    [Scene("ChooseLanguagePopupScene")]
    public static ChooseLanguagePopupView Build(SceneObject root)
    {
        root.Fill();
        root.Veil();
        var dialog = root.Dialog("General.Language", width: 640, height: 900);
        // A cell's place comes from the number of its enum value: 0 stands at x -145, y 105, and 3
        // at x 145, y 211. A gap in the numbers leaves a gap in the grid, and more languages need
        // a higher dialog.
        var cells = Enum.GetValues<GameLanguages>().ToDictionary(language => language, language => Cell(dialog, language));
        var closeButton = dialog.CloseButton();

        var question = root.Child("Question").Fill();
        question.Veil();
        var alert = question.Dialog("Kingdom.ChangeLanguageAlert.Title", width: 600, height: 380);
        alert.Text("Kingdom.ChangeLanguageAlert.Content", Letters.Body(29)).Wrapped().Top(500, 100, y: 110);
        return root.Add(new ChooseLanguagePopupView
        {
            cells = cells,
            closeButton = closeButton,
            question = question.Hidden(),
            cancelButton = alert.ActionButton("General.Cancel", Palette.Slate, textSize: 32).Bottom(240, 100, x: -135, y: 40),
            acceptButton = alert.ActionButton("General.Continue", Palette.Green, textSize: 32).Bottom(240, 100, x: 135, y: 40),
        });
    }

    /// Two in a row, each in the words of those who speak it.
    static ActionButton Cell(IPlaced dialog, GameLanguages language)
        => dialog.ActionButton(language.GetOwnName(), Palette.Green, textSize: 31).Top(270, 88, x: (int)language % 2 * 290 - 145, y: 105 + (int)language / 2 * 106);
}
