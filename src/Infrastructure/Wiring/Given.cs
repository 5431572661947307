namespace Infrastructure.Wiring;

/// A value, perhaps null, for the first parameter that takes its type.
readonly record struct Given(Type Type, object? Value)
{
    public static Given Of<T>(T value) => new(value?.GetType() ?? typeof(T), value);

    public static List<Given> All(ReadOnlySpan<object> values)
    {
        var all = new List<Given>(values.Length);
        foreach (var value in values) all.Add(Of(value));
        return all;
    }
}
