using System.Numerics;
using Game.Art.Magic;
using Infrastructure.Content;

namespace Game.Avatars.Vfx;

/// A projectile, from projectiles.json. It is drawn flying to the right, with a human having a height of 100.
[Rows("battles/projectiles", IsReadAlone = true)]
public sealed record ProjectileConfig
{
    public static IReadOnlyDictionary<string, ProjectileConfig> All { get; } = ContentFileReader.Rows<ProjectileConfig>();

    /// Parts that are emitted once form the projectile, continuous ones its trail.
    public required EffectEmitterConfig[] Parts { get; init; }

    /// The projectile's speed in units per second. A tile of the battle board is 3.5 units wide.
    public float speed { get; init; } = 30;
    public string? fireSFX { get; init; }

    /// The horizontal distance from the attacker's centre at which the projectile starts. Only used for abilities with OverrideProjectilePos.
    public float X { get; init; }
    public float Y { get; init; }

    public bool reverseDirection { get; init; }
    public bool ReturnToSender { get; init; }
    public bool shouldNotRotate { get; init; }

    /// If set, the projectile doesn't fly, but hits after this number of seconds.
    public float? ImpactKeyframe { get; init; }

    public Vector2 Offset => new(X, Y);
}
