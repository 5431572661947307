/*
 * Holds plain data for MemoryPack in its version-tolerant mode, where the order numbers identify
 * the fields: a new field needs a new number, and existing numbers must not be changed or reused.
 */
using MemoryPack;

namespace Game.Arena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class BotArenaDataSDO
{
    [MemoryPackOrder(0)] public int playerLevel;
    [MemoryPackOrder(1)] public long lastActive;
    [MemoryPackOrder(2)] public int characterCount;
    [MemoryPackOrder(3)] public int armyPower;
    [MemoryPackOrder(4)] public int ruzOriScore;
    [MemoryPackOrder(5)] public string? firebaseId;
    [MemoryPackOrder(6)] public string? name;
    [MemoryPackOrder(7)] public int avatarCharacterId;
}
