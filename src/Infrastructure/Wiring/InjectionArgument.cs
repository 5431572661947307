namespace Infrastructure.Wiring;

/// An argument for the first parameter that accepts this type. The value may be null.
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
