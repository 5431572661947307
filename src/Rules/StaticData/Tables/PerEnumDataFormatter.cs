/*
 * Writes the number of places, then the byte length of each value, then the values. The lengths
 * let a reader skip places it doesn't know, so data and code may differ in their members. This
 * holds as long as places keep their positions: append new ones and set removed ones to null.
 */
using MemoryPack;
using MemoryPack.Internal;

namespace Game.StaticData.Tables;

/// Serializes a table with one field per enum member in a fixed order. A place is null if its member was removed.
sealed class PerEnumDataFormatter<TTable, TEnum, TData>(TEnum?[] places) : MemoryPackFormatter<TTable>
    where TTable : PerEnumData<TEnum, TData>, new()
    where TEnum : struct, Enum
{
    public static void Register(IEnumerable<TEnum> places) => Register([.. places.Select(place => (TEnum?)place)]);

    /// <summary>
    /// The first registration wins: later calls for the same table type change nothing, even with
    /// other places.
    /// </summary>
    public static void Register(TEnum?[] places)
    {
        if (MemoryPackFormatterProvider.IsRegistered<TTable>()) return;
        MemoryPackFormatterProvider.Register(new PerEnumDataFormatter<TTable, TEnum, TData>(places));
        if (!MemoryPackFormatterProvider.IsRegistered<TTable[]>())
            MemoryPackFormatterProvider.Register(new MemoryPack.Formatters.ArrayFormatter<TTable>());
    }

    public override void Serialize<TBufferWriter>(ref MemoryPackWriter<TBufferWriter> writer, scoped ref TTable? table)
    {
        if (table == null)
        {
            writer.WriteNullObjectHeader();
            return;
        }

        // Values go to a separate buffer because their lengths, which come first, are known only
        // after writing them.
        var bodies = ReusableLinkedArrayBufferWriterPool.Rent();
        try
        {
            var bodyWriter = new MemoryPackWriter<ReusableLinkedArrayBufferWriter>(ref bodies, writer.OptionalState);
            Span<int> ends = stackalloc int[places.Length];
            for (var i = 0; i < places.Length; i++)
            {
                if (places[i] is { } place) bodyWriter.WriteValue(table[place]);
                // An end is noted for removed places too, which gives them length 0. Ends of 4, 4
                // and 10 become lengths 4, 0 and 6.
                ends[i] = bodyWriter.WrittenCount;
            }
            bodyWriter.Flush();

            // The count must fit MemoryPack's one-byte header, which allows up to 249 members.
            writer.WriteObjectHeader((byte)places.Length);
            for (var i = 0; i < places.Length; i++) writer.WriteVarInt(i == 0 ? ends[0] : ends[i] - ends[i - 1]);
            bodies.WriteToAndReset(ref writer);
        }
        finally
        {
            // Returned even if writing a value throws, so that the pool gets its buffer back.
            ReusableLinkedArrayBufferWriterPool.Return(bodies);
        }
    }

    public override void Deserialize(ref MemoryPackReader reader, scoped ref TTable? table)
    {
        if (!reader.TryReadObjectHeader(out var count))
        {
            table = null;
            return;
        }

        Span<int> lengths = stackalloc int[count];
        for (var i = 0; i < count; i++) lengths[i] = reader.ReadVarIntInt32();

        // A table passed in is reused, and places without data keep their values.
        table ??= new();
        for (var i = 0; i < count; i++)
        {
            if (lengths[i] == 0) continue;
            // Otherwise the place was removed or is newer than this code, and its bytes must be
            // skipped for the next value to be read correctly.
            if (i < places.Length && places[i] is { } place) table.SettableInstance[place] = reader.ReadValue<TData>()!;
            else reader.Advance(lengths[i]);
        }
    }
}
