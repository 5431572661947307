using System.Text.Json.Serialization;

namespace Engine.Particles;

/// A value that differs from one particle to the next.
[JsonConverter(typeof(ParticleRangeJsonConverter))]
public readonly record struct ParticleRange(float From, float To)
{
    public static implicit operator ParticleRange(float value) => new(value, value);

    public float At(float share) => float.Lerp(From, To, share);
    public float Pick() => At(ParticleRandom.Next());
}
