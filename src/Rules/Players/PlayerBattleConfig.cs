using MemoryPack;

namespace Game.Players;

/// How the player likes to fight one kind of battle.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerBattleConfig
{
    [MemoryPackOrder(0)] public string? key;
    [MemoryPackOrder(1)] public bool isAutoBattleEnabled;
    [MemoryPackOrder(2)] public float preferredAutoBattleSpeed = 1;
}
