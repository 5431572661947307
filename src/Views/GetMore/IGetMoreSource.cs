namespace Game.GetMore;

/// Provides the places where the player can get more of an item. Each feature binds its own implementation.
public interface IGetMoreSource
{
    IReadOnlyList<GetMoreSourceType> Types { get; }

    /// Lists the places of this type where the player can get more of an item. Null entries are ignored.
    IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel);
}
