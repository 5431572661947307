using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Screens;
using Game.Screens.Dialogs;
using Game.Screens.Tooltips;
using Game.Tutorials.Tags;
using Game.Widgets.Stories;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.Tutorials.Mask;

/// Controls the input during tutorials: only the highlighted object can be clicked, or anywhere while a character is speaking.
public sealed class InputMask : Component, ITutorialMask, ILateUpdate, ITextInputHandler
{
    const double SECONDS_UNTIL_SKIP_OPTION_APPEARS = 5;
    const float LightMargin = 12, LookMargin = 4, MinLight = 84, GlideSeconds = .35f, AfterglowSeconds = .3f;

    /// The height of the area at the top that a tutorial's speaker leaves free for the title, the top bar and the skip button, and his distance from the
    /// other edges.
    const float HeadHeight = 84, Edge = 8;

    [Inject] readonly TutorialService tutorials = null!;
    [Inject] readonly TutorialTagService tags = null!;
    [Inject] readonly IScreensStackManager stack = null!;
    [Inject] readonly Keyboard keyboard = null!;
    [Inject] readonly Stage stage = null!;
    TutorialsItemData items;
    TaggedObject? target;
    bool isReading, hasMoved, isSkipOffered;
    SKRect[] important = [];
    SKRect? glidesFrom;
    double glideBegan, doneAt = double.PositiveInfinity;
    CharacterAlertDialog? dialog;

    public required TutorialSpotlight light { get; init; }

    /// Receives clicks outside of the tutorial's highlighted object. If the tutorial step has neither a text nor a highlighted object, a click ends it.
    public required Button inputBlocker { get; init; }
    public required ActionButton tapToSkip { get; init; }
    public required TutorialHandObject tutorialHand { get; init; }
    public required CharacterStoryDialogView speaker { get; init; }

    /// An invisible button above the highlighted object that passes input on to it. In front of the speaker and the hand.
    public required TutorialTargetButton facadeButton { get; init; }

    CharacterStoryDialogViewModel story => speaker.ViewModel;

    /// The areas that the player should read: those that the step explains, and an open tooltip.
    IEnumerable<SKRect> Explained
    {
        get
        {
            foreach (var name in items.About)
                if (tags.Find(name) is TaggedObject { Object.IsActive: true } thing) yield return SKRect.Inflate(AreaOf(thing), LookMargin, LookMargin);
            if (items.storyStates.Count > 0 && stack.TopScreen is InfoTooltipView tooltip) yield return tooltip.mainTooltip.Reach;
        }
    }

    /// The areas of all texts on the current screen, including titles. Used to place the tutorial's speech bubble where it covers none of them, if possible.
    IEnumerable<SKRect> TextAreas => stack.TopScreen is not { } page ? [] :
    [
        .. from label in page.Object.GetAll<Label>(includeInactive: false) where label.PlainText != "" select AreaOf(label),
        .. from title in page.Object.GetAll<ArchedLabel>(includeInactive: false) select AreaOf(title.Object.Parent!),
    ];

    /// The progress of the tutorial's spotlight, which highlights an object on the screen, on its way to the next object. From 0 to 1.
    float GlideShare
    {
        get
        {
            var left = 1 - Math.Min(1, (float)(Loop.UnscaledTime - glideBegan) / GlideSeconds);
            return 1 - left * left;
        }
    }

    public void SetTutorialItems(TutorialsItemData items)
    {
        SkipSpeech();
        (this.items, doneAt) = (items, double.PositiveInfinity);
        target = (items.ClickArea ?? items.toggleArea) as TaggedObject;
        inputBlocker.Object.SetActive(!items.shouldNotBlockInput);
        facadeButton.Object.SetActive(false);
        tutorialHand.Object.SetActive(false);
        light.Object.SetActive(light.Object.ActiveSelf && target is not null);
        speaker.generalBackground.Object.SetActive(true);
        isReading = items.storyStates.Count > (target is null ? 0 : 1);
        if (items.storyStates.Count > 0) story.Init([.. items.storyStates.Select(Shown)], isSkipButtonHidden: true);
        if (target is not null && !isReading) PointToElement();
        UpdateImportantAreas();
        MakeRoom();
    }

