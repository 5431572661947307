namespace Infrastructure.Mapping;

/// Converts records with the mapper that is registered for exactly their two types.
public interface IModelMapper
{
    TTarget MapTo<TSource, TTarget>(TSource source);
    List<TTarget> MapCollection<TSource, TTarget>(IEnumerable<TSource> sourceEntities);

    /// Maps all entries. Replaces the previous content of the output.
    void MapCollection<TSource, TTarget>(IEnumerable<TSource> sourceEntities, List<TTarget> output);

    /// Maps all entries into an array, which must have the source's length.
    void MapCollection<TSource, TTarget>(IReadOnlyList<TSource> sourceEntities, TTarget[] output);
}
