/*
 * Writes dictionaries of unmanaged keys and values so that equal entries give equal bytes, in the
 * same layout that the library's own formatter reads. Serialize builds each pair in a zeroed slot,
 * while Deserialize hands over to the standard formatter. DictionaryFormatterRegistration has to
 * run before saves are written, or these dictionaries don't pass through here.
 */
using System.Runtime.CompilerServices;
using Game.Artifacts;
using Game.GuildBosses;
using Game.Passes;
using MemoryPack;
using MemoryPack.Formatters;

namespace Game.Saves.Files;

/// Saves key-value pairs field by field. By default their memory is copied, including padding, which contains random data.
sealed class PaddingFreeDictionaryFormatter<TKey, TValue> : MemoryPackFormatter<Dictionary<TKey, TValue>>
    where TKey : unmanaged
    where TValue : unmanaged
{
    static readonly DictionaryFormatter<TKey, TValue> reading = new();

    public override void Serialize<TBufferWriter>(ref MemoryPackWriter<TBufferWriter> writer, scoped ref Dictionary<TKey, TValue>? pairs)
    {
        if (pairs == null)
        {
            // Null gets its own header, so it stays distinct from an empty dictionary, which is
            // written with a count of 0.
            writer.WriteNullCollectionHeader();
            return;
        }
        writer.WriteCollectionHeader(pairs.Count);
        var size = Unsafe.SizeOf<KeyValuePair<TKey, TValue>>();
        foreach (var (key, value) in pairs)
        {
            ref var place = ref writer.GetSpanReference(size);
            // The buffer may hold old bytes, so the slot is cleared before key and value are
            // written into it.
            Unsafe.InitBlockUnaligned(ref place, 0, (uint)size);
            Unsafe.WriteUnaligned(ref place, key);
            // The value starts at the size of the larger part: at 4 of 8 bytes for int and bool,
            // at 8 of 16 for int and long. This matches the memory layout only for simple types
            // and enums, whose alignment equals their size, not for arbitrary structs.
            Unsafe.WriteUnaligned(ref Unsafe.Add(ref place, Math.Max(Unsafe.SizeOf<TKey>(), Unsafe.SizeOf<TValue>())), value);
            writer.Advance(size);
        }
    }

    public override void Deserialize(ref MemoryPackReader reader, scoped ref Dictionary<TKey, TValue>? pairs) => reading.Deserialize(ref reader, ref pairs);
}

static class DictionaryFormatterRegistration
{
    /// <summary>
    /// Each combination of key and value types is a formatter of its own, so another dictionary
    /// type needs another line.
    /// </summary>
    public static void Register()
    {
        MemoryPackFormatterProvider.Register(new PaddingFreeDictionaryFormatter<int, bool>());
        MemoryPackFormatterProvider.Register(new PaddingFreeDictionaryFormatter<int, long>());
        MemoryPackFormatterProvider.Register(new PaddingFreeDictionaryFormatter<ArtifactModifier, bool>());
        MemoryPackFormatterProvider.Register(new PaddingFreeDictionaryFormatter<BattlePassTierRewardType, bool>());
        MemoryPackFormatterProvider.Register(new PaddingFreeDictionaryFormatter<GuildBossDifficulty, bool>());
    }
}
