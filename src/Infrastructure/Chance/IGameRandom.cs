namespace Infrastructure.Chance;

/// A source of chance. Every draw is made of these two steps, so that a source has little to tell.
public interface IGameRandom
{
    /// From 0 up to, but without, 1.
    double NextDouble();

    /// Without the upper end.
    int Next(int minValue, int maxValue);

    int Next() => Next(0, int.MaxValue);
    int Next(int maxValue) => Next(0, maxValue);

    /// With both ends.
    int NextIntInRange(int min, int max) => min + Next(max - min + 1);

    /// True in so many of 100 draws.
    bool RandomBool(int percent) => Next(100) < percent;

    float NextFloatInRange(float min, float max) => (max - min) * (float)NextDouble() + min;
    float NextFloat((float, float) val) => NextFloat(val.Item1, val.Item2);

    /// With both ends, in steps of 0.0001.
    float NextFloat(float min, float max) => Next(Steps(min), Steps(max) + 1) / 10000f;

    private static int Steps(float value) => (int)MathF.Round(value * 10000);
}
