namespace Infrastructure.Content;

/// All values of this type within the rows of any table, with their places. For validators.
public sealed class AuthoredValues<T> : List<(T Value, string Place)>, IAuthoredValues
{
    void IAuthoredValues.Add(object value, string place) => Add(((T)value, place));
}

interface IAuthoredValues
{
    void Add(object value, string place);
}
