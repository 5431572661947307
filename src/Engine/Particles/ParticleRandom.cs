using Infrastructure.Values;

namespace Engine.Particles;

/// Random numbers for particles. Separate from those of the game's rules, so that visual effects can't change results.
public static class ParticleRandom
{
    static readonly OverridableValue<Random> random = new(Random.Shared);

    /// A random number from 0 to 1.
    public static float Next() => random.Current.NextSingle();

    /// Uses a fixed seed for the random values of particles until the returned scope is disposed, for repeatable tests.
    public static OverridableValue<Random>.Scope Seed(int seed) => random.Replace(new(seed));
}
