namespace Infrastructure.Mapping;

/// Makes one kind of record from another, such as a model from what the backend sends.
public interface IMapper
{
    (Type Source, Type Target) MappingPair { get; }
}

public interface IGenericMapper<in TSource, out TTarget> : IMapper
{
    TTarget Map(TSource source);
}
