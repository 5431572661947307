using Game.Saves.Files;
using MemoryPack;

namespace Game.Saves;

/// The content of the save file: the player's data, and the version that has written it.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerSaveData
{
    [MemoryPackOrder(0)] public PlayerData playerData { get => field ??= new(); set; }
    [MemoryPackOrder(1)] public string? version;
    [MemoryPackOrder(2)] public string? build;
    [MemoryPackOrder(3)] public string? permanentMigrationsBuild;
    [MemoryPackOrder(4)] public string? postInitPermanentMigrationsBuild;
    [MemoryPackOrder(5)] public long savesCounter;

    static partial void StaticConstructor() => DictionaryFormatterRegistration.Register();
}
