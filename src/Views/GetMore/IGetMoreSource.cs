namespace Game.GetMore;

/// Provides sources of items. Each feature binds its own implementation.
public interface IGetMoreSource
{
    IReadOnlyList<GetMoreSourceType> Types { get; }

    /// Lists the sources of this type. Null entries are ignored.
    IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel);
}
