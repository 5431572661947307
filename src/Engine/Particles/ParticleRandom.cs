using Infrastructure.Values;

namespace Engine.Particles;

/// The dice of particles. They are their own, so that nothing that is only seen changes what the rules draw.
public static class ParticleRandom
{
    static readonly OverridableValue<Random> dice = new(Random.Shared);

    /// From 0 to 1.
    public static float Next() => dice.Current.NextSingle();

    /// The same flight every time for a stretch of code, such as a test.
    public static OverridableValue<Random>.Scope Seed(int seed) => dice.Replace(new(seed));
}
