using Game.Art;
using Game.Characters;
using Game.Empire;
using Game.Empire.Houses;
using Game.Fusion;
using Game.Kit.Surfaces;
using Game.StaticData;

namespace Game.Summons.Houses;

/// The tavern: new heroes, and the brew of the day over its door.
public sealed class KingdomStructureViewModelTavern(
    SummonHouse.Dependencies deps, ISummonPrioritizationManager summonPrioritization, IPlayerShardsManager playerShardsManager, IFusionManager fusionManager)
    : SummonHouse(KingdomStructureType.Tavern, deps)
{
    readonly List<int> shardedCharacterIds = [];

    public override string StructureDescription => "";

    public override IEnumerable<KingdomStructureBubble> Bubbles
    {
        get
        {
            if (shardedCharacterIds.Count == 0) playerShardsManager.PopulateShardedCharacterIds(shardedCharacterIds);
            KingdomStructureBubble?[] due =
            [
                .. PayableSummons(summonPrioritization.SortedSummons).Take(1).Select(bubble => (KingdomStructureBubble?)bubble),
                Recruit(shardedCharacterIds.Find(playerShardsManager.HasEnoughShardsToPurchase)),
                TimedFusion(fusionManager, Lists.ShowFusions),
            ];
            return due.OfType<KingdomStructureBubble>();
        }
    }

    public override void HandleStructureClick() => Lists.ShowSummonList();

    public override void HandleAwake(KingdomStructureView view) => TavernBrewOverlayView.Build(view.vfxContainer, GetBoostedSummon);

    protected override SummonInstanceData? GetBoostedSummon() => summonPrioritization.SortedSummons.FirstOrDefault(summon => summon.featuredSummonEventData?.IsActive == true);

    /// Somebody for whom all shards are there.
    KingdomStructureBubble? Recruit(int id) => DataLoader.GetCharactersBaseDataByID(id) is { IsSupported: true } hero
        ? new(new(null, Tone.White) { Picture = new ShardPicture(hero.CharClass) }, HandleStructureClick)
        : null;
}
