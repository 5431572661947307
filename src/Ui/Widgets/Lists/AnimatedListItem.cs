using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Drawing;

namespace Game.Widgets.Lists;

/// An item of a list that appears with an animation, later for items further down.
public class AnimatedListItem : Component, IUpdate
{
    public const string ENTER = "Enter", ENTER_PREMIUM = "EnterPremium", CELEBRATE = "Celebrate";
    public const float ENTER_PREMIUM_DELAY = 1.5f;

    float elapsedTime, remainingDelay;
    bool shouldAnimate = true, hasBegun;
    Vector2 displacement;

    /// Raised when the list item starts to appear. Not raised for items without an animator.
    public event Action? OnAnimationStart;
    public event Action? OnAnimationCompleted;

    /// The duration of the animation with which the list item appears, in seconds. 0 to show it without an animation.
    public float AnimationDuration { get; set; } = .5f;
    public float DelayBeforeAnimationStart { get; set; }
    public string AnimationTrigger { get; set; } = ENTER;
    public bool IsAnimating { get; private set; }

    /// The item's position at the start of the animation with which it appears, in relation to its final one. Doesn't work for direct children of a row or
    /// column, which sets their position; use it on a child of the item instead.
    public Vector2 positionOffset { get; init; }
    public float delayBetweenItems { get; init; } = .1f;
    public bool shouldFadeIn { get; init; } = true;
    public Animator? animator { get; init; }
    public float fadeAnimationMultiplier { get; init; } = 1.3f;
    public float positionAnimationMultiplier { get; init; } = 2;

    public Group AlphaGroup => field ??= Object.Get<Group>() ?? Object.Add(new Group());

    bool BeginsUnseen => shouldFadeIn && shouldAnimate && AnimationDuration > 0;

    public virtual void PrepareForAnimation(int listIndex, float extraDelay = 0)
    {
        Displace(Vector2.Zero);
        (elapsedTime, remainingDelay, hasBegun) = (0, CalculateDelayBeforeAnimation(listIndex, extraDelay), false);
        (IsAnimating, shouldAnimate) = (true, true);
        AlphaGroup.Alpha = BeginsUnseen ? 0 : 1;
    }

    public virtual float CalculateDelayBeforeAnimation(int listIndex, float extraDelay)
        => DelayBeforeAnimationStart + delayBetweenItems * listIndex + extraDelay;

    /// Ends the animation with which this list item appears, and shows it in its final state. It isn't animated again when it is activated.
    public virtual void CompleteAnimation() => Arrive();

    public virtual void Update()
    {
        if (!IsAnimating) return;
        if (AnimationDuration <= 0) CompleteAnimation();
        else if (remainingDelay >= 0) remainingDelay -= Loop.UnscaledDelta;
        else Advance();
    }

    protected override void OnEnable() => AlphaGroup.Alpha = BeginsUnseen ? 0 : 1;

    void Advance()
    {
        if (!hasBegun && animator is not null)
        {
            animator.SetTrigger(AnimationTrigger);
            OnAnimationStart?.Invoke();
        }
        hasBegun = true;
        var part = elapsedTime / AnimationDuration;
        elapsedTime += Loop.UnscaledDelta;
        AlphaGroup.Alpha = shouldFadeIn ? Math.Min(1, part * fadeAnimationMultiplier) : 1;
        Displace(positionOffset * Math.Max(0, 1 - part * positionAnimationMultiplier));
        if (AlphaGroup.Alpha >= 1 && displacement == Vector2.Zero) Arrive();
    }

    void Arrive()
    {
        (IsAnimating, shouldAnimate) = (false, false);
        AlphaGroup.Alpha = 1;
        Displace(Vector2.Zero);
        OnAnimationCompleted?.Invoke();
    }

    void Displace(Vector2 delta)
    {
        Object.Position += delta - displacement;
        displacement = delta;
    }
}
