using Game.Campaign;
using Game.Empire;
using Game.Empire.Houses;
using Game.Fusion;
using Game.Kit;
using Infrastructure.Localization;

namespace Game.Summons.Houses;

/// The nest: an egg for each kind that can be hatched.
public sealed class KingdomStructureViewModelDragonsNest(SummonHouse.Dependencies deps, IDragonFusionManager fusionManager)
    : SummonHouse(KingdomStructureType.DragonsNest, deps)
{
    const int MostEggs = 3;

    public override IEnumerable<KingdomStructureBubble> Bubbles
    {
        get
        {
            KingdomStructureBubble[] eggs = [.. PayableSummons(Summons).Take(MostEggs)];
            return TimedFusion(fusionManager, Lists.ShowDragonFusions) is { } fusion ? eggs.Append(fusion) : eggs;
        }
    }

    protected override UnlockItemType? UnlockItemType => Campaign.UnlockItemType.Dragons;

    protected override KingdomStructureEvent? QuietEvent => Summons.FirstOrDefault(summon => summon.Config.isSeasonalSummon) is { } seasonal
        ? new("Kingdom.StructureTavernSubTitleSeasonal".Translate(), () => SummonManager.GetSecondsUntilSummonEndTime(seasonal), seasonal.Config.Tint.ToTone())
        : null;

    IEnumerable<SummonInstanceData> Summons => SummonManager.SummonsData.Where(summon => summon.IsDragonSummon);

    public override void HandleStructureClick() => Lists.ShowDragonSummonList();

    protected override SummonInstanceData? GetBoostedSummon() =>
        Summons.FirstOrDefault(summon => summon.featuredSummonEventData is { IsActive: true } running && running.eventDto!.ui?.shouldHideInStructure != true);
}
