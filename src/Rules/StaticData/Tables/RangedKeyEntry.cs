using Game.Rewards;

namespace Game.StaticData.Tables;

/// A value for a range of keys.
public sealed record RangedKeyEntry<T>(IntRange KeyRange, T Value);

public static class RangedDictionaryEntryExtensions
{
    /// The value of the first range that contains the key. The default value of the type if there is none.
    public static T? GetValue<T>(this IReadOnlyList<RangedKeyEntry<T>>? entries, int key) =>
        entries?.FirstOrDefault(entry => entry.KeyRange.InRange(key)) is { } found ? found.Value : default;
}
