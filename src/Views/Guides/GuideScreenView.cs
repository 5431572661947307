using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Analytics;
using Game.Characters;
using Game.Heroes.Panels;
using Game.Kit;
using Game.Screens;
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Guides;

/// A guide, which is a help page about a feature or a hero, on its own screen. Above it stands the character whom it is about, otherwise the player's
/// adviser.
public sealed class GuideScreenView : PresentableScreen, IUIControllerView<ShowGuideSignal>
{
    [Inject] readonly IAnalyticsManager analytics = null!;
    [Inject] readonly ICharacterGuidesDataProvider guides = null!;
    [Inject] readonly ICharacterFactory characters = null!;

    ShowGuideSignal? state;

    public required Button backButton { get; init; }
    public required CharacterBackgroundView backgroundView { get; init; }
    public required CharacterPedestalView pedestal { get; init; }
    public required SceneObject characterName { get; init; }
    public required SceneObject adviser { get; init; }
    public required ArchedLabel title { get; init; }
    public required GuidePresenterView guidePresenterView { get; init; }

    public override bool IsSingleInstance => true;

    public override object? SaveState() => state;
    public override void LoadState(object saved) => Show((ShowGuideSignal)saved);

    public void UpdatePayload(ShowGuideSignal payload)
    {
        Show(payload);
        analytics.ReportViewGuide(payload.Guide.GuideTitle, payload.Source);
    }

    protected override void OnCreate() => backButton.Clicked += Close;

    /// Shows the character that the guide is about, such as a boss, again whenever the guide's screen appears.
    protected override void OnEnable()
    {
        if (state is not null) ShowCharacter(state.Guide);
    }

    void Show(ShowGuideSignal request)
    {
        state = request;
        title.Text = request.Guide.GuideTitle;
        guidePresenterView.LoadGuideData(request.Guide);
        if (IsOn) ShowCharacter(request.Guide);
    }

    void ShowCharacter(GuideDataObject guide)
    {
        var character = guides.GetCharacterOf(guide) is { } id ? characters.CreateCharacterForPreview(id, isDragon: false) : null;
        adviser.SetActive(character is null);
        pedestal.Object.SetActive(character is not null);
        characterName.SetActive(character is not null);
        backgroundView.Object.SetActive(character is not null);
        if (character is null) return;
        backgroundView.Setup(character);
        pedestal.Show(character);
        characterName.ShowTitle(character.DisplayName);
    }
}
