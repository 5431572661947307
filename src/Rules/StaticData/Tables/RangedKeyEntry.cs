using Game.Rewards;

namespace Game.StaticData.Tables;

/// One value for a run of keys.
public sealed record RangedKeyEntry<T>(IntRange KeyRange, T Value);

public static class RangedDictionaryEntryExtensions
{
    /// Of the first entry that holds the key.
    public static T? GetValue<T>(this IReadOnlyList<RangedKeyEntry<T>>? entries, int key) =>
        entries?.FirstOrDefault(entry => entry.KeyRange.InRange(key)) is { } found ? found.Value : default;
}
