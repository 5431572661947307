using System.Text.Json.Serialization;
using Engine.Animation;
using Engine.Content;
using SkiaSharp;

namespace Engine.Particles;

/// Settings of a particle effect. Lengths in stage units, y upwards; times in seconds; angles in degrees counter-clockwise, 0 is to the right.
public record ParticleEmitterConfig
{
    static readonly Curve full = new((0, 1));

    /// Seconds until the first particles appear.
    public float Delay { get; init; }

    /// The number of particles emitted at the start. They are spread evenly over Width and the range of Direction.
    public int Burst { get; init; }

    /// The number of particles emitted per second, in addition to the initial burst.
    public float PerSecond { get; init; }
    public float Flow { get; init; }

    /// The middle of the rectangle in which particles start.
    public float X { get; init; }
    public float Y { get; init; }
    public float Width { get; init; }
    public float Height { get; init; }

    public ParticleRange Life { get; init; } = 1;
    public ParticleRange Speed { get; init; }
    public ParticleRange Direction { get; init; } = new(0, 360);

    /// Acceleration downwards, in units per second squared. Negative: upwards.
    public float Gravity { get; init; }

    public ParticleRange Angle { get; init; }

    /// Rotation speed in degrees per second.
    public ParticleRange Spin { get; init; }
    public ParticleRange Size { get; init; } = 1;

    /// The factor by which a particle's size changes over its life, from birth at 0 to death at 1.
    public Curve Growth { get; init; } = full;
    public Curve Opacity { get; init; } = full;

    /// The colour with which new particles are tinted. If LastTint is set, the tint changes to that during a particle's life. White keeps the sprite's own
    /// colours.
    [JsonConverter(typeof(ColorJsonConverter))]
    public SKColor Tint { get; init; } = SKColors.White;

    [JsonConverter(typeof(ColorJsonConverter))]
    public SKColor? LastTint { get; init; }

    /// Additive blending: brightens what lies below.
    public bool IsLight { get; init; }

    /// Seconds until the last particle is gone.
    public float Length => Delay + Flow + Life.To;

    /// True if no particle is rotated or tinted.
    internal bool IsPlain => Angle == default && Spin == default && Tint == SKColors.White && LastTint is null;

    internal int MostAtOnce => Burst + (int)MathF.Ceiling(PerSecond * Math.Min(Flow, Life.To));
}
