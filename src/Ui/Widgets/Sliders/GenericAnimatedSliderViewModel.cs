using Game.StaticData.Colors;

namespace Game.Widgets.Sliders;

/// What a bar shows, and how it gets there. The state is always the one in which all ends, whatever is still moving.
public sealed class GenericAnimatedSliderViewModel
{
    public const string DEFAULT_TEXT_FORMAT = "{0:N0}/{1:N0}";
    public const float DEFAULT_ANIMATION_SPEED = 1, DEFAULT_FAST_ANIMATION_SPEED = 3;
    const float Slowest = .01f;

    /// Up to three values, each from the end of the one before. Without a colour or a format, those before stay.
    public readonly record struct State(int minValue, int maxValue, int value, RgbaColor? fillColor = null, int secondValue = 0,
        RgbaColor? secondFillColor = null, int thirdValue = 0, RgbaColor? thirdFillColor = null, string? textFormat = null);

    /// From one state to another; on a level-up, the next one begins with an empty bar.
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

    /// Which step has ended, counted from 0, and how many there are.
    public event Action<int, int>? OnStateStepFinishedAnimating;

    public State CurrentState { get; private set; }

    /// In steps a second; falling values are always fast.
    public float AnimationSpeed { get; private set; }
    public float AnimationSpeedFast { get; private set; }

    public bool ShouldAnimateDamageHighlight { get; set; }
    public float CustomHeightMultiplier { get; }

    /// A little is never shown as nothing.
    public bool IsMinPercentAllowed { get; }

    public void SetAnimationSpeeds(float animationSpeed, float animationSpeedFast)
    {
        AnimationSpeed = Math.Max(animationSpeed, Slowest);
        AnimationSpeedFast = Math.Max(animationSpeedFast, AnimationSpeed);
    }

    /// At once.
    public void SetState(State state)
    {
        CurrentState = state;
        OnSliderStateChangeRequired?.Invoke(state);
    }

    public void AnimateState(State state) => AnimateStateChanges([new(CurrentState, state)]);

    /// One after the other.
    public void AnimateStateChanges(IReadOnlyList<StateChange> changes)
    {
        CurrentState = changes[^1].endState;
        OnSliderAnimationRequired?.Invoke(changes);
    }

    internal void StateStepFinishedAnimating(int stepIndex, int stepCount) => OnStateStepFinishedAnimating?.Invoke(stepIndex, stepCount);
}
