using System.Collections;
using System.Runtime.CompilerServices;

namespace Game.StaticData.Tables;

/// One value for each member of an enumeration. Whoever may change a table does it through SettableInstance.
public abstract class PerEnumData<TEnum, TData> : IEnumerable<KeyValuePair<TEnum, TData>>, ISettablePerEnumData<TEnum, TData>
    where TEnum : struct, Enum
{
    static readonly TEnum[] enumValues = Enum.GetValues<TEnum>();
    static readonly int length = enumValues.Max(Number) + 1;

    readonly TData[] slots = new TData[length];

    public static IReadOnlyList<TEnum> EnumValues => enumValues;

    public TData this[TEnum enumValue] => HasPlaceFor(enumValue) ? slots[Number(enumValue)] : GetUnplaced(enumValue);
    public TData Get(TEnum enumValue) => this[enumValue];

    public ISettablePerEnumData<TEnum, TData> SettableInstance => this;

    /// Lets a table be written as a list of its entries.
    public void Add(TEnum enumValue, TData value)
    {
        if (HasPlaceFor(enumValue)) slots[Number(enumValue)] = value;
        else SetUnplaced(enumValue);
    }

    TData ISettablePerEnumData<TEnum, TData>.this[TEnum index]
    {
        get => this[index];
        set => Add(index, value);
    }

    /// The members that are walked through, in this order.
    protected virtual IReadOnlyList<TEnum> Order => enumValues;

    protected virtual bool HasPlaceFor(TEnum enumValue) => Enum.IsDefined(enumValue);

    /// What is asked or stored under a number that has no place is refused, unless a table knows a gentler answer.
    protected virtual TData GetUnplaced(TEnum enumValue) => throw new ArgumentOutOfRangeException(nameof(enumValue), enumValue, null);
    protected virtual void SetUnplaced(TEnum enumValue) => throw new ArgumentOutOfRangeException(nameof(enumValue), enumValue, null);

    /// Some tables are equal when all their values are, others only to themselves.
    protected virtual bool IsComparedByValues => false;

    public sealed override bool Equals(object? other) =>
        ReferenceEquals(this, other) || IsComparedByValues && other?.GetType() == GetType() && slots.SequenceEqual(((PerEnumData<TEnum, TData>)other).slots);

    public sealed override int GetHashCode()
    {
        if (!IsComparedByValues) return RuntimeHelpers.GetHashCode(this);
        var hash = new HashCode();
        foreach (var value in slots) hash.Add(value);
        return hash.ToHashCode();
    }

    public IEnumerator<KeyValuePair<TEnum, TData>> GetEnumerator()
    {
        foreach (var enumValue in Order) yield return new(enumValue, slots[Number(enumValue)]);      // each has its place, and thousands of draws walk here
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    static int Number(TEnum enumValue) => Unsafe.BitCast<TEnum, int>(enumValue);
}
