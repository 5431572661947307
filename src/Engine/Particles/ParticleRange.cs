using System.Text.Json.Serialization;

namespace Engine.Particles;

/// A range from which each particle gets a random value.
[JsonConverter(typeof(ParticleRangeJsonConverter))]
public readonly record struct ParticleRange(float From, float To)
{
    public static implicit operator ParticleRange(float value) => new(value, value);

    public float At(float share) => float.Lerp(From, To, share);
    public float Pick() => At(ParticleRandom.Next());
}
