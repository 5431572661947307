/*
 * Forwards each call to the generator that is current at that moment, so that game code draws
 * numbers without being handed an IGameRandom, and an override reaches all callers of these
 * methods at once.
 */
using Infrastructure.Values;

namespace Infrastructure.Chance;

/// The game's default random generator, which can be replaced within a scope to make it repeatable.
public static class GameRandom
{
    static readonly OverridableValue<IGameRandom> source = new(new DefaultGameRandom());

    public static IGameRandom Active => source.Current;

    public static double NextDouble() => Active.NextDouble();
    public static int Next() => Active.Next();
    public static int Next(int maxValue) => Active.Next(maxValue);
    public static int Next(int minValue, int maxValue) => Active.Next(minValue, maxValue);
    /// <summary>
    /// Includes max, unlike Next: with 1 and 6 this can give 6, while Next(1, 6) ends at 5.
    /// </summary>
    public static int NextIntInRange(int min, int max) => Active.NextIntInRange(min, max);
    /// <summary>
    /// Compares a number from 0 to 99 with percent, so 0 is never true and 100 always is.
    /// </summary>
    public static bool RandomBool(int percent) => Active.RandomBool(percent);
    public static float NextFloat((float, float) val) => Active.NextFloat(val);
    public static float NextFloat(float min, float max) => Active.NextFloat(min, max);
    public static float NextFloatInRange(float min, float max) => Active.NextFloatInRange(min, max);

    public static OverridableValue<IGameRandom>.Scope ScopedOverride(int seed) => ScopedOverride(new DefaultGameRandom(seed));
    public static OverridableValue<IGameRandom>.Scope ScopedOverride(IGameRandom overrideRandom) => source.Replace(overrideRandom);
    /// <summary>
    /// Drops the scope that Replace returns, so the override doesn't end with a using block as that
    /// of ScopedOverride can.
    /// </summary>
    public static void SetTemporaryOverride(IGameRandom overrideRandom) => source.Replace(overrideRandom);
    public static void ClearTemporaryOverride() => source.Replace(null);
}
