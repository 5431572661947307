namespace Game.Battles.Triggers;

/// A kind of battle event to which abilities can react, such as an attack. Represented by a bit, so that a set of kinds is a number.
public sealed class TriggerTypeMask
{
    const int Most = 128;

    static readonly Dictionary<Type, TriggerTypeMask> known = [];

    TriggerTypeMask(Type type, UInt128 bit, UInt128 others) => (Type, Bit, All) = (type, bit, bit | others);

    public Type Type { get; }
    public UInt128 Bit { get; }

    /// A bit mask of this trigger class and all its base classes.
    public UInt128 All { get; }

    public static TriggerTypeMask Of<T>() where T : BattleTrigger => Kind<T>.Known;

    public static TriggerTypeMask Of(Type type)
    {
        lock (known)
        {
            if (known.TryGetValue(type, out var kind)) return kind;
            var others = type.BaseType == typeof(BattleTrigger) ? 0 : Of(type.BaseType!).All;
            if (known.Count == Most) throw new InvalidOperationException($"There are more than {Most} kinds of triggers.");
            return known[type] = new(type, UInt128.One << known.Count, others);
        }
    }

    static class Kind<T>
    {
        public static readonly TriggerTypeMask Known = Of(typeof(T));
    }
}
