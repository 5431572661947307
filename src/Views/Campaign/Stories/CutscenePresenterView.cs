using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Campaign.Lands;
using Game.Saves;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Tutorials;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Campaign.Stories;

/// Shows a story: its title, then one picture after another. A click continues.
public sealed class CutscenePresenterView : PresentableScreen, IUIControllerView<CutscenePresenterSceneMessage>
{
    const int TitleStep = -1;

    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly ISaveGameService saves = null!;

    CutscenePresenterSceneMessage story = null!;
    int currentStepIndex;

    public required SpriteGraphic background { get; init; }
    /// The additional pictures at the left and right of the story's main picture, for wide windows.
    public required IReadOnlyList<SpriteGraphic> sides { get; init; }
    public required SceneObject figures { get; init; }
    public required Label titleText { get; init; }
    public required Label text { get; init; }
    public required SceneObject bottomGradient { get; init; }
    public required Button nextButton { get; init; }
    public required Label nextButtonText { get; init; }
    public required CutsceneContentLoader contentLoader { get; init; }

    public override TutorialScreenType? TutorialScreenType => Tutorials.TutorialScreenType.CutscenePresenter;

    public void UpdatePayload(CutscenePresenterSceneMessage payload)
    {
        story = payload;
        ShowStep(TitleStep).Forget();
    }

    /// The back key doesn't close the story.
    public override bool OnBackCloseAttempt() => false;

    protected override void OnCreate()
    {
        nextButton.Clicked += () =>
        {
            if (currentStepIndex + 1 < story.CutsceneSteps.Count) ShowStep(currentStepIndex + 1).Forget();
            else Finish();
        };
    }

    /// Ends the story. If the campaign follows, it replaces this screen when it is loaded, so that the kingdom isn't visible in between.
    void Finish()
    {
        saves.Save();                                             // so that the story isn't shown again
        if (story.originalCampaignSceneInput is { } request) signals.TryFire(new CampaignCutsceneCompletedSignal(request));
        else Close();
    }

    /// Shows the step of the cutscene with this index. The button to continue only appears when the step's picture is visible.
    async Task ShowStep(int index)
    {
        currentStepIndex = index;
        var (step, pictures) = (story.CutsceneSteps.ElementAtOrDefault(index), Object.Scene!.Pictures);
        var picture = new StoryBackdrop(story.Land, step?.Props);
        nextButton.Object.SetActive(false);
        await contentLoader.Await(pictures.Ready(picture, StoryBackdrop.Size));
        if (!IsAlive) return;

        background.Show(picture);
        foreach (var (place, side) in sides.Index()) side.Show(picture with { Side = 2 * place - 1 });
        if (story.CutsceneSteps.ElementAtOrDefault(index + 1) is { } next) pictures.Prepare(new StoryBackdrop(story.Land, next.Props), StoryBackdrop.Size);
        (titleText.Text, text.Text) = (step is null ? story.Title : "", step?.Text ?? "");
        nextButtonText.Object.SetActive(step is null);
        bottomGradient.SetActive(false);                          // restarts the text's animation for each picture
        bottomGradient.SetActive(step is not null);
        ShowFigures(step?.Figures ?? []);
        nextButton.Object.SetActive(true);
    }

    void ShowFigures(string[] written)
    {
        figures.Clear();
        foreach (var figure in written.Select(Stand.Parse).OrderBy(figure => figure.Y))
        {
            var place = figures.Child("Figure").TopLeft(0, 0, figure.X, figure.Y);
            place.Actor(figure.Name, figure.Size);
            if (figure.IsMirrored) place.Mirrored();
        }
    }
}
