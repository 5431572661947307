using Engine;
using Engine.Input;
using Game.Kit;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Languages;

/// Offers the languages. The kingdom opens anew in another one, so the player is asked first.
public class ChooseLanguagePopupView : Component
{
    GameLanguages chosen;

    public required IReadOnlyDictionary<GameLanguages, ActionButton> cells { get; init; }
    public required Button closeButton { get; init; }
    public required SceneObject question { get; init; }
    public required Button cancelButton { get; init; }
    public required Button acceptButton { get; init; }

    public event Action? Left;

    /// What is shown is still written in the old one.
    public event Action? LanguageApplied;

    protected LanguageChooser Languages { get; private set; } = null!;

    [Inject]
    void Construct(LanguageChooser languages) => Languages = languages;

    protected override void OnCreate()
    {
        foreach (var (language, cell) in cells)
        {
            cell.Interactable = language != Languages.Language;
            cell.Clicked += () => OnCellButtonClickedHandler(language);
        }
        closeButton.Clicked += () => Left?.Invoke();
        cancelButton.Clicked += () => question.SetActive(false);
        acceptButton.Clicked += () => Apply(chosen);
    }

    protected virtual void OnCellButtonClickedHandler(GameLanguages language)
    {
        chosen = language;
        question.SetActive(true);
    }

    protected void Apply(GameLanguages language)
    {
        Languages.ApplyLanguage(language);
        LanguageApplied?.Invoke();
    }
}
