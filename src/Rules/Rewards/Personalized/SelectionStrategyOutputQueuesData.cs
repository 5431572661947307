using Game.Rewards.Items;
using Game.StaticData.Tables;
using MemoryPack;

namespace Game.Rewards.Personalized;

/// The heroes, items and potion classes that were recently chosen as random rewards, the oldest first. Saved so that rewards aren't repeated too soon.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class SelectionStrategyOutputQueuesData
{
    [MemoryPackOrder(0)] public PerRarityData<List<int>?> heroesIdsPerRarity { get => field ??= new(); set; }
    [MemoryPackOrder(1)] public List<int>? itemsIds;
    [MemoryPackOrder(2)] public List<PotionClass> potionClasses { get => field ??= []; set; }
}
