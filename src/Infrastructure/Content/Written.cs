namespace Infrastructure.Content;

/// For checks: every value of this type that stands inside a row of any table, with its place.
public sealed class Written<T> : List<(T Value, string Place)>, IWritten
{
    void IWritten.Add(object value, string place) => Add(((T)value, place));
}

interface IWritten
{
    void Add(object value, string place);
}
