using Game.StaticData.Tables;
using MemoryPack;

namespace Game.Pillars;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PillarsPlayerData
{
    [MemoryPackOrder(4)] public PerCharacterClassData<List<PillarsItemPlayerData>?> items { get => field ??= new(); set; }
}
