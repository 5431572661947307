/*
 * Lets the player pick a language from the grid. A tap leads to a confirmation dialog, and
 * accepting it runs Apply, which switches the language and reloads the kingdom. Until then nothing
 * is changed, so cancelling needs no cleanup.
 */
using Game.Analytics;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Shell;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Languages;

/// Selects the language. Asks for confirmation, since the kingdom must be reloaded.
public sealed class ChooseLanguagePopupView : ModalPopup, IUIControllerViewVoidPayload
{
    [Inject] readonly IGameSceneManager gameSceneManager = null!;
    [Inject] readonly IAnalyticsManager analytics = null!;
    [Inject] readonly LanguageChooser languages = null!;

    public required LanguageGrid cells { get; init; }

    protected override void OnCreate() => cells.Tapped += OnCellButtonClickedHandler;

    void OnCellButtonClickedHandler(GameLanguages language)
    {
        // Without this check, a tap on the current language would offer a needless reload.
        if (language == languages.GetCurrentLanguage()) return;
        var dialog = CharacterAlertDialog.LoadDialog("Kingdom.ChangeLanguageAlert.Content".Translate(), "Kingdom.ChangeLanguageAlert.Title".Translate(),
            "General.Continue".Translate(), "Cancel", CharacterAlertDialog.DialogSentiment.Positive);
        dialog.onAccept += () => Apply(language);
        SetAlertDialog(dialog);
    }

    /// Changes the language and reloads the kingdom, whose texts are still in the previous one.
    void Apply(GameLanguages language)
    {
        // The order matters: the analytics property reads the current language, and the reloaded
        // scene builds its texts from it, so the language must change first.
        languages.ApplyLanguage(language);
        analytics.SetLanguageProperties();
        gameSceneManager.LoadKingdomScene(forceReloadScene: true).Forget();
    }
}
