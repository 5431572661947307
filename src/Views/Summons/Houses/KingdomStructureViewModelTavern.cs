using Game.Art;
using Game.Characters;
using Game.Empire;
using Game.Empire.Houses;
using Game.Fusion;
using Game.Kit.Surfaces;
using Game.StaticData;

namespace Game.Summons.Houses;

/// The tavern on the map, where heroes are summoned. It has bubbles for available heroes, and above its door the picture of a brew, the currency for summons.
public sealed class KingdomStructureViewModelTavern(
    SummonStructureViewModel.Dependencies deps, ISummonPrioritizationManager summonPrioritization, IPlayerShardsManager playerShardsManager,
        IFusionManager fusionManager)
    : SummonStructureViewModel(KingdomStructureType.Tavern, deps)
{
    readonly List<int> shardedCharacterIds = [];
    readonly Dictionary<int, KingdomStructureBubbleData> recruits = [];

    public override string StructureDescription => "";

    public override void HandleStructureClick() => Lists.ShowSummonList();

    public override void HandleAwake(KingdomStructureView view) => TavernBrewOverlayView.Build(view.vfxContainer, GetBoostedSummonInstanceData);

    protected override void AddBubbles(List<KingdomStructureBubbleData> visibleBubbles)
    {
        AddPayable(visibleBubbles, summonPrioritization.SortedSummons, most: 1);
        AddRecruit(visibleBubbles);
        AddTimedFusion(visibleBubbles, fusionManager);
    }

    protected override void ShowFusions(int? eventId) => Lists.ShowFusions(eventId);

    protected override SummonInstanceData? GetBoostedSummonInstanceData() =>
        summonPrioritization.SortedSummons.FirstOrDefault(summon => summon.featuredSummonEventData?.IsActive == true);

    /// Adds a bubble above the tavern for the first hero whose shards are complete, so that the player can summon him.
    void AddRecruit(List<KingdomStructureBubbleData> visibleBubbles)
    {
        if (shardedCharacterIds.Count == 0) playerShardsManager.PopulateShardedCharacterIds(shardedCharacterIds);
        foreach (var id in shardedCharacterIds)
        {
            if (!playerShardsManager.HasEnoughShardsToPurchase(id)) continue;
            if (DataLoader.GetCharactersBaseDataByID(id) is not { IsSupported: true } hero) return;
            if (!recruits.TryGetValue(id, out var bubble))
                recruits[id] = bubble = new(new(null, RgbColor.White) { Picture = new ShardPicture(hero.CharClass) }, HandleStructureClick);
            visibleBubbles.Add(bubble);
            return;
        }
    }
}
