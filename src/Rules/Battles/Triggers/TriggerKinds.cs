namespace Game.Battles.Triggers;

/// Gives each kind of trigger a bit, so that a set of them is a number.
public static class TriggerKinds
{
    const int Most = 128;

    static readonly Dictionary<Type, UInt128> known = new() { [typeof(BattleTrigger)] = 0 };

    /// The kind itself, and all that it is a special case of.
    public static UInt128 Of(Type kind)
    {
        lock (known)
        {
            if (known.TryGetValue(kind, out var kinds)) return kinds;
            var others = Of(kind.BaseType!);
            if (known.Count > Most) throw new InvalidOperationException($"There are more than {Most} kinds of triggers.");
            return known[kind] = others | UInt128.One << known.Count - 1;
        }
    }

    public static UInt128 Of<T>() where T : BattleTrigger => Kind<T>.Itself;

    static class Kind<T>
    {
        public static readonly UInt128 Itself = Of(typeof(T)) & ~Of(typeof(T).BaseType!);
    }
}
