namespace Infrastructure.Content;

/// All values of this type within the rows of any table, with their places. For validators.
public sealed class AuthoredValueCollection<T> : List<(T Value, string Place)>, IAuthoredValueCollector
{
    void IAuthoredValueCollector.Add(object value, string place) => Add(((T)value, place));
}

interface IAuthoredValueCollector
{
    void Add(object value, string place);
}