    public void SkipRequested() => tutorials.AbortTutorial();

    /// Takes all keyboard input while a tutorial blocks the screens below, and moves the spotlight with the object that the tutorial highlights.
    public void LateUpdate()
    {
        var isBlocking = inputBlocker.Object.ActiveSelf && dialog is not { IsAlive: true };
        if (isBlocking != (keyboard.FocusedInput == this)) keyboard.FocusedInput = isBlocking ? this : null;
        tapToSkip.Object.SetActive(isSkipOffered && inputBlocker.Object.ActiveSelf);
        if (inputBlocker.Object.ActiveSelf && keyboard.Take(Key.Escape)) HandleEscape();
        if (UpdateImportantAreas()) hasMoved = true;
        else if (hasMoved) MakeRoom();
        if (target is null) ShineOnExplained();
        if (target is null || !light.Object.ActiveSelf) return;
        if (Loop.UnscaledTime > doneAt + (target.Object.IsActive ? AfterglowSeconds : 0))
        {
            light.Object.SetActive(false);                        // hidden, so that the player notices what the next step waits for
            return;
        }
        if (facadeButton.Object.ActiveSelf) target.ScrollIntoView();
        var place = PlaceOf(target);
        var share = GlideShare;
        light.Place = Between(glidesFrom ?? SKRect.Inflate(place, Object.Size.X / 2, Object.Size.X / 2), place, share);
        light.Strength = glidesFrom is null ? share : 1;
        facadeButton.Object.SizeDelta = new(place.Width, place.Height);
        facadeButton.WorldPosition = this.WorldAt(new(place.MidX, place.MidY));
    }

    void ITextInputHandler.OnText(string text)
    {
        if (text == " ") Continue();
    }

    void ITextInputHandler.OnKey(Key key)
    {
        if (key == Key.Enter) Continue();
        if (key == Key.Escape) HandleEscape();
    }

    void ITextInputHandler.OnFocusLost() { }

    protected override void OnCreate()
    {
        facadeButton.Clicked += FacadeButtonClick;
        tapToSkip.Clicked += SkipRequested;
        inputBlocker.Clicked += () =>
        {
            if (target is not null) tutorialHand.Pulse();
            else if (!isReading) Continue();
        };
        Listen(() => stage.Settled += LookAgain, () => stage.Settled -= LookAgain);
        Listen(() => story.OnFinished += OnStoryDialogFinished, () => story.OnFinished -= OnStoryDialogFinished);
        Loop.Later(SECONDS_UNTIL_SKIP_OPTION_APPEARS, () => isSkipOffered = tutorials.ShouldShowSkipButton, token: DestroyToken);
    }

    protected override void OnDestroy()
    {
        if (keyboard.FocusedInput == this) keyboard.FocusedInput = null;
        if (dialog is { IsAlive: true }) dialog.CloseIfShowing();
    }

    /// Goes back if the tutorial points at a back button, otherwise asks whether to skip the tutorial.
    void HandleEscape()
    {
        if (dialog is not { IsAlive: true } && facadeButton.Object.ActiveSelf && target is { IsBackButton: true }) FacadeButtonClick();
        else AskToSkip();
    }

    /// Asks whether to skip the tutorial. If the question is already open, closes it.
    void AskToSkip()
    {
        if (dialog is { IsAlive: true }) dialog.BackgroundTapped();
        else if (tutorials.ShouldShowSkipButton)
        {
            dialog = CharacterAlertDialog.LoadSkipLessonDialog(tutorials.AllowedScreenType);
            dialog.onAccept += SkipRequested;
        }
    }

    /// Converts a line of a tutorial's text. A single line stays visible beside the highlighted object; with several, the player must read them first.
    CharacterStoryDialogViewModel.StoryState Shown(StoryState line) => CharacterStoryDialogViewModel.StoryState.Of(line) with { ignoreClicks = !isReading };

