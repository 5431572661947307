/*
 * Builds a record of a given type with random contents, for tests that need a full save without
 * writing one by hand. Make picks a value by type and calls itself through the Fill methods for
 * elements, entries and members. The same seed gives the same record as long as the types and the
 * order of the random calls stay the same, so a failure can be repeated.
 */
using System.Collections;
using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;
using MemoryPack;

namespace Tests.Saves;

/// Fills all saved members of a record with random values, recursively.
sealed class RecordFiller(int seed)
{
    const BindingFlags Everything = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
    readonly Random random = new(seed);

    public T Fill<T>() => (T)Make(typeof(T))!;

    object? Make(Type type)
    {
        // Null, empty and non-ASCII texts get one chance in eight each, since they are the cases
        // in which stored lengths go wrong most easily.
        if (type == typeof(string)) return random.Next(8) switch { 0 => null, 1 => "", 2 => "Änne 龍 🐉", _ => $"{random.Next()}" };
        if (type == typeof(int)) return random.Next(-5, 1000);
        if (type == typeof(long)) return random.NextInt64();
        if (type == typeof(float)) return random.NextSingle();
        if (type == typeof(decimal)) return new decimal(random.Next());
        if (type == typeof(bool)) return random.Next(2) == 0;
        if (type == typeof(DateTime)) return new DateTime(random.NextInt64(DateTime.MaxValue.Ticks), DateTimeKind.Local);
        if (type == typeof(Vector3)) return new Vector3(random.Next(), random.Next(), random.Next());
        if (type == typeof(Vector4)) return new Vector4(random.NextSingle());
        if (type.IsEnum) return Enum.GetValues(type).GetValue(random.Next(Enum.GetValues(type).Length));
        // Has to come before the check for collections: int? is generic and has a constructor that
        // takes an int, so it would be mistaken for one.
        if (Nullable.GetUnderlyingType(type) is { } value) return random.Next(2) == 0 ? null : Make(value);
        if (type.IsArray) return FillArray(type.GetElementType()!);
        // The constructor with an int is the capacity that List, Dictionary and HashSet have in
        // common.
        if (type.IsGenericType && type.GetConstructor([typeof(int)]) != null) return FillCollection(type);
        return type.GetProperty("SettableInstance") is { } settable ? FillTable(type, settable) : FillMembers(type);
    }

    Array FillArray(Type element)
    {
        var array = Array.CreateInstance(element, random.Next(3));
        for (var i = 0; i < array.Length; i++) array.SetValue(Make(element), i);
        return array;
    }

    object FillCollection(Type type)
    {
        var collection = Activator.CreateInstance(type)!;
        var arguments = type.GetGenericArguments();
        for (var i = random.Next(3); i > 0; i--)
        {
            // A dictionary refuses null as a key, so a null text becomes an empty one.
            var key = Make(arguments[0]) ?? (arguments[0] == typeof(string) ? "" : null);
            // Assigned by index, because a random key can occur twice and Add would throw.
            if (collection is IDictionary dictionary) dictionary[key!] = Make(arguments[1]);
            else type.GetMethod("Add")!.Invoke(collection, [key]);
        }
        return collection;
    }

    object FillTable(Type type, PropertyInfo settable)
    {
        var table = Activator.CreateInstance(type)!;
        var arguments = type.BaseType!.GetGenericArguments();
        var slots = settable.PropertyType.GetProperty("Item", [arguments[0]])!;
        // The table already has its keys, so just their values are replaced.
        foreach (dynamic slot in (IEnumerable)table) slots.SetValue(settable.GetValue(table), Make(arguments[1]), [slot.Key]);
        return table;
    }

    object FillMembers(Type type)
    {
        // No constructor or initializer runs, so a member that isn't filled below keeps its
        // default value.
        var record = RuntimeHelpers.GetUninitializedObject(type);
        // Private fields of a base type are not returned for the derived type, so each level is
        // visited by itself.
        for (var home = type; home != typeof(object) && home != typeof(ValueType); home = home!.BaseType)
        {
            foreach (var field in home!.GetFields(Everything | BindingFlags.DeclaredOnly))
            {
                // The field of an automatic property is named like <gold>k__BackingField, while
                // the attribute sits on the property gold.
                var name = field.Name.StartsWith('<') ? field.Name[1..field.Name.IndexOf('>')] : field.Name;
                // Members without an order are skipped, as they aren't saved. Structs are filled
                // completely, because they may be stored as raw memory without such attributes.
                if (home.GetMember(name, Everything).Any(member => member.IsDefined(typeof(MemoryPackOrderAttribute), false)) || type.IsValueType)
                    field.SetValue(record, Make(field.FieldType));
            }
        }
        return record;
    }
}
