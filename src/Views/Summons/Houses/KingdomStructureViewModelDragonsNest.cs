/*
 * Adapts the shared summon building to dragons: it picks the dragon summon whose event is
 * announced, offers a seasonal dragon summon as the banner for when no event runs, and fills the
 * list of bubbles. The base class clears that list before it calls AddBubbles, so the counts there
 * start from zero.
 */
using Game.Campaign;
using Game.Empire;
using Game.Empire.Houses;
using Game.Fusion;
using Game.Kit;
using Infrastructure.Localization;

namespace Game.Summons.Houses;

/// The dragons' nest on the map. Has a bubble for each type of dragon egg that can be hatched.
public sealed class KingdomStructureViewModelDragonsNest(SummonStructureViewModel.Dependencies deps, IDragonFusionManager fusionManager)
    : SummonStructureViewModel(KingdomStructureType.DragonsNest, deps)
{
    const int MaxEggs = 3;

    SummonInstanceData? seasonal;

    protected override UnlockItemType? UnlockItemType => Campaign.UnlockItemType.Dragons;

    protected override StructureEventBanner? QuietEvent
    {
        get
        {
            seasonal = SummonManager.SummonsData.FirstOrDefault(summon => summon is { IsDragonSummon: true, Config.isSeasonalSummon: true });
            return seasonal is null ? null : new("Kingdom.StructureTavernSubTitleSeasonal".Translate(), SecondsLeft, seasonal.Config.Tint.ToRgbColor());
        }
    }

    /// <summary>
    /// The delegate is created once and reads the field when it is called, so QuietEvent has to set
    /// `seasonal` before handing it out.
    /// </summary>
    Func<long> SecondsLeft => field ??= () => SummonManager.GetSecondsUntilSummonEndTime(seasonal!);

    public override void HandleStructureClick() => Lists.ShowDragonSummonList();

    protected override void AddBubbles(List<KingdomStructureBubbleData> visibleBubbles)
    {
        // Asks for up to 4, one more than MaxEggs, so that exactly 3 payable summons can be told
        // from more.
        AddPayable(visibleBubbles, SummonManager.SummonsData, MaxEggs + 1);
        var payable = visibleBubbles.Count;
        AddTimedFusion(visibleBubbles, fusionManager);
        if (payable > MaxEggs) visibleBubbles.RemoveAt(MaxEggs);
        else if (payable == MaxEggs && visibleBubbles.Count > payable) visibleBubbles.RemoveAt(0);     // leaves room for the fusion's bubble
    }

    protected override void ShowFusions(int? eventId) => Lists.ShowDragonFusions(eventId);

    /// <summary>
    /// An event without ui data counts as visible, since null != true holds.
    /// </summary>
    protected override SummonInstanceData? GetBoostedSummonInstanceData() => SummonManager.SummonsData.FirstOrDefault(summon =>
        summon is { IsDragonSummon: true, featuredSummonEventData: { IsActive: true } activeEvent } && activeEvent.eventDto!.ui?.shouldHideInStructure != true);
}
