using Game.Rewards;
using MemoryPack;

namespace Game.Passes;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class BattlePassLevelProgressData
{
    [MemoryPackOrder(0)] public Dictionary<BattlePassTierRewardType, bool> collectionData { get => field ??= []; set; } // before rewards were counted
    [MemoryPackOrder(1)] public Dictionary<BattlePassTierRewardType, PlayerReward> rewards { get => field ??= []; set; }
    [MemoryPackOrder(2)] public Dictionary<BattlePassTierRewardType, int> eligibilityCountPerType { get => field ??= []; set; }
    [MemoryPackOrder(3)] public Dictionary<BattlePassTierRewardType, int> collectionCountPerType { get => field ??= []; set; }
}
