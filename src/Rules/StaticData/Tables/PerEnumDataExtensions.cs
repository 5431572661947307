/*
 * Adds sums, weighted random picks and lazy filling to per-enum tables. Sums and picks enumerate
 * the table, so members that its Order leaves out count in neither. Lazy filling writes through
 * SettableInstance.
 */
using System.Numerics;
using Infrastructure.Chance;
using Infrastructure.Logging;

namespace Game.StaticData.Tables;

public static class PerEnumDataExtensions
{
    public static TNumber Sum<TEnum, TNumber>(this PerEnumData<TEnum, TNumber> perEnumData) where TEnum : struct, Enum where TNumber : INumber<TNumber> =>
        perEnumData.Aggregate(TNumber.Zero, (sum, entry) => sum + entry.Value);

    /// Returns a random enum member. The values of the table are the weights.
    public static TEnum GetRandomEnumValueByWeights<TEnum>(this PerEnumData<TEnum, int> perEnumData) where TEnum : struct, Enum =>
        Pick(perEnumData, GameRandom.Next(perEnumData.Sum()));

    /// <summary>
    /// The cast to float can round the draw up to the sum itself; Pick then returns the last member
    /// with a weight.
    /// </summary>
    public static TEnum GetRandomEnumValueByWeights<TEnum>(this PerEnumData<TEnum, float> perEnumData) where TEnum : struct, Enum =>
        Pick(perEnumData, (float)(GameRandom.NextDouble() * perEnumData.Sum()));

    /// <summary>
    /// False for a null table or value. An undefined key still goes to the table's GetUndefined,
    /// which may throw.
    /// </summary>
    public static bool TryGetValue<TEnum, TData>(this PerEnumData<TEnum, TData>? perEnumData, TEnum key, out TData? value)
        where TEnum : struct, Enum where TData : class?
    {
        value = perEnumData?[key];
        return value != null;
    }

    /// <summary>
    /// The factory runs if the value is null, and its result is stored, so later calls for a
    /// defined key return the same object.
    /// </summary>
    public static TData ComputeIfMissing<TEnum, TData>(this PerEnumData<TEnum, TData?> perEnumData, TEnum key, Func<TData> valueFactory)
        where TEnum : struct, Enum where TData : class =>
        perEnumData[key] ?? (perEnumData.SettableInstance[key] = valueFactory());

    public static TData CreateIfMissing<TEnum, TData>(this PerEnumData<TEnum, TData?> perEnumData, TEnum key)
        where TEnum : struct, Enum where TData : class, new() =>
        perEnumData.ComputeIfMissing(key, () => new());

    /// <summary>
    /// Walks the running sum until it exceeds the draw. With weights 2, 0 and 3, draws 0 and 1 give
    /// the first member, and 2 to 4 the third.
    /// </summary>
    static TEnum Pick<TEnum, TNumber>(PerEnumData<TEnum, TNumber> perEnumData, TNumber drawn) where TEnum : struct, Enum where TNumber : INumber<TNumber>
    {
        var (sum, last) = (TNumber.Zero, (TEnum?)null);
        foreach (var (enumValue, weight) in perEnumData)
        {
            // Skipped so that a member with weight zero can't become the fallback in last.
            if (weight == TNumber.Zero) continue;
            sum += weight;
            last = enumValue;
            if (drawn < sum) return enumValue;
        }
        // Still null if no member has a weight. That is logged, and the enum's default, number 0,
        // is returned.
        if (last == null)
        {
            var (kind, map) = (drawn is int ? "Int" : "Float", string.Join(", ", perEnumData.Select(entry => $"{entry.Key}={entry.Value}")));
            VududuzLogger.LogReportedErrorOnce(
                $"PerEnumDiag: Weight pick failed ({kind.ToLowerInvariant()}). totalWeights={sum}, randomNumber={drawn}, map={map}",
                $"{nameof(PerEnumDataExtensions)}.{nameof(GetRandomEnumValueByWeights)}.{kind}.{typeof(TEnum).FullName}");
        }
        return last ?? default;
    }
}
