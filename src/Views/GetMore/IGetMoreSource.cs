namespace Game.GetMore;

/// A place to look for more. Each feature binds its own; what nobody has bound gives no rows.
public interface IGetMoreSource
{
    IReadOnlyList<GetMoreSourceType> Types { get; }

    /// What is missing is left out.
    IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel wish);
}
