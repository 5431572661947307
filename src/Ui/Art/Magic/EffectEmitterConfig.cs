using Engine.Particles;

namespace Game.Art.Magic;

/// A particle emitter that uses a drawing from content/drawings/effects.
public sealed record EffectEmitterConfig : ParticleEmitterConfig
{
    public required string Drawing { get; init; }

    /// The colour that replaces the main colour of the drawing used for the particles. Null to keep it.
    public RgbColor? Tone { get; init; }

    /// True if the particles are drawn behind the character.
    public bool IsBehind { get; init; }

    /// True if the effect's particles have the colour of the acting character's magic.
    public bool IsDyed { get; init; }

    internal EffectPicture Picture => new(Drawing, Tone);

    public EffectEmitterConfig WithGlow(RgbColor? glow) => IsDyed && glow is not null ? this with { Tone = glow } : this;
}
