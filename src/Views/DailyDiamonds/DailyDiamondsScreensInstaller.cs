/*
 * Registers the diamond mine's screen controller, its building on the map and its row in the
 * construction panel, and defines the last two. Both read the manager's current state whenever
 * they are asked for their looks, and both open the same screen when clicked. They rank the states
 * differently: the bubble puts waiting pack diamonds before everything, while the row checks for a
 * lock first. The row provider also passes changes of the mine on to the panel as a signal.
 */
using Game.Campaign;
using Game.Empire;
using Game.Empire.Buildings;
using Game.Empire.Houses;
using Game.Empire.Panel;
using Game.Installers;
using Game.Kit;
using Game.Screens.Controllers;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.DailyDiamonds;

sealed class DailyDiamondsScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<DailyDiamondsUIController>();
        services.BindAll<KingdomStructureViewModelDailyDiamonds>();
        services.BindAll<DiamondMineRowProvider>();
    }
}

/// The diamond mine's building on the map. Its bubble shows the state of the mine.
public sealed class KingdomStructureViewModelDailyDiamonds(IUnlockConditionsManager unlocks, DailyDiamondsManager manager, DailyDiamondsUIController screen)
    : KingdomStructureViewModelBase(KingdomStructureType.DiamondMine, unlocks)
{
    /// <summary>
    /// The bubble handed out last, if any. It is kept even while no bubble is shown, so the same
    /// object is reused if its look returns.
    /// </summary>
    KingdomStructureBubbleData[] bubbles = [];

    /// The bubbles above the mine's building. Returns the same objects until their appearance changes.
    public override IEnumerable<KingdomStructureBubbleData> Bubbles => GetBubbleData() is not { } look ? []
        : bubbles is [{ Look: var last }] && last == look ? bubbles
        : bubbles = [new(look, HandleStructureClick)];

    /// <summary>
    /// The Campaign prefix is needed because the plain name would mean this property here.
    /// </summary>
    protected override UnlockItemType? UnlockItemType => Campaign.UnlockItemType.DailyDiamondsStructure;

    public override void HandleStructureClick() => screen.Show(new VoidPayload()).Forget();

    /// <summary>
    /// Pack diamonds come first, so the gift appears even above a locked mine. An empty mine falls
    /// through to null and has no bubble.
    /// </summary>
    BubbleData? GetBubbleData() => manager.ArePackDiamondsReadyToCollect ? new("gift", 0xFFE27A) : manager.GetMineState() switch
    {
        DiamondMineState.Locked => new("lock", Palette.Slate),
        DiamondMineState.Full => new("diamond", 0xFFE27A),
        DiamondMineState.Collecting => new("diamond", Palette.Cream),
        _ => null,
    };
}

/// The diamond mine's row in the construction panel.
sealed class DiamondMineRowProvider(DailyDiamondsManager manager, IUnlockConditionsManager unlocks, DailyDiamondsUIController screen,
    IProjectContextSignalBus signals)
    : SignalListenerBase, IConstructionPanelRowProvider
{
    /// <summary>
    /// The panel learns through this second signal that its rows have to be read again.
    /// </summary>
    public override void Initialize() => listening.To<DailyDiamondsChangedSignal>(signals, _ => signals.TryFire(new ConstructionPanelRowsChangedSignal()));

    public IEnumerable<ConstructionPanelItemViewModel> Rows()
    {
        var isOpen = unlocks.IsUnlocked(UnlockItemType.DailyDiamondsStructure);
        // A null action leaves the row without a click while the building is locked.
        var row = new ConstructionPanelItemViewModel(ConstructionPanelItemType.DiamondMine,
            "diamond", "Empire.ConstructionPanel.Production.DiamondMine".Translate(),
            ActionButtonVisuals.Navigate, isOpen ? () => screen.Show(new VoidPayload()).Forget() : null);
        // The first match wins: locked, pack diamonds, full, then progress. If the building is
        // unlocked but the mine is not, the row looks locked yet still opens the screen, where the
        // mine can be unlocked. Progress is a function, so each call reads the current amounts and
        // time.
        return
        [
            !isOpen || manager.GetMineState() == DiamondMineState.Locked
                ? row with { Subtitle = Text("LockedSubtitle"), ActionButtonVisuals = ActionButtonVisuals.Locked }
            : manager.ArePackDiamondsReadyToCollect
            ? row with { Subtitle = Text("Collect"), ActionButtonVisuals = ActionButtonVisuals.Completed, ShouldShowNotification = true }
            : manager.GetMineState() == DiamondMineState.Full
            ? row with { Subtitle = Text("Full"), ActionButtonVisuals = ActionButtonVisuals.Completed, ShouldShowNotification = true }
            : row with { Progress = () => new EmpireAnimatedSlider.Snapshot(manager.CurrentLevelEconomy.capacity,
                manager.GetMineDiamondsToCollect(), manager.GetSecondsUntilMineIsFull()) },
        ];
    }

    static string Text(string state) => $"Empire.ConstructionPanel.Production.DiamondMine.{state}".Translate();
}
