/*
 * Lets the player pick a language in two steps: a tap on a cell stores the choice and shows the
 * question, and only the accept button applies it. Cancel hides the question and leaves the popup
 * open. Applying sets the language and then reloads the kingdom scene.
 */
using Engine;
using Engine.Input;
using Game.Kit;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Shell;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Languages;

/// Offers the languages. The kingdom opens anew in another one, so the player is asked first.
public class ChooseLanguagePopupView : PresentableScreen, IUIControllerViewVoidPayload
{
    IGameSceneManager gameSceneManager = null!;
    /// <summary>
    /// Written by a cell before the question appears and read when accept is clicked, so the last
    /// cell tapped counts.
    /// </summary>
    GameLanguages chosen;

    public required IReadOnlyDictionary<GameLanguages, ActionButton> cells { get; init; }
    public required Button closeButton { get; init; }
    public required SceneObject question { get; init; }
    public required Button cancelButton { get; init; }
    public required Button acceptButton { get; init; }

    public override bool IsFullScreen => false;

    protected LanguageChooser Languages { get; private set; } = null!;

    [Inject]
    void Construct(LanguageChooser languages, IGameSceneManager gameSceneManager)
    {
        Languages = languages;
        this.gameSceneManager = gameSceneManager;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (language, cell) in cells)
        {
            // The current language can't be chosen, which spares a reload that would change
            // nothing.
            cell.Interactable = language != Languages.Language;
            cell.Clicked += () => OnCellButtonClickedHandler(language);
        }
        closeButton.Clicked += Close;
        cancelButton.Clicked += () => question.SetActive(false);
        acceptButton.Clicked += () => Apply(chosen);
    }

    /// <summary>
    /// A subclass can override this to skip the question and call Apply itself.
    /// </summary>
    protected virtual void OnCellButtonClickedHandler(GameLanguages language)
    {
        chosen = language;
        question.SetActive(true);
    }

    /// What is shown is still written in the old one.
    protected void Apply(GameLanguages language)
    {
        // Must come before the reload, so that the scene is built anew with the new language
        // already set.
        Languages.ApplyLanguage(language);
        gameSceneManager.LoadKingdomScene(forceReloadScene: true).Forget();
    }
}
