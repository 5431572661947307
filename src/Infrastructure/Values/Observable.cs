namespace Infrastructure.Values;

/// Tells its listeners of every value that it is given, also of the same one again.
public sealed class Observable<T>
{
    T value = default!;

    public event Action<ValueChanged>? OnValueChanged;

    /// While the listeners are told, the old value is still here.
    public T Value
    {
        get => value;
        set
        {
            OnValueChanged?.Invoke(new(this.value, value));
            this.value = value;
        }
    }

    public readonly record struct ValueChanged(T oldValue, T newValue);
}
