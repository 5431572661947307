using System.Diagnostics.CodeAnalysis;

namespace Game.Saves;

public interface IDataFileLoader
{
    /// The newest save on this device that can be read.
    bool Load([NotNullWhen(true)] out PlayerSaveData? save);

    /// For a save that comes from the cloud.
    bool LoadFromSerializedData(ReadOnlySpan<byte> bytes, [NotNullWhen(true)] out PlayerSaveData? save);
}
