namespace Infrastructure.Content;

/// All values of this type within the rows of any table, with their places. For validators.
public sealed class ContentValueCollection<T> : List<(T Value, string Place)>, IContentValueCollector
{
    void IContentValueCollector.Add(object value, string place) => Add(((T)value, place));
}

interface IContentValueCollector
{
    void Add(object value, string place);
}
