using Engine.Input;
using Game.Analytics;
using Game.Kit;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Shell;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Languages;

/// Offers the languages. The kingdom opens anew in another one, so the player is asked first.
public class ChooseLanguagePopupView : ModalPopup, IUIControllerViewVoidPayload
{
    [Inject] readonly IGameSceneManager gameSceneManager = null!;
    [Inject] readonly IAnalyticsManager analytics = null!;

    public required IReadOnlyDictionary<GameLanguages, ActionButton> cells { get; init; }
    public required Button closeButton { get; init; }

    [Inject] protected LanguageChooser Languages { get; private set; } = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (language, cell) in cells)
        {
            cell.Interactable = language != Languages.Language;
            cell.Clicked += () => OnCellButtonClickedHandler(language);
        }
        closeButton.Clicked += Close;
    }

    protected virtual void OnCellButtonClickedHandler(GameLanguages language)
    {
        var question = CharacterAlertDialog.LoadDialog("Kingdom.ChangeLanguageAlert.Content".Translate(), "Kingdom.ChangeLanguageAlert.Title".Translate(),
            "General.Continue".Translate(), "Cancel", CharacterAlertDialog.DialogSentiment.Positive);
        question.onAccept += () => Apply(language);
        SetAlertDialog(question);
    }

    /// What is shown is still written in the old one.
    protected void Apply(GameLanguages language)
    {
        Languages.ApplyLanguage(language);
        analytics.SetLanguageProperties();
        gameSceneManager.LoadKingdomScene(forceReloadScene: true).Forget();
    }
}
