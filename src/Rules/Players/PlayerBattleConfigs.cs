using MemoryPack;

namespace Game.Players;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerBattleConfigs
{
    [MemoryPackOrder(0)] public List<PlayerBattleConfig> configs { get => field ??= []; set; }
}
