using System.Numerics;
using System.Text;
using Engine;
using Engine.Animation;
using Game.Kit;
using Infrastructure.Localization;
using static Game.Widgets.Sliders.GenericAnimatedSliderViewModel;

namespace Game.Widgets.Sliders;

/// A progress bar that is controlled by its view model. Animations that were requested while it was hidden are played when it is visible.
public sealed class GenericAnimatedSliderView : Component, IUpdate
{
    const int LongestText = 64;
    IReadOnlyList<StateChange>? changes;
    int step;
    float time;
    bool isStepReported;
    CompositeFormat format = CompositeFormat.Parse(DEFAULT_TEXT_FORMAT);

    public required ProgressBar slider { get; init; }

    /// The smallest value that the bar shows, in percent, unless the actual value is 0.
    public int minPercentAllowed { get; init; }

    public GenericAnimatedSliderViewModel? ViewModel { get; private set; }

    public void Init(GenericAnimatedSliderViewModel viewModel)
    {
        DeInit();
        ViewModel = viewModel;
        viewModel.OnSliderStateChangeRequired += Jump;
        viewModel.OnSliderAnimationRequired += Play;
        Object.Scale = Object.Scale with { Y = viewModel.CustomHeightMultiplier };
        Show(viewModel.CurrentState);
    }

    public void DeInit()
    {
        CancelPendingAnimationPlayback();
        if (ViewModel is null) return;
        ViewModel.OnSliderStateChangeRequired -= Jump;
        ViewModel.OnSliderAnimationRequired -= Play;
        ViewModel = null;
    }

    /// Completes when all animations of the progress bar have ended or were cancelled.
    public Task WaitForAnimationsToFinish() => Loop.Until(() => changes is null);

    /// Cancels the animations. The bar keeps its current position.
    public void CancelPendingAnimationPlayback()
    {
        changes = null;
        slider.IsMoving = false;
    }

    public void Update()
    {
        if (changes is null) return;
        time += Loop.UnscaledDelta;
        var (change, seconds) = (changes[step], Seconds(changes[step]));
        if (time < seconds) ShowBetween(change);
        else if (!isStepReported) End(change);
        else if (time >= seconds + change.postDelayInSeconds) Begin(step + 1, time - seconds - change.postDelayInSeconds);
    }

    protected override void OnEnable() => Begin(0);
    protected override void OnDestroy() => DeInit();

    /// Shows a state of the progress bar without an animation. Cancels running animations, which would otherwise restore an old state.
    void Jump(State state)
    {
        CancelPendingAnimationPlayback();
        Show(state);
    }

    void Play(IReadOnlyList<StateChange> newChanges)
    {
        changes = newChanges;
        Begin(0);
    }

    void Begin(int newStep, float newTime = 0)
    {
        (step, time, isStepReported) = (newStep, newTime, false);
        if (step >= changes?.Count) changes = null;
        if (changes is not null) ShowBetween(changes[step]);
    }

    /// Completes a step of the progress bar's animation and calls its callbacks, which can start new animations.
    void End(StateChange change)
    {
        isStepReported = true;
        slider.IsMoving = false;
        Show(change.endState);
        ViewModel!.StateStepFinishedAnimating(step, changes!.Count);
        change.onStepFinished?.Invoke();
    }

    void Show(State state)
    {
        if (state.fillColor is { } fill) slider.Color = BarColor.Of(fill);
        if (state.secondFillColor is { } second) slider.SecondColor = BarColor.Of(second);
        if (state.thirdFillColor is { } third) slider.ThirdColor = BarColor.Of(third);
        if (state.textFormat is not null) format = CompositeFormat.Parse(state.textFormat);
        Show(state, ValuesOf(state));
    }

    void ShowBetween(StateChange change)
    {
        var (from, to) = (ValuesOf(change.startState), ValuesOf(change.endState));
        slider.IsMoving = ViewModel!.ShouldAnimateDamageHighlight && from.X != to.X;
        Show(change.startState, new(Between(0), Between(1), Between(2)));

        float Between(int index) => float.Lerp(from[index], to[index], Curve.Soft.At(time * Speed(change, from[index], to[index])));
    }

    void Show(State state, Vector3 values)
    {
        var room = Math.Max((float)state.maxValue - state.minValue, 1);
        var part = (values.X - state.minValue) / room;
        var isSmall = values is { X: not 0, Y: 0, Z: 0 } && ViewModel!.IsMinPercentAllowed;
        slider.Part = state.maxValue == int.MaxValue ? 1 : Math.Clamp(part, isSmall ? minPercentAllowed / 100f : 0, 1);
        (slider.Second, slider.Third) = (values.Y / room, values.Z / room);
        Span<char> text = stackalloc char[LongestText];
        var sum = (int)MathF.Ceiling(values.X) + (int)MathF.Ceiling(values.Y) + (int)MathF.Ceiling(values.Z);
        if (text.TryWrite(Texts.Language.GetCulture(), format, out var length, sum, state.maxValue)) slider.Label.SetText(text[..length]);
    }

    /// The duration of a step in the progress bar's animation. The bar has three filled parts that can change together; the slowest one counts.
    float Seconds(StateChange change)
    {
        var (from, to, seconds) = (ValuesOf(change.startState), ValuesOf(change.endState), 0f);
        for (var i = 0; i < 3; i++)
            if (from[i] != to[i]) seconds = Math.Max(seconds, 1 / Speed(change, from[i], to[i]));
        return seconds;
    }

    float Speed(StateChange change, float from, float to)
        => change.shouldUseFastAnimationSpeed || to < from ? ViewModel!.AnimationSpeedFast : ViewModel!.AnimationSpeed;

    static Vector3 ValuesOf(State state) => new(state.value, state.secondValue, state.thirdValue);
}
