namespace Infrastructure.Mapping;

/// Base class of mappers between two types. Maps null to null if allowNulls is set, otherwise null is an error. Nested records are mapped by the main mapper.
public abstract class AbstractMapper<TSource, TTarget>(IModelMapper mainModelMapper, bool allowNulls) : IGenericMapper<TSource, TTarget>
{
    protected IModelMapper mainModelMapper { get; } = mainModelMapper;

    public virtual (Type Source, Type Target) MappingPair => (typeof(TSource), typeof(TTarget));

    public virtual TTarget Map(TSource source)
    {
        if (source is not null) return DoMapping(source);
        return allowNulls ? default! : throw new ArgumentNullException($"Map: source is null and it is not allowed by mapper {GetType().FullName}");
    }

    protected abstract TTarget DoMapping(TSource source);
}
