namespace Infrastructure.Mapping;

/// Converts one type of record into another, such as a backend answer into a model.
public interface IMapper
{
    (Type Source, Type Target) MappingPair { get; }
}

public interface IGenericMapper<in TSource, out TTarget> : IMapper
{
    TTarget Map(TSource source);
}
