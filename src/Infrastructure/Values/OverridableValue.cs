namespace Infrastructure.Values;

/// A global value that code can replace for itself and for everything it awaits. Code that runs in parallel isn't affected.
public sealed class OverridableValue<T>(T defaultValue) where T : class?
{
    readonly AsyncLocal<T?> replacement = new();

    public T Default { get; set; } = defaultValue;
    public T Current => replacement.Value ?? Default;

    /// Makes Current return this value until the returned scope is disposed. Null restores the usual one.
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
