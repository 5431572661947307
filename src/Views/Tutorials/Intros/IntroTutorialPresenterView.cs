using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Analytics;
using Game.Art;
using Game.Kit;
using Game.Pools;
using Game.Screens;
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Tutorials.Intros;

/// Tells what a new feature is about: one picture after the other, then the button that closes it.
public sealed class IntroTutorialPresenterView : PresentableScreen, IUIControllerView<IntroTutorialPresenterView.Payload>
{
    static readonly Tone[] grounds = [Palette.Blue, Palette.Purple, Palette.Yellow];

    [Inject] readonly IAnalyticsManager analytics = null!;

    Action? onClose;

    public sealed record Payload(IntroTutorialDataEntry Tutorial, Action? OnClose);

    public required ArchedLabel titleText { get; init; }
    public required SceneObject stepsContainer { get; init; }
    public required Button closeButton { get; init; }

    public override bool IsFullScreen => false;

    TemplateListItemManager<IntroTutorialStepView> Steps => field ??= new(new(IntroTutorialStepView.Build), stepsContainer, poolSize: 3);

    public void UpdatePayload(Payload payload)
    {
        onClose = payload.OnClose;
        titleText.Text = payload.Tutorial.TitleLocalized;
        Steps.DeleteAll();
        foreach (var (place, step) in payload.Tutorial.tutorialSteps.Index())
        {
            var row = Steps.CreateItem();
            row.LoadStep(step, grounds[place % grounds.Length], isLast: place == payload.Tutorial.tutorialSteps.Count - 1);
            row.PrepareForAnimation(place);
        }
        analytics.ReportIntroTutorialShowed(payload.Tutorial.tutorialType);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        closeButton.Clicked += CloseIfShowing;
    }

    /// Only once, and after it has left: what follows may open a screen of its own.
    protected override void OnScreenStop()
    {
        var next = onClose;
        onClose = null;
        next?.Invoke();
    }
}
