using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Drawing;

namespace Game.Widgets.Lists;

/// A row or cell that fades and slides in, the later the further down it stands. Whoever fills it says whether it does.
public class AnimatedListItem : Component, IUpdate
{
    public const string ENTER = "Enter", ENTER_PREMIUM = "EnterPremium", CELEBRATE = "Celebrate";
    public const float ENTER_PREMIUM_DELAY = 1.5f;

    float elapsedTime, remainingDelay;
    bool shouldAnimate = true, hasBegun;
    Vector2 displacement;

    /// Only where there is an animator, when it gets its trigger.
    public event Action? OnAnimationStart;
    public event Action? OnAnimationCompleted;

    /// In seconds. Without any, it is there at once.
    public float AnimationDuration { get; set; } = .5f;
    public float DelayBeforeAnimationStart { get; set; }
    public string AnimationTrigger { get; set; } = ENTER;
    public bool IsAnimating { get; private set; }

    /// Where it comes from, seen from its place. What stands in a row or column is placed by that: give the offset to a child of it.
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

    /// At once. Once it is there, it stays so when it is switched on again.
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

    void Displace(Vector2 way)
    {
        Object.Position += way - displacement;
        displacement = way;
    }
}
