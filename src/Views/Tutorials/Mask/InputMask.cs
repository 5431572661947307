using System.Numerics;
using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Screens.Dialogs;
using Game.Tutorials.Tags;
using Game.Widgets.Stories;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.Tutorials.Mask;

/// Decides what can be touched during a lesson: the one thing in the light, or a click anywhere while somebody speaks.
public sealed class InputMask : Component, ITutorialMask, ILateUpdate, IWriter
{
    const double SECONDS_UNTIL_SKIP_OPTION_APPEARS = 5;
    const float LightMargin = 12, HandAside = .22f, LeastLight = 84, GlideSeconds = .35f, AfterglowSeconds = .3f;
    const float SpeechHeight = 180, SpeechGap = 70, TitleHeight = 200;

    [Inject] readonly TutorialService tutorials = null!;
    [Inject] readonly Keyboard keyboard = null!;
    TutorialsItemData items;
    TaggedObject? target;
    bool isReading;
    SKRect? glidesFrom;
    double glideBegan, doneAt = double.PositiveInfinity;
    CharacterAlertDialog? question;

    public required LessonLight light { get; init; }

    /// Where nobody speaks and nothing is lit, a click on it ends the step.
    public required Button inputBlocker { get; init; }
    public required ActionButton tapToSkip { get; init; }
    public required TutorialHandObject tutorialHand { get; init; }
    public required CharacterStoryDialogViewModel story { get; init; }

    /// Above speaker and hand: it lies over the thing in the light, and hands on what is done to it.
    public required InTheLight facadeButton { get; init; }

    /// For the speech: how high it stands when nothing else is said.
    public required float UsualSpeechHeight { get; init; }

    float SpeakerHeight => CharacterStoryDialogView.SpeakerHeightOn(Object.Size.Y);

    public void SetTutorialItems(TutorialsItemData items)
    {
        Silence();
        (this.items, doneAt) = (items, double.PositiveInfinity);
        target = (items.ClickArea ?? items.toggleArea) as TaggedObject;
        inputBlocker.Object.SetActive(!items.shouldNotBlockInput);
        facadeButton.Object.SetActive(false);
        tutorialHand.Object.SetActive(false);
        light.Object.SetActive(light.Object.ActiveSelf && target is not null);
        isReading = items.storyStates.Count > (target is null ? 0 : 1);
        if (items.storyStates.Count > 0) Say(items.storyStates);
        if (target is not null && !isReading) PointToElement();
    }

    public void SkipRequested() => tutorials.AbortTutorial();

    /// All keys are the lesson's as long as it blocks the screens below, so that none of them answers.
    public void LateUpdate()
    {
        var isBlocking = inputBlocker.Object.ActiveSelf && question is not { IsAlive: true };
        if (isBlocking != (keyboard.Writer == this)) keyboard.Writer = isBlocking ? this : null;
        if (keyboard.Take(Key.Escape)) AskToSkip();
        if (target is null || !light.Object.ActiveSelf) return;
        if (Loop.UnscaledTime > doneAt + (target.Object.IsActive ? AfterglowSeconds : 0))
        {
            light.Object.SetActive(false);                        // the next step waits for something that deserves all eyes
            return;
        }
        if (facadeButton.Object.ActiveSelf) target.ComeIntoView();
        var place = PlaceOf(target);
        var share = Math.Min(1, (float)(Loop.UnscaledTime - glideBegan) / GlideSeconds);
        share = 1 - (1 - share) * (1 - share);
        light.Place = Between(glidesFrom ?? SKRect.Inflate(place, Object.Size.X / 2, Object.Size.X / 2), place, share);
        light.Strength = glidesFrom is null ? share : 1;
        facadeButton.Object.SizeDelta = new(place.Width, place.Height);
        facadeButton.WorldPosition = this.WorldAt(new(place.MidX, place.MidY));
        var aside = items.handPosition is HandPositions.BottomLeft or HandPositions.TopLeft ? -HandAside : HandAside;
        tutorialHand.WorldPosition = this.WorldAt(new(place.MidX + aside * place.Width, place.MidY));
    }

    void IWriter.OnText(string text)
    {
        if (text == " ") GoOn();
    }

    void IWriter.OnKey(Key key)
    {
        if (key == Key.Enter) GoOn();
        if (key == Key.Escape) AskToSkip();
    }

    void IWriter.OnLeft() { }

    protected override void OnCreate()
    {
        facadeButton.Clicked += FacadeButtonClick;
        tapToSkip.Clicked += SkipRequested;
        inputBlocker.Clicked += () =>
        {
            if (target is not null) tutorialHand.Beckon();
            else if (!isReading) GoOn();
        };
        Listen(() => story.OnFinished += OnStoryDialogFinished, () => story.OnFinished -= OnStoryDialogFinished);
        Loop.Later(SECONDS_UNTIL_SKIP_OPTION_APPEARS, () => tapToSkip.Object.SetActive(tutorials.ShouldShowSkipButton), token: DestroyToken);
    }

