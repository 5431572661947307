/*
 * Turns a save into bytes in two steps, Encode and then Compress, and back in one, Decode. Both
 * directions first make sure through WarmUp that the serializer knows the types. Unpacking works
 * in pooled buffers that Decompress replaces by larger ones as needed, so its callers pass the
 * buffer by reference and return whichever one they hold at the end. CanUnpack runs the
 * decompression alone, which lets a caller tell broken compression from broken content.
 */
using System.Buffers;
using System.IO.Compression;
using MemoryPack;

namespace Game.Saves.Files;

/// Serializes and compresses a save.
public static class SaveCodec
{
    /// <summary>
    /// LargestSave is 64 MiB; Decompress stops enlarging its buffer once it has reached that size.
    /// </summary>
    const int Quality = 1, Window = 22, LargestSave = 64 << 20;

    /// All types in a save. Created once, before any save is read or written: while one thread prepares a type, the serializer fails in others, and an intact
    /// save would be taken for a damaged one.
    static readonly Lazy<HashSet<Type>> preparedTypes = new(PrepareTypes);

    public static void Encode(PlayerSaveData save, IBufferWriter<byte> record)
    {
        WarmUp();
        MemoryPackSerializer.Serialize(record, save);
    }

    /// Compiles the code for all parts of a save. Otherwise, the first one would delay a frame by a fifth of a second.
    public static void WarmUp() => _ = preparedTypes.Value;

    /// <summary>
    /// The result is a slice of target, so it is only valid until the caller uses that array again.
    /// A target that is too small is replaced, and the caller can keep the larger one for the next
    /// call.
    /// </summary>
    public static ReadOnlySpan<byte> Compress(ReadOnlySpan<byte> record, ref byte[] target)
    {
        var needed = BrotliEncoder.GetMaxCompressedLength(record.Length);
        if (target.Length < needed) target = new byte[needed];
        return BrotliEncoder.TryCompress(record, target, out var length, Quality, Window)
            ? target.AsSpan(0, length)
            : throw new InvalidDataException("The save cannot be compressed.");
    }

    public static PlayerSaveData Decode(ReadOnlySpan<byte> bytes)
    {
        WarmUp();
        // Starts with four times the packed size, but at least 64 KiB, so that the buffer seldom
        // has to grow: 100,000 packed bytes ask for 400,000.
        var record = ArrayPool<byte>.Shared.Rent(Math.Max(bytes.Length * 4, 1 << 16));
        try
        {
            var length = Decompress(bytes, ref record);
            PlayerSaveData? save = null;
            var read = MemoryPackSerializer.Deserialize(record.AsSpan(0, length), ref save);
            // The serializer may stop before the end of the record, so leftover bytes count as
            // damage too.
            return read == length && save != null ? save : throw new InvalidDataException("The save ends too early or too late.");
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(record);
        }
    }

    static HashSet<Type> PrepareTypes()
    {
        using var state = MemoryPackWriterOptionalStatePool.Rent(null);
        var record = new ArrayBufferWriter<byte>();
        var writer = new MemoryPackWriter<ArrayBufferWriter<byte>>(ref record, state);
        HashSet<Type> prepared = [];
        Prepare(typeof(PlayerSaveData), ref writer, prepared);
        return prepared;
    }

    /// <summary>
    /// Walks through all types reachable from a type and runs each packable one's formatter once
    /// with null, which is enough to create it. From RewardTier[], for example, it goes on to
    /// RewardTier and from its fields to string and PlayerReward[].
    /// </summary>
    static void Prepare(Type type, ref MemoryPackWriter<ArrayBufferWriter<byte>> writer, HashSet<Type> known)
    {
        // Added before the recursion, since types that contain each other would otherwise never
        // end it.
        if (!known.Add(type)) return;
        foreach (var part in type.IsArray ? [type.GetElementType()!] : type.GetGenericArguments()) Prepare(part, ref writer, known);
        if (!type.IsDefined(typeof(MemoryPackableAttribute), inherit: false)) return;
        object? nothing = null;
        writer.GetFormatter(type).Serialize(ref writer, ref nothing);
        foreach (var field in type.GetFields()) Prepare(field.FieldType, ref writer, known);
        foreach (var property in type.GetProperties()) Prepare(property.PropertyType, ref writer, known);
    }

    public static bool CanUnpack(ReadOnlySpan<byte> bytes)
    {
        var record = ArrayPool<byte>.Shared.Rent(1 << 16);
        try { return Decompress(bytes, ref record) > 0; }
        catch (InvalidDataException) { return false; }
        finally { ArrayPool<byte>.Shared.Return(record); }
    }

    static int Decompress(ReadOnlySpan<byte> bytes, ref byte[] record)
    {
        using var decoder = new BrotliDecoder();
        var length = 0;
        while (true)
        {
            var status = decoder.Decompress(bytes, record.AsSpan(length), out var read, out var written);
            bytes = bytes[read..];
            length += written;
            // Bytes left over after the end of the compressed data are an error, as is data that
            // ends too early.
            if (status == OperationStatus.Done && bytes.IsEmpty) return length;
            if (status != OperationStatus.DestinationTooSmall || record.Length >= LargestSave)
                throw new InvalidDataException("The save cannot be unpacked.");
            // Doubles the buffer, such as from 64 to 128 KiB, and keeps what is already unpacked.
            // The decoder remembers its position, so the loop goes on with the remaining input.
            var larger = ArrayPool<byte>.Shared.Rent(record.Length * 2);
            record.AsSpan(0, length).CopyTo(larger);
            ArrayPool<byte>.Shared.Return(record);
            record = larger;
        }
    }
}
