using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Drawing;

namespace Game.Widgets.Flights;

/// Lets something fly onto a target and vanish there; the target takes the blow.
public sealed class FlyToTargetAnimation : Component
{
    const float Squash = .8f, SquashSeconds = .12f;
    ISceneElement? flyTarget;

    /// Hidden when it has arrived.
    public required SceneObject animatedObject { get; init; }

    public float animationDuration { get; init; } = .5f;
    public Curve flightMovement { get; init; } = Curve.Soft;

    /// Shares of its size, at the end of the flight, and of the target's when it is hit; 1 leaves them as they are.
    public float scalingPercent { get; init; } = .5f;
    public float impactPercent { get; init; } = 1.3f;

    /// In degrees, against the clock.
    public float rotationAmount { get; init; } = 30;

    /// Crouches before it leaps.
    public bool squash { get; init; } = true;

    public void Init(ISceneElement flyTarget) => this.flyTarget = flyTarget;

    /// Done when the target has taken the blow.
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
            var way = flightMovement.At(share);
            animatedObject.Position = Vector2.Lerp(start, goal, way);
            animatedObject.Scale = size * float.Lerp(1, scalingPercent, way);
            animatedObject.Rotation = float.Lerp(angle, rotationAmount, way);
        }, DestroyToken, unscaled: true);
    }
}
