using System.Diagnostics.CodeAnalysis;

namespace Game.Saves;

public interface IDataFileLoader
{
    /// The device setting that identifies the kingdom that was last restored from a daily copy, by the time at which that kingdom was begun.
    const string RestoredKingdomSetting = "RestoredKingdom";

    /// True if the disk failed during the last load. The save itself may still be intact.
    bool DidDiskFail { get; }

    /// The time of the loaded save if it is a daily copy that replaces damaged files. Otherwise null.
    long? RestoredBackupTime { get; }

    /// Loads the newest readable save of this device.
    bool Load([NotNullWhen(true)] out PlayerSaveData? save);

    /// Returns the older saves, the newest first. Used if the current one is readable but the game can't continue with it.
    IEnumerable<PlayerSaveData> LoadOlderSaves();

    /// Reads a save that was downloaded from the cloud. False if it is damaged.
    bool LoadFromSerializedData(ReadOnlySpan<byte> bytes, [NotNullWhen(true)] out PlayerSaveData? save);
}
