namespace Infrastructure.Versions;

/// Filters a catalogue once and keeps the result.
public sealed class MinimumVersionFilteredList<T> where T : IVersionable
{
    List<T>? filtered;

    public List<T> Filter(IReadOnlyList<T> fullItemsList) => filtered ??= fullItemsList.FilterOutByMinimumVersion();
}
