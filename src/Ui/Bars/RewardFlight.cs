using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Particles;
using Game.Rewards;
using Game.Widgets.Flights;
using Game.Widgets.Pictures;
using Infrastructure.Waiting;

namespace Game.Bars;

/// The flying copy of a received reward. It waits for its image, splits into several pieces and flies to its target.
public sealed class RewardFlight : Component, IUpdate
{
    public const int TrailCount = 8;
    const float IconTimeout = 1.5f, IdleSeconds = .1f, MoveSeconds = .6f, StaySeconds = .1f, TravelSeconds = .55f, TrailGap = .03f, EndScale = .2f;
    const float Seconds = IdleSeconds + TravelSeconds + TrailGap * (TrailCount - 1);

    readonly List<(SceneObject Piece, Vector2 Scattered)> trail = [];
    (Vector2 Place, SceneObject? Thing)? target;
    float waited, time;
    bool hasNotified, hasLanded;

    public required RewardCell Cell { get; init; }

    /// True if the reward flies to a counter in the top bar. It then keeps its size; otherwise it shrinks and fades out.
    public required bool GoesUp { get; init; }

    /// Finds the place to which the reward flies. Called at the start of the flight, when the screen on which the reward was shown has closed and has made
    /// room for the counters in the top panel.
    public required Func<(Vector2 Place, SceneObject? Thing)> FindTarget { get; init; }

    public Action? OnFirstArrival { get; init; }

    /// Adds small copies that follow the reward while it flies to its counter.
    public void AddTrail(int count)
    {
        var picture = RewardUtils.RewardToSprite(Cell.Reward!);
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos((i + ParticleRandom.Next()) * MathF.Tau / count);
            var piece = this.Paint(picture).Center(Cell.Face.Size * .36f, Cell.Face.Size * .36f).Object;
            piece.Index = 0;
            trail.Add((piece, new Vector2(cos, sin) * Cell.Face.Size * (.45f + .3f * ParticleRandom.Next())));
        }
    }

    public void Update()
    {
        waited += Loop.UnscaledDelta;
        if (time == 0 && Cell.IsLoading && waited < IconTimeout) return;

        time += Loop.UnscaledDelta;
        if (time >= IdleSeconds) target ??= FindTarget();
        var goal = target is var (place, _) ? place - Object.Position : Vector2.Zero;
        MoveCell(goal);
        MoveTrail(goal);
        if (!hasNotified && time >= IdleSeconds + (trail.Count > 0 ? TravelSeconds : MoveSeconds))
        {
            hasNotified = true;
            OnFirstArrival?.Invoke();
        }
        if (time >= Math.Max(Seconds, IdleSeconds + MoveSeconds + StaySeconds)) Object.Destroy();
    }

    static float Eased(float seconds, float of) => Curve.Soft.At(Math.Clamp(seconds / of, 0, 1));

    void MoveCell(Vector2 goal)
    {
        var distance = Eased(time - IdleSeconds, MoveSeconds);
        Cell.Object.Position = goal * distance;
        Cell.Object.Scale = new(float.Lerp(1, GoesUp ? Math.Min(1, 85 / Cell.Face.Size) : EndScale, distance));
        if (!GoesUp) Cell.AlphaGroup.Alpha = 1 - distance;
        if (hasLanded || distance < 1) return;

        hasLanded = true;
        if (target?.Thing is { IsActive: true } thing) ImpactScaleTween.Of(thing).Hit(1.25f).Forget();
        if (GoesUp) Cell.PlayPremiumRewardVfx();
    }

    void MoveTrail(Vector2 goal)
    {
        for (var i = 0; i < trail.Count; i++)
        {
            var (piece, scattered) = trail[i];
            var distance = Eased(time - IdleSeconds - i * TrailGap, TravelSeconds);
            piece.Position = Vector2.Lerp(scattered * Math.Min(1, time / IdleSeconds), goal, distance);
            piece.Scale = new(distance < 1 ? float.Lerp(1, EndScale, distance) : 0);
        }
    }
}
