using Engine.Particles;

namespace Game.Art.Magic;

/// A drawing of content/drawings/effects and how it flies.
public sealed record EffectEmitterConfig : ParticleEmitterConfig
{
    public required string Drawing { get; init; }

    /// Takes the place of the drawing's main tone.
    public Tone? Tone { get; init; }

    /// Behind whoever it works on.
    public bool IsBehind { get; init; }

    /// Takes the colour of the magic of whoever brings it about.
    public bool IsDyed { get; init; }

    internal EffectPicture Picture => new(Drawing, Tone);

    public EffectEmitterConfig In(Tone? glow) => IsDyed && glow is not null ? this with { Tone = glow } : this;
}