    void LookAgain() => hasMoved = true;

    /// Updates the screen areas that the character who speaks in the tutorial must not cover: the highlighted object and those that he explains. True if any
    /// has changed.
    bool UpdateImportantAreas()
    {
        light.ExplainedAreas = [.. Explained];
        SKRect[] found = target is { IsAlive: true } ? [.. light.ExplainedAreas, PlaceOf(target)] : [.. light.ExplainedAreas];
        var isSame = found.SequenceEqual(important);
        important = found;
        return !isSame;
    }

    /// Moves the character who speaks in the tutorial if he covers something important. Only called when nothing else is moving.
    void MakeRoom()
    {
        hasMoved = false;
        if (!story.ShouldDisplay) return;
        var window = stage.WindowBounds;
        speaker.room.Position = Vector2.Zero;
        var delta = SpeechPositionFinder.Find(speaker.Places, new(window.Left + Edge, HeadHeight, window.Right - Edge, window.Bottom - Edge),
            important, [.. TextAreas]);
        speaker.room.Position = delta with { Y = -delta.Y };
    }

    /// Highlights the objects that the tutorial explains if the player doesn't have to click anything.
    void ShineOnExplained()
    {
        var isNeeded = light.ExplainedAreas.Count > 0;
        if (isNeeded && !light.Object.ActiveSelf) glideBegan = Loop.UnscaledTime;
        light.Object.SetActive(isNeeded);
        speaker.generalBackground.Object.SetActive(!isNeeded);
        (light.Place, light.Strength) = (null, GlideShare);
    }

    void SkipSpeech()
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

    void PointToElement()
    {
        glidesFrom = light.Object.ActiveSelf ? light.Place : null;
        glideBegan = Loop.UnscaledTime;
        light.Object.SetActive(true);
        facadeButton.Object.Name = target!.Object.GetAll<Label>(includeInactive: false)
            .Select(label => label.PlainText).FirstOrDefault(text => text != "", target.Object.Name);
        facadeButton.Object.SetActive(true);
        if (items.handPosition != HandPositions.None)
        {
            // Hides other hands at the same object.
            foreach (var other in target.Object.GetAll<TutorialHandObject>(includeInactive: false).ToList()) other.Object.SetActive(false);
            tutorialHand.SetScaleAndRotation(1, items.handPosition);
        }
        tutorialHand.Object.SetActive(items.handPosition != HandPositions.None);
        LateUpdate();
    }

    /// Passes the click on to the highlighted object once. The next step then continues.
    void FacadeButtonClick()
    {
        if (target is not { CanBeTouched: true } touched) return;
        doneAt = Loop.UnscaledTime;
        facadeButton.Object.SetActive(false);
        tutorialHand.Object.SetActive(false);
        SkipSpeech();
        if (items.ClickArea is not null) touched.Click();
        else touched.Turn(true);
    }

    void Continue()
    {
        if (isReading) story.OnContinueClicked();
        else if (target is null) items.onTerminate?.Invoke();
        else if (facadeButton.Object.ActiveSelf) FacadeButtonClick();
    }

    static SKRect AreaOf(ISceneElement thing)
    {
        var (min, max) = thing.PointBounds;
        return new(min.X, min.Y, max.X, max.Y);
    }

    SKRect PlaceOf(TaggedObject thing)
    {
        var (min, max) = thing.PointBounds;
        var (middle, size) = ((min + max) / 2, max - min);
        if (items.customMaskSize is var (width, height)) size = new(width, height);
        size = Vector2.Max(size + new Vector2(2 * LightMargin), new(MinLight));
        return SKRect.Create(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y);
    }

    static SKRect Between(SKRect from, SKRect to, float share) => new(
        float.Lerp(from.Left, to.Left, share), float.Lerp(from.Top, to.Top, share),
        float.Lerp(from.Right, to.Right, share), float.Lerp(from.Bottom, to.Bottom, share));
}

/// The button above the object that a tutorial highlights. It has its own type, so that automated tests can find it by the text of that object.
public sealed class TutorialTargetButton : Button;
