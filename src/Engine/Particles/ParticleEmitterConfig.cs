using System.Text.Json.Serialization;
using Engine.Animation;
using Engine.Content;
using SkiaSharp;

namespace Engine.Particles;

/// How particles come, fly and go. Lengths in units of the stage, y upwards; seconds; degrees against the clock, 0 is to the right.
public record ParticleEmitterConfig
{
    static readonly Curve full = new((0, 1));

    /// The first particles wait so long.
    public float Delay { get; init; }

    /// So many come at once, evenly spread.
    public int Burst { get; init; }

    /// So many more come each second, as long as it flows.
    public float PerSecond { get; init; }
    public float Flow { get; init; }

    /// Where they begin: anywhere in a rectangle around (X, Y).
    public float X { get; init; }
    public float Y { get; init; }
    public float Width { get; init; }
    public float Height { get; init; }

    public ParticleRange Life { get; init; } = 1;
    public ParticleRange Speed { get; init; }
    public ParticleRange Direction { get; init; } = new(0, 360);

    /// Pulls down, or up below 0: units a second, each second.
    public float Gravity { get; init; }

    public ParticleRange Angle { get; init; }

    /// Degrees a second.
    public ParticleRange Spin { get; init; }
    public ParticleRange Size { get; init; } = 1;

    /// From birth, 0, to death, 1: how large and how visible they are.
    public Curve Growth { get; init; } = full;
    public Curve Opacity { get; init; } = full;

    /// Colours the picture at birth, and at death if that differs; white leaves it as it is.
    [JsonConverter(typeof(ColorJsonConverter))]
    public SKColor Tint { get; init; } = SKColors.White;

    [JsonConverter(typeof(ColorJsonConverter))]
    public SKColor? LastTint { get; init; }

    /// Brightens what lies below.
    public bool IsLight { get; init; }

    /// When the last particle is gone.
    public float Length => Delay + Flow + Life.To;

    /// All particles show the picture upright, in its own colours.
    internal bool IsPlain => Angle == default && Spin == default && Tint == SKColors.White && LastTint is null;

    internal int MostAtOnce => Burst + (int)MathF.Ceiling(PerSecond * Math.Min(Flow, Life.To));
}
