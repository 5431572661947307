using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.InteropServices;
using Infrastructure.Logging;
using Microsoft.Win32.SafeHandles;

namespace Backend.Store;

/// The write-ahead log of a program that was killed. The database reads it up to the first damage, and says nothing of all that stands behind it.
/// But each frame has a sum that goes on from the one before it, and those tell which bit has flipped.
sealed class LeftLog
{
    // The header ends with salt and sums. A frame begins with two numbers, salt and sums; then comes a page.
    const int HeaderLength = 32, HeadersSalt = 16, HeadersSums = 24, FrameHeaderLength = 24, Commit = 4, Salt = 8, Sums = 16;
    const int FrameLength = FrameHeaderLength + 4096;

    readonly SafeFileHandle file;
    readonly byte[] log;

    LeftLog(SafeFileHandle file)
    {
        this.file = file;
        log = new byte[RandomAccess.GetLength(file)];
        RandomAccess.Read(file, log, 0);
    }

    /// Repairs flipped bits in the log, and reports what can't be saved.
    public static void Mend(string path)
    {
        if (new FileInfo(path) is not { Exists: true, Length: > HeaderLength }) return;
        using var file = File.OpenHandle(path, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
        if (new LeftLog(file).Mend() is > 0 and var lost) VududuzLogger.LogReportedError($"{path} is damaged: up to {lost} of the last deeds are lost");
    }

    /// The number of frames that are lost.
    int Mend()
    {
        if (!TryMend(0, HeaderLength, IsHeaderRight)) return log.Length / FrameLength;
        for (var place = HeaderLength; IsOfThisLog(place); place += FrameLength)
        {
            if (!TryMend(place, FrameLength, () => IsFrameRight(place))) return CommitsFrom(place);
        }
        return 0;
    }

    bool TryMend(int place, int length, Func<bool> isRight)
    {
        if (isRight()) return true;
        for (var bit = 0; bit < length * 8; bit++)
        {
            var (at, mask) = (place + bit / 8, (byte)(1 << bit % 8));
            log[at] ^= mask;
            if (isRight())
            {
                RandomAccess.Write(file, log.AsSpan(at, 1), at);
                return true;
            }
            log[at] ^= mask;
        }
        return false;
    }

    bool IsHeaderRight() => SumOf(0, HeadersSums, default) == SumsAt(HeadersSums);

    bool IsFrameRight(int place)
    {
        var before = SumsAt(place == HeaderLength ? HeadersSums : place - FrameLength + Sums);
        return Foreign(place) == 0 && SumOf(place + FrameHeaderLength, FrameLength - FrameHeaderLength, SumOf(place, Salt, before)) == SumsAt(place + Sums);
    }

    /// Behind the log's end stand frames of an earlier one, with another salt. One bit of the salt may have flipped, too.
    bool IsOfThisLog(int place) => place + FrameLength <= log.Length && Foreign(place) <= 1;

    /// In how many bits the frame's salt differs from the header's.
    int Foreign(int place) => BitOperations.PopCount(MemoryMarshal.Read<ulong>(log.AsSpan(place + Salt)) ^ MemoryMarshal.Read<ulong>(log.AsSpan(HeadersSalt)));

    int CommitsFrom(int place)
    {
        var count = 0;
        for (; IsOfThisLog(place); place += FrameLength) count += MemoryMarshal.Read<int>(log.AsSpan(place + Commit)) == 0 ? 0 : 1;
        return count;
    }

    (uint, uint) SumsAt(int place) => (BinaryPrimitives.ReadUInt32BigEndian(log.AsSpan(place)), BinaryPrimitives.ReadUInt32BigEndian(log.AsSpan(place + 4)));

    (uint, uint) SumOf(int place, int length, (uint, uint) before)
    {
        var (first, second) = before;
        var words = MemoryMarshal.Cast<byte, uint>(log.AsSpan(place, length));
        for (var i = 0; i < words.Length; i += 2)
        {
            first += words[i] + second;
            second += words[i + 1] + first;
        }
        return (first, second);
    }
}
