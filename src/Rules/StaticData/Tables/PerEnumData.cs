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

    public TData this[TEnum enumValue] => Slot(enumValue);
    public TData Get(TEnum enumValue) => Slot(enumValue);

    public ISettablePerEnumData<TEnum, TData> SettableInstance => this;

    /// Lets a table be written as a list of its entries.
    public void Add(TEnum enumValue, TData value) => Slot(enumValue) = value;

    TData ISettablePerEnumData<TEnum, TData>.this[TEnum index]
    {
        get => Slot(index);
        set => Slot(index) = value;
    }

    /// The members that are walked through, in this order.
    protected virtual IReadOnlyList<TEnum> Order => enumValues;

    protected virtual bool HasPlaceFor(TEnum enumValue) => Enum.IsDefined(enumValue);

    public IEnumerator<KeyValuePair<TEnum, TData>> GetEnumerator()
    {
        foreach (var enumValue in Order) yield return new(enumValue, slots[Number(enumValue)]);      // each has its place, and thousands of draws walk here
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    ref TData Slot(TEnum enumValue)
    {
        if (!HasPlaceFor(enumValue)) throw new ArgumentOutOfRangeException(nameof(enumValue), enumValue, null);
        return ref slots[Number(enumValue)];
    }

    static int Number(TEnum enumValue) => Unsafe.BitCast<TEnum, int>(enumValue);
}
