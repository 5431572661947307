using System.Numerics;
using Engine;
using Engine.Audio;
using Engine.Building;
using Engine.Drawing;
using Engine.Particles;
using Game.Art;
using Game.Art.Magic;

namespace Game.Avatars.Vfx;

/// A projectile that flies once in a straight line, and is removed when its trail has disappeared. Its object stays at the start, so that the trail doesn't
/// move with it.
public sealed class Projectile : Component
{
    const float LongestFlight = 60;

    /// The projectile reaches its full size after this distance, so that it doesn't cover the attacker.
    const float Unfolded = 90;
    readonly List<Emitter> trail = [];
    SceneObject body = null!;

    public required ProjectileConfig Template { get; init; }
    public Sound? fireSFX => VfxLibrary.FindSound(Template.fireSFX);

    /// True until the projectile hits.
    public bool isTravelling { get; private set; }

    public Vector2 Place
    {
        get => body.WorldPosition;
        private set
        {
            body.WorldPosition = value;
            foreach (var emitter in trail) emitter.Object.Position = body.Position;
        }
    }

    /// The direction in which the projectile flies.
    public Vector2 Direction { get; private set; }

    public static Projectile Create(ProjectileConfig template, RgbColor glow, SceneObject parent, Vector2 start, float scale)
    {
        var root = new SceneObject(nameof(Projectile)) { Scale = new(scale) }.OnCanvas(SortingLayer.Characters, VfxInstance.InFront);
        var projectile = root.Add(new Projectile { Template = template });
        foreach (var part in template.Parts.Where(part => part.PerSecond > 0))
            projectile.trail.Add(root.Particles(part.WithGlow(glow) with { Flow = float.PositiveInfinity }));
        projectile.body = root.Child("Body");
        foreach (var part in template.Parts.Where(part => part.PerSecond == 0)) projectile.body.Particles(part.WithGlow(glow) with { Life = LongestFlight });
        parent.Add(root);
        root.WorldPosition = start;
        return projectile;
    }

    public async Task FireAtTarget(Vector2 targetPos, bool showImpact, Action? onShowImpact, CancellationToken cancellationToken)
    {
        var (start, end) = Template.reverseDirection ? (targetPos, Place) : (Place, targetPos);
        (Place, isTravelling) = (start, true);
        try
        {
            await (Template.ImpactKeyframe is { } seconds ? Loop.Delay(seconds, token: cancellationToken) : TravelToTarget(end, cancellationToken));
            if (showImpact && IsAlive) onShowImpact?.Invoke();
            isTravelling = false;
            if (Template.ReturnToSender) await TravelToTarget(start, cancellationToken);
        }
        finally
        {
            isTravelling = false;
            body.SetActive(false);
            foreach (var emitter in trail) emitter.Stop();
            Object.Destroy(after: Template.Parts.Max(part => part.Life.To));
        }
    }

    public Task FireAtTargetFromRandomPosition(Vector2 targetPos, bool showImpact, Action? onShowImpact, CancellationToken cancellationToken)
    {
        Place = GenerateRandomBoundaryCoordinate(targetPos.Y + 3 * HeroAnimations.WorldUnit);
        return FireAtTarget(targetPos, showImpact, onShowImpact, cancellationToken);
    }

    /// A random position from which a projectile flies in: on the upper or on a side edge of the screen, but not lower than minYValue.
    public Vector2 GenerateRandomBoundaryCoordinate(float minYValue)
    {
        var (stage, share) = (Object.Scene!.Root.Size, Random.Shared.NextSingle());
        var lowest = Math.Clamp(this.PointAt(new(0, minYValue)).Y, 0, stage.Y);
        return this.WorldAt(Random.Shared.Next(3) switch
        {
            0 => new(share * stage.X, 0),
            1 => new(0, share * lowest),
            _ => new(stage.X, share * lowest),
        });
    }

    Task TravelToTarget(Vector2 end, CancellationToken token)
    {
        var (start, flown) = (Place, 0f);
        Direction = end - start;
        var length = Direction.Length();
        if (!Template.shouldNotRotate) body.Rotation = float.RadiansToDegrees(MathF.Atan2(Direction.Y, Direction.X));
        return Loop.Until(() =>
        {
            flown += Template.speed * HeroAnimations.WorldUnit * Loop.Delta;
            Place = flown < length ? Vector2.Lerp(start, end, flown / length) : end;
            body.Scale = new(Math.Min(1, .3f + flown / Unfolded));
            return flown >= length || !IsAlive;
        }, token);
    }
}
