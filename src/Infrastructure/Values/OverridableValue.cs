namespace Infrastructure.Values;

/// A value that everybody reaches, and that a stretch of code can replace for itself and for what it awaits.
/// Code that runs beside it keeps its own.
public sealed class OverridableValue<T>(T usual) where T : class?
{
    readonly AsyncLocal<T?> replacement = new();

    public T Usual { get; set; } = usual;
    public T Current => replacement.Value ?? Usual;

    /// Null goes back to the usual value.
    public Scope Replace(T? value)
    {
        var scope = new Scope(replacement, replacement.Value);
        replacement.Value = value;
        return scope;
    }

    public readonly struct Scope(AsyncLocal<T?> replacement, T? previous) : IDisposable
    {
        public void Dispose() => replacement.Value = previous;
    }
}
