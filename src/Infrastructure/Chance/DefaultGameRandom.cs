namespace Infrastructure.Chance;

/// Random numbers. With a seed they are repeatable; without one, several threads may use it.
public sealed class DefaultGameRandom(Random random) : IGameRandom
{
    public DefaultGameRandom() : this(Random.Shared) { }
    public DefaultGameRandom(int seed) : this(new Random(seed)) => Seed = seed;

    public int? Seed { get; }

    public double NextDouble() => random.NextDouble();
    public int Next(int minValue, int maxValue) => random.Next(minValue, maxValue);
}
