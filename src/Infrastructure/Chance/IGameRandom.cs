namespace Infrastructure.Chance;

/// A source of random numbers. All other methods are built on its first two.
public interface IGameRandom
{
    /// A number from 0 (inclusive) to 1 (exclusive).
    double NextDouble();

    /// A random number from minValue (inclusive) to maxValue (exclusive).
    int Next(int minValue, int maxValue);

    int Next() => Next(0, int.MaxValue);
    int Next(int maxValue) => Next(0, maxValue);

    /// A random number from min to max, both inclusive.
    int NextIntInRange(int min, int max) => min + Next(max - min + 1);

    bool RandomBool(int percent) => Next(100) < percent;

    float NextFloatInRange(float min, float max) => (max - min) * (float)NextDouble() + min;
    float NextFloat((float, float) val) => NextFloat(val.Item1, val.Item2);

    /// A number from min to max, both inclusive, in steps of 0.0001.
    float NextFloat(float min, float max) => Next(Steps(min), Steps(max) + 1) / 10000f;

    private static int Steps(float value) => (int)MathF.Round(value * 10000);
}
