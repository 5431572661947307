namespace Infrastructure.Wiring;

/// A value, perhaps null, for the first parameter that takes its type.
readonly record struct InjectionArgument(Type Type, object? Value)
{
    public static InjectionArgument Of<T>(T value) => new(value?.GetType() ?? typeof(T), value);

    public static List<InjectionArgument> All(ReadOnlySpan<object> values)
    {
        var all = new List<InjectionArgument>(values.Length);
        foreach (var value in values) all.Add(Of(value));
        return all;
    }
}
