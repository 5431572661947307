using System.Numerics;
using Game.Art.Magic;
using Infrastructure.Content;

namespace Game.Avatars.Vfx;

/// Something that flies from one character to another: a row of projectiles.json. It is drawn flying to the right, a human being 100 high.
[Rows("battles/projectiles", IsReadAlone = true)]
public sealed record ProjectileTemplate
{
    public static IReadOnlyDictionary<string, ProjectileTemplate> All { get; } = ContentFile.Rows<ProjectileTemplate>();

    /// What comes once is its body; what flows is left behind on its way.
    public required EffectEmitterConfig[] Parts { get; init; }

    /// In units of the avatars' world a second.
    public float speed { get; init; } = 30;
    public string? fireSFX { get; init; }

    /// From the middle of whoever fires it, for abilities that ask for that.
    public float X { get; init; }
    public float Y { get; init; }

    public bool reverseDirection { get; init; }
    public bool ReturnToSender { get; init; }
    public bool shouldNotRotate { get; init; }

    /// With this it doesn't fly, but strikes so many seconds after it appeared.
    public float? ImpactKeyframe { get; init; }

    public Vector2 Offset => new(X, Y);
}
