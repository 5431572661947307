using System.Diagnostics.CodeAnalysis;

namespace Game.Saves;

public interface IDataFileLoader
{
    /// The disk failed at the last load. The save itself may well be sound.
    bool DidDiskFail { get; }

    /// When the save of the last load was written, if it is the copy of a day that stands in for damaged ones.
    long? RestoredBackupTime { get; }

    /// The newest save on this device that can be read.
    bool Load([NotNullWhen(true)] out PlayerSaveData? save);

    /// For a save that can be read, but not played: those before it, the newest first.
    IEnumerable<PlayerSaveData> LoadOlderSaves();

    /// For a save that comes from the cloud.
    bool LoadFromSerializedData(ReadOnlySpan<byte> bytes, [NotNullWhen(true)] out PlayerSaveData? save);
}
