using MemoryPack;

namespace Game.Players;

/// The player's auto-battle settings for one game mode.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerBattleConfig
{
    [MemoryPackOrder(0)] public string? key;
    [MemoryPackOrder(1)] public bool isAutoBattleEnabled;
    [MemoryPackOrder(2)] public float preferredAutoBattleSpeed = 1;
}
