using Infrastructure.Versions;

namespace Infrastructure.Spare;

/// Filters content by the program's version, once, and caches the result.
public sealed class MinimumVersionFilteredList<T> where T : IVersionable
{
    List<T>? filtered;

    public List<T> Filter(IReadOnlyList<T> fullItemsList) => filtered ??= fullItemsList.FilterOutByMinimumVersion();
}
