using Game.StaticData.Colors;

namespace Game.Widgets.Sliders;

/// The state of an animated progress bar. CurrentState is the final state, even while animations are still running.
public sealed class GenericAnimatedSliderViewModel
{
    public const string DEFAULT_TEXT_FORMAT = "{0:N0}/{1:N0}";
    public const float DEFAULT_ANIMATION_SPEED = 1, DEFAULT_FAST_ANIMATION_SPEED = 3;
    const float Slowest = .01f;

    /// The state of a progress bar: up to three values, which are drawn one after another. Colours and formats that are null keep their previous values.
    public readonly record struct State(int minValue, int maxValue, int value, RgbaColor? fillColor = null, int secondValue = 0,
        RgbaColor? secondFillColor = null, int thirdValue = 0, RgbaColor? thirdFillColor = null, string? textFormat = null);

    /// One step in the animation of a progress bar, from one state to another. After a new level, the next step starts with an empty bar.
    public readonly record struct StateChange(State startState, State endState, float postDelayInSeconds = 0, Action? onStepFinished = null,
        bool shouldUseFastAnimationSpeed = false);

    public GenericAnimatedSliderViewModel(State initialState, bool shouldAnimateDamageHighlight = false, float customHeightMultiplier = 1,
        bool isMinPercentAllowed = true, float animationSpeed = DEFAULT_ANIMATION_SPEED, float animationSpeedFast = DEFAULT_FAST_ANIMATION_SPEED)
    {
        CurrentState = initialState;
        ShouldAnimateDamageHighlight = shouldAnimateDamageHighlight;
        CustomHeightMultiplier = customHeightMultiplier;
        IsMinPercentAllowed = isMinPercentAllowed;
        SetAnimationSpeeds(animationSpeed, animationSpeedFast);
    }

    public event Action<State>? OnSliderStateChangeRequired;
    public event Action<IReadOnlyList<StateChange>>? OnSliderAnimationRequired;

    /// Raised when the progress bar's animation has reached the next of the values that it shows one after another. The parameters are the index of that
    /// value and the number of values.
    public event Action<int, int>? OnStateStepFinishedAnimating;

    public State CurrentState { get; private set; }

    /// The speed of the progress bar's animation: each change to a new value takes 1 / AnimationSpeed seconds, however large it is. Changes to a lower value
    /// always use AnimationSpeedFast.
    public float AnimationSpeed { get; private set; }
    public float AnimationSpeedFast { get; private set; }

    public bool ShouldAnimateDamageHighlight { get; set; }
    public float CustomHeightMultiplier { get; }

    /// True if the filled part of the progress bar has a minimum width, so that small values are visible.
    public bool IsMinPercentAllowed { get; }

    public void SetAnimationSpeeds(float animationSpeed, float animationSpeedFast)
    {
        AnimationSpeed = Math.Max(animationSpeed, Slowest);
        AnimationSpeedFast = Math.Max(animationSpeedFast, AnimationSpeed);
    }

    /// Changes the state of the progress bar without an animation.
    public void SetState(State state)
    {
        CurrentState = state;
        OnSliderStateChangeRequired?.Invoke(state);
    }

    public void AnimateState(State state) => AnimateStateChanges([new(CurrentState, state)]);

    /// Animates several changes of the progress bar, one after another.
    public void AnimateStateChanges(IReadOnlyList<StateChange> changes)
    {
        CurrentState = changes[^1].endState;
        OnSliderAnimationRequired?.Invoke(changes);
    }

    internal void StateStepFinishedAnimating(int stepIndex, int stepCount) => OnStateStepFinishedAnimating?.Invoke(stepIndex, stepCount);
}
