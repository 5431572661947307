namespace Infrastructure.Chance;

/// Equal seeds give equal draws. Without a seed every run differs, and several threads may draw.
public sealed class DefaultGameRandom(Random random) : IGameRandom
{
    public DefaultGameRandom() : this(Random.Shared) { }
    public DefaultGameRandom(int seed) : this(new Random(seed)) => Seed = seed;

    public int? Seed { get; }

    public double NextDouble() => random.NextDouble();
    public int Next(int minValue, int maxValue) => random.Next(minValue, maxValue);
}
