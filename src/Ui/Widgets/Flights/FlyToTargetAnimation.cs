using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Drawing;

namespace Game.Widgets.Flights;

/// Lets an object fly to a target and disappear there, with a reaction of the target.
public sealed class FlyToTargetAnimation : Component
{
    const float Squash = .8f, SquashSeconds = .12f;
    ISceneElement? flyTarget;

    /// The object that flies to the target, such as the icon of a reward. Hidden when it has arrived.
    public required SceneObject animatedObject { get; init; }

    public float animationDuration { get; init; } = .5f;
    public Curve flightMovement { get; init; } = Curve.Soft;

    /// scalingPercent is the final size of the flying object, impactPercent the size of its target at the moment it is hit. Both are factors, so 1 means no
    /// change.
    public float scalingPercent { get; init; } = .5f;
    public float impactPercent { get; init; } = 1.3f;

    /// The rotation of the object while it flies to its target, in degrees counterclockwise.
    public float rotationAmount { get; init; } = 30;

    /// True to squash the object briefly before it flies to its target.
    public bool squash { get; init; } = true;

    public void Init(ISceneElement flyTarget) => this.flyTarget = flyTarget;

    /// Lets animatedObject fly to flyTarget and disappear there. Completes when the target, which is briefly enlarged by the impact, has its normal size
    /// again.
    public async Task FlyTo()
    {
        if (flyTarget is not { Object.IsAlive: true }) return;
        try
        {
            if (squash) await Crouch();
            await Fly(TransformConversionHelper.Rect2Rect(flyTarget, animatedObject));
            animatedObject.SetActive(false);
            if (impactPercent != 1) await ImpactScaleTween.Of(flyTarget.Object).Hit(impactPercent);
        }
        catch (OperationCanceledException) when (DestroyToken.IsCancellationRequested) { }
    }

    Task Crouch()
    {
        var size = animatedObject.Scale;
        return AnimationUtils.Over(SquashSeconds, share => animatedObject.Scale = size * new Vector2(1, 1 - (1 - Squash) * MathF.Sin(share * MathF.PI)),
            DestroyToken, unscaled: true);
    }

    Task Fly(Vector2 goal)
    {
        var (start, size, angle) = (animatedObject.Position, animatedObject.Scale, animatedObject.Rotation);
        return AnimationUtils.Over(animationDuration, share =>
        {
            var distance = flightMovement.At(share);
            animatedObject.Position = Vector2.Lerp(start, goal, distance);
            animatedObject.Scale = size * float.Lerp(1, scalingPercent, distance);
            animatedObject.Rotation = float.Lerp(angle, rotationAmount, distance);
        }, DestroyToken, unscaled: true);
    }
}
