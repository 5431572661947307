namespace Infrastructure.Content;

/// For checks: every value of this type that stands inside a row of any table, with its place.
public sealed class AuthoredValues<T> : List<(T Value, string Place)>, IAuthoredValues
{
    void IAuthoredValues.Add(object value, string place) => Add(((T)value, place));
}

interface IAuthoredValues
{
    void Add(object value, string place);
}
