using System.Numerics;
using Engine;
using Engine.Animation;

namespace Game.Widgets.Flights;

/// Enlarges an object for a moment when it is hit. Always returns to the original size, even after several simultaneous hits.
public sealed class ImpactScaleTween : Component, IUpdate
{
    const float Seconds = .3f;
    static readonly Curve swell = new((0, 0), (Seconds / 3, 1), (Seconds, 0));
    Vector2 size;
    float strength;
    float? time;

    public static ImpactScaleTween Of(SceneObject target) => target.Get<ImpactScaleTween>() ?? target.Add(new ImpactScaleTween());

    /// Enlarges the object for a moment, by the factor impactPercent: 1.3 makes it 30 % larger. Completes when it has its original size again.
    public Task Hit(float impactPercent)
    {
        if (time is null) size = Object.Scale;
        (strength, time) = (impactPercent - 1, 0);
        return Loop.Until(() => time is null, DestroyToken);
    }

    public void Update()
    {
        if (time is null) return;
        time += Loop.UnscaledDelta;
        Object.Scale = size * (1 + strength * swell.At(time.Value));
        if (time >= Seconds) time = null;
    }

    protected override void OnDisable()
    {
        if (time is not null) Object.Scale = size;
        time = null;
    }
}
