using System.Collections;
using System.Runtime.CompilerServices;

namespace Game.StaticData.Tables;

/// A table with one value for each member of an enum. Read-only, except through SettableInstance.
public abstract class PerEnumData<TEnum, TData> : IEnumerable<KeyValuePair<TEnum, TData>>, ISettablePerEnumData<TEnum, TData>
    where TEnum : struct, Enum
{
    static readonly TEnum[] enumValues = Enum.GetValues<TEnum>();
    static readonly int length = enumValues.Max(Number) + 1;

    readonly TData[] slots = new TData[length];

    public static IReadOnlyList<TEnum> EnumValues => enumValues;

    public TData this[TEnum enumValue] => HasSlot(enumValue) ? slots[Number(enumValue)] : GetUndefined(enumValue);
    public TData Get(TEnum enumValue) => this[enumValue];

    public ISettablePerEnumData<TEnum, TData> SettableInstance => this;

    /// Sets the value for an enum member. Needed for collection initializers.
    public void Add(TEnum enumValue, TData value)
    {
        if (HasSlot(enumValue)) slots[Number(enumValue)] = value;
        else SetUndefined(enumValue);
    }

    TData ISettablePerEnumData<TEnum, TData>.this[TEnum index]
    {
        get => this[index];
        set => Add(index, value);
    }

    /// The enum members that are included in the enumeration, in this order.
    protected virtual IReadOnlyList<TEnum> Order => enumValues;

    protected virtual bool HasSlot(TEnum enumValue) => Enum.IsDefined(enumValue);

    /// Called for values that aren't members of the enum. Throws by default, but derived tables can handle them differently.
    protected virtual TData GetUndefined(TEnum enumValue) => throw new ArgumentOutOfRangeException(nameof(enumValue), enumValue, null);
    protected virtual void SetUndefined(TEnum enumValue) => throw new ArgumentOutOfRangeException(nameof(enumValue), enumValue, null);

    /// True if two tables of this type, which have one value per enum member, are equal when all their values are. By default, a table is only equal to
    /// itself.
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
        foreach (var enumValue in Order) yield return new(enumValue, slots[Number(enumValue)]);      // direct access, since random selections do this often
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    static int Number(TEnum enumValue) => Unsafe.BitCast<TEnum, int>(enumValue);
}
