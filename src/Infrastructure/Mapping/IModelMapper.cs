namespace Infrastructure.Mapping;

/// Finds the mapper for exactly the two types that the caller names.
public interface IModelMapper
{
    TTarget MapTo<TSource, TTarget>(TSource source);
    List<TTarget> MapCollection<TSource, TTarget>(IEnumerable<TSource> sourceEntities);

    /// Replaces what the list held.
    void MapCollection<TSource, TTarget>(IEnumerable<TSource> sourceEntities, List<TTarget> output);

    /// The array must be as long as the source.
    void MapCollection<TSource, TTarget>(IReadOnlyList<TSource> sourceEntities, TTarget[] output);
}