    protected override void OnDestroy()
    {
        if (keyboard.Writer == this) keyboard.Writer = null;
        if (question is { IsAlive: true }) question.CloseIfShowing();
    }

    /// The same key takes the question back.
    void AskToSkip()
    {
        if (question is { IsAlive: true }) question.BackgroundTapped();
        else if (tutorials.ShouldShowSkipButton)
        {
            question = CharacterAlertDialog.LoadSkipLessonDialog(tutorials.AllowedScreenType);
            question.onAccept += SkipRequested;
        }
    }

    /// One sentence stands beside the light; where there are more, the player reads first.
    void Say(IReadOnlyList<StoryState> lines)
    {
        var offset = target is null ? 0 : SpeechOffset(PlaceOf(target));
        story.Init([.. lines.Select(line => Shown(line, offset))], isSkipButtonHidden: true);
    }

    CharacterStoryDialogViewModel.StoryState Shown(StoryState line, float offset) =>
        CharacterStoryDialogViewModel.StoryState.Of(line) with { dialogOffset = offset + Math.Min(line.dialogOffset, RoomToRise(offset)), ignoreClicks = !isReading };

    /// On a low stage he would cover the title of the page, or leave the stage.
    float RoomToRise(float offset) => Math.Max(0, Object.Size.Y - TitleHeight - SpeakerHeight - SpeechHeight - UsualSpeechHeight - offset);

    void Silence()
    {
        isReading = false;
        if (story.ShouldDisplay) story.OnSkipClicked();
    }

    void OnStoryDialogFinished()
    {
        if (!isReading) return;
        isReading = false;
        if (target is not null) PointToElement();
        else items.onTerminate?.Invoke();
    }

    /// The speaker never covers what he speaks of: he stands above it, or below where there is no room.
    /// On a low stage he is smaller, and what that leaves above him belongs to the title of the page.
    float SpeechOffset(SKRect place)
    {
        var height = Object.Size.Y;
        var (above, below) = (height - place.Top + SpeechGap, height - place.Bottom - SpeechGap - SpeechHeight - SpeakerHeight);
        if (UsualSpeechHeight >= above || UsualSpeechHeight <= below) return 0;
        return (above + SpeechHeight + CharacterStoryDialogView.SpeakerHeight <= height ? above : Math.Max(below, SpeechGap / 2)) - UsualSpeechHeight;
    }

    void PointToElement()
    {
        glidesFrom = light.Object.ActiveSelf ? light.Place : null;
        glideBegan = Loop.UnscaledTime;
        light.Object.SetActive(true);
        facadeButton.Object.Name = target!.Object.GetAll<Label>(includeInactive: false).Select(label => label.PlainText).FirstOrDefault(words => words != "", target.Object.Name);
        facadeButton.Object.SetActive(true);
        if (items.handPosition != HandPositions.None)
        {
            foreach (var other in target.Object.GetAll<TutorialHandObject>(includeInactive: false).ToList()) other.Object.SetActive(false);     // one hand is enough
            tutorialHand.SetScaleAndRotation(1, items.handPosition);
        }
        tutorialHand.Object.SetActive(items.handPosition != HandPositions.None);
        LateUpdate();
    }

    /// Once: the next step tells where to go on.
    void FacadeButtonClick()
    {
        if (target is not { CanBeTouched: true } touched) return;
        doneAt = Loop.UnscaledTime;
        facadeButton.Object.SetActive(false);
        tutorialHand.Object.SetActive(false);
        Silence();
        if (items.ClickArea is not null) touched.Click();
        else touched.Turn(true);
    }

    void GoOn()
    {
        if (isReading) story.OnContinueClicked();
        else if (target is null) items.onTerminate?.Invoke();
        else if (facadeButton.Object.ActiveSelf && target?.Object.Get<ActionButton>() is { IsLightCall: true }) FacadeButtonClick();
    }

    SKRect PlaceOf(TaggedObject thing)
    {
        var (min, max) = thing.Bounds;
        var (one, two) = (thing.PointAt(min), thing.PointAt(max));
        var (middle, size) = ((one + two) / 2, Vector2.Abs(two - one));
        if (items.customMaskSize is var (width, height)) size = new(width, height);
        size = Vector2.Max(size + new Vector2(2 * LightMargin), new(LeastLight));
        return SKRect.Create(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y);
    }

    static SKRect Between(SKRect from, SKRect to, float share) => new(
        float.Lerp(from.Left, to.Left, share), float.Lerp(from.Top, to.Top, share), float.Lerp(from.Right, to.Right, share), float.Lerp(from.Bottom, to.Bottom, share));
}

/// Whoever plays without eyes finds it by the words on the thing for which it stands.
public sealed class InTheLight : Button;
