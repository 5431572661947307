using Game.Rewards;

namespace Game.StaticData.Tables;

/// An entry of a table in which a value applies to a whole range of numbers, for example an artifact rank to the scores from 100 to 200.
public sealed record RangedKeyEntry<T>(IntRange KeyRange, T Value);

public static class RangedDictionaryEntryExtensions
{
    /// The value of the first range that contains the key. The default value of the type if there is none.
    public static T? GetValue<T>(this IReadOnlyList<RangedKeyEntry<T>>? entries, int key) =>
        entries?.FirstOrDefault(entry => entry.KeyRange.InRange(key)) is { } found ? found.Value : default;
}
