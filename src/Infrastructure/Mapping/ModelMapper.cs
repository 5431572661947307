/*
 * Converts records by looking up a mapper under the exact pair of source and target type. The
 * dictionary is filled by the injected method SelfRegisterAllMappers, so until that has run every
 * lookup in MapTo throws. The collection overloads send each entry through MapTo.
 */
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Infrastructure.Mapping;

public sealed class ModelMapper : IModelMapper
{
    readonly Dictionary<(Type Source, Type Target), IMapper> mappers = [];

    /// <summary>
    /// The key comes from the type arguments, not from the object's runtime type: a derived record
    /// passed as its base type needs a mapper for the base. The cast relies on each mapper's
    /// MappingPair agreeing with the interface it implements.
    /// </summary>
    public TTarget MapTo<TSource, TTarget>(TSource source)
        => mappers.TryGetValue((typeof(TSource), typeof(TTarget)), out var mapper)
            ? ((IGenericMapper<TSource, TTarget>)mapper).Map(source)
            : throw new ArgumentException($"No mapper found for {typeof(TSource).FullName} -> {typeof(TTarget).FullName}");

    public List<TTarget> MapCollection<TSource, TTarget>(IEnumerable<TSource> sourceEntities)
    {
        var output = new List<TTarget>();
        MapCollection(sourceEntities, output);
        return output;
    }

    public void MapCollection<TSource, TTarget>(IEnumerable<TSource> sourceEntities, List<TTarget> output)
    {
        // Clearing comes first, so the source must not be the output list or a lazy query over it.
        // If a mapper throws, the entries mapped so far stay in the output.
        output.Clear();
        foreach (var source in sourceEntities) output.Add(MapTo<TSource, TTarget>(source));
    }

    /// <summary>
    /// Bad arguments are reported, not thrown, and leave the output untouched: 3 entries for an
    /// array of 2 map nothing. A missing mapper still throws.
    /// </summary>
    public void MapCollection<TSource, TTarget>(IReadOnlyList<TSource> sourceEntities, TTarget[] output)
    {
        if (sourceEntities is null) VududuzLogger.LogReportedError("Unexpected, sourceEntities is null");
        else if (output is null) VududuzLogger.LogReportedError("Unexpected, output is null");
        else if (sourceEntities.Count != output.Length)
            VududuzLogger.LogReportedError("Unexpected, sourceEntities count doesn't match output entities count");
        else
            for (var i = 0; i < sourceEntities.Count; i++) output[i] = MapTo<TSource, TTarget>(sourceEntities[i]);
    }

    /// Registers the mappers after construction, since they get this object in their own constructors.
    [Inject]
    void SelfRegisterAllMappers(IReadOnlyList<IMapper> mappers)
    {
        foreach (var mapper in mappers)
            if (!this.mappers.TryAdd(mapper.MappingPair, mapper))
                throw new ArgumentException(
                    $"Mapper for {mapper.MappingPair.Source} -> {mapper.MappingPair.Target} is already registered. " +
                    $"Existing mapper's type name: {this.mappers[mapper.MappingPair].GetType().FullName}," +
                    $"Requested mapper's type name: {mapper.GetType().FullName}");
    }
}
