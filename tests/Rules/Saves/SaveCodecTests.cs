/*
 * Checks that damaged save data is refused: first by the file store, which has checksums, then by
 * the reader and codec, which have to cope without them. Both tests take a sound save from Bytes
 * and spoil it with Damage, using fixed seeds so that failures can be repeated.
 */
using System.Buffers;
using System.IO.Compression;
using Game.Saves;
using Game.Saves.Files;
using Tests.Analytics;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Saves;

public sealed class SaveCodecTests
{
    [Fact]
    public void No_damage_opens_as_another_player()
    {
        var disk = new FakeDisk();
        var clock = new FixedClock { Now = new(2030, 1, 1) };
        var fileStore = new SaveFileStore(disk, "saves", clock);
        fileStore.Open(bytes => bytes);
        fileStore.Write(Bytes(new RecordFiller(5).Fill<PlayerSaveData>()));
        var random = new Random(1);
        for (var i = 0; i < 10_000; i++)
        {
            // Each round damages a fresh copy, so damage doesn't add up.
            var damaged = disk.Copy();
            damaged.Damage("saves/" + SaveFileStore.PLAYER_DATA_FILE_NAME, bytes => Damage(bytes, random));
            // The daily copy is sound and would be opened instead. After a single write there is
            // no older save to fall back on either, so Open must return null.
            foreach (var other in damaged.Find("saves", "*.day")) damaged.Delete(other);
            Assert.Null(new SaveFileStore(damaged, "saves", clock).Open(bytes => bytes));
        }
    }

    /// Without the checksum file, reading must still fail quickly, with an exception that can be caught.
    [Fact]
    public void Damaged_bytes_are_refused_in_good_order()
    {
        var save = Bytes(new() { playerData = new([new(1, 1, 1, 0)], new FixedClock()) });
        var random = new Random(2);
        var reader = new SaveFileReader(new(new FakeDisk(), "saves", new FixedClock()), new HeardAnalytics());
        // The result is ignored, since some damage may leave a readable save; an exception that
        // escapes would fail the test.
        for (var i = 0; i < 500; i++) reader.LoadFromSerializedData(Damage([.. save], random), out _);
        Assert.False(reader.LoadFromSerializedData([], out _));
        Assert.False(reader.LoadFromSerializedData(save.AsSpan(0, save.Length - 1), out _));

        // 200 MiB of zeros shrink to very few bytes. Decode has to stop with an exception instead
        // of unpacking whatever it is given.
        var bomb = new MemoryStream();
        using (var compressor = new BrotliStream(bomb, CompressionLevel.Fastest, leaveOpen: true))
        {
            for (var megabytes = 0; megabytes < 200; megabytes++) compressor.Write(new byte[1 << 20]);
        }
        Assert.Throws<InvalidDataException>(() => SaveCodec.Decode(bomb.ToArray()));
    }

    /// <summary>
    /// Cuts the end off, clears the end or flips one bit. The result differs from the input each
    /// time: a cut loses at least one byte, and the added zero matters when the cleared end was
    /// zero already. Two of the cases change the given array, so callers pass a copy if they need
    /// it again.
    /// </summary>
    static byte[] Damage(byte[] bytes, Random random)
    {
        var index = random.Next(bytes.Length);
        switch (random.Next(3))
        {
            case 0: return bytes[..index];
            case 1: Array.Clear(bytes, index, bytes.Length - index); return [.. bytes, 0];
            default: bytes[index] ^= (byte)(1 << random.Next(8)); return bytes;
        }
    }

    static byte[] Bytes(PlayerSaveData save)
    {
        var record = new ArrayBufferWriter<byte>();
        SaveCodec.Encode(save, record);
        byte[] room = [];
        return SaveCodec.Compress(record.WrittenSpan, ref room).ToArray();
    }
}
