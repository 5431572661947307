/*
 * Fills the introduction's dialog with a title and one row per step. UpdatePayload replaces the
 * rows of the previous tutorial, reports the new one to analytics and keeps the callback until
 * OnScreenStop runs it.
 */
using Engine;
using Engine.Typography;
using Game.Analytics;
using Game.Art;
using Game.Kit;
using Game.Pools;
using Game.Screens;
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Tutorials.Intros;

/// Explains a new feature in several pictures, followed by the close button.
public sealed class IntroTutorialPresenterView : PresentableScreen, IUIControllerView<IntroTutorialPresenterView.Payload>
{
    static readonly RgbColor[] backgrounds = [Palette.Blue, Palette.Purple, Palette.Yellow];

    [Inject] readonly IAnalyticsManager analytics = null!;

    Action? onClose;

    public sealed record Payload(IntroTutorialDataEntry Tutorial, Action? OnClose);

    public required ArchedLabel titleText { get; init; }
    public required SceneObject stepsContainer { get; init; }

    public override bool IsFullScreen => false;

    /// <summary>
    /// Created on first use, because stepsContainer is only set by the object initializer, after
    /// the field initializers have run.
    /// </summary>
    TemplateListItemManager<IntroTutorialStepView> Steps => field ??= new(new(IntroTutorialStepView.Build), stepsContainer, poolSize: 3);

    public void UpdatePayload(Payload payload)
    {
        onClose = payload.OnClose;
        titleText.Text = payload.Tutorial.TitleLocalized;
        Steps.DeleteAll();
        foreach (var (index, step) in payload.Tutorial.tutorialSteps.Index())
        {
            var row = Steps.CreateItem();
            // The colors repeat when there are more steps than colors: index 3 gets the first one
            // again. Only the last row hides its arrow.
            row.LoadStep(step, backgrounds[index % backgrounds.Length], isLast: index == payload.Tutorial.tutorialSteps.Count - 1);
            row.PrepareForAnimation(index);
        }
        analytics.ReportIntroTutorialShowed(payload.Tutorial.tutorialType);
    }

    /// Calls onClose once, after the screen has closed, since it may open another one.
    protected override void OnScreenStop()
    {
        // Cleared before the call, so that a callback which sets a new payload on this view
        // doesn't lose its onClose.
        var next = onClose;
        onClose = null;
        next?.Invoke();
    }
}
