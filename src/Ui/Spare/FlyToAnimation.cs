using System.Numerics;
using Engine;

namespace Game.Spare;

/// Moves the object smoothly to a target when it appears. There it stays, starts again or is removed.
public sealed class FlyToAnimation : Component, IUpdate
{
    const float Near = 30, Smoothness = 2 / .15f;
    Vector2 speed;
    float waited;

    public required ISceneElement ExitTarget { get; init; }
    public ISceneElement? startPositionObject { get; init; }

    /// The time in seconds for which the object stays at its target after moving there.
    public float delayAtEnd { get; init; }
    public bool restartOnEnd { get; init; }
    public bool playOnce { get; init; }

    public void Update()
    {
        if (Vector2.Distance(this.WorldPosition, ExitTarget.WorldPosition) > Near) Glide(Loop.UnscaledDelta);
        else if (!playOnce && (waited += Loop.UnscaledDelta) >= delayAtEnd) End();
    }

    protected override void OnEnable() => Begin();

    void Begin()
    {
        if (startPositionObject is not null) this.WorldPosition = startPositionObject.WorldPosition;
        (speed, waited) = (default, 0);
    }

    void End()
    {
        if (restartOnEnd) Begin();
        else Object.Destroy();
    }

    /// Moves the object to its target like a critically damped spring.
    void Glide(float seconds)
    {
        var goal = ExitTarget.WorldPosition;
        var delta = this.WorldPosition - goal;
        var pull = (speed + Smoothness * delta) * seconds;
        var fade = MathF.Exp(-Smoothness * seconds);
        this.WorldPosition = goal + (delta + pull) * fade;
        speed = (speed - Smoothness * pull) * fade;
    }
}
