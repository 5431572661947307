namespace Infrastructure.Values;

/// A value that notifies its listeners whenever it is set, even to the same value.
public sealed class Observable<T>
{
    T value = default!;

    public event Action<ValueChanged>? OnValueChanged;

    /// The current value. It still has its old value while listeners are called.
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
