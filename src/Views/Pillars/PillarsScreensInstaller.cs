using Game.Campaign;
using Game.Empire;
using Game.Empire.Houses;
using Game.Installers;
using Game.QuickGo;
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Pillars;

sealed class PillarsScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<PillarsOfPowerUIController>();
        services.BindAll<PillarsStatsUpgradeUIController>();
        services.BindAll<PillarsOfPowerInfoUIController>();
        services.BindAll<KingdomStructureViewModelPillarsOfPower>();
    }
}

public sealed class PillarsOfPowerUIController(UIControllerInjectedDependencies deps, IUnlockConditionsManager unlocks)
    : AbstractUIController<PillarsOfPowerView, VoidPayload>(deps), IRoute<PillarsOfPowerOpenSignal>
{
    public override string SceneName => PillarsOfPowerScene.Name;
    public override bool IsPreloadAllowed => unlocks.IsUnlocked(UnlockItemType.PillarsOfPower);

    public Task Open(PillarsOfPowerOpenSignal signal) => Show(new VoidPayload());
}

public sealed class PillarsStatsUpgradeUIController(UIControllerInjectedDependencies deps) : AbstractUIController<PillarsStatsUpgradePopupView, PillarStone>(deps)
{
    public override string SceneName => PillarsStatsUpgradePopupView.SceneName;
}

public sealed class PillarsOfPowerInfoUIController(UIControllerInjectedDependencies deps) : AbstractUIController<PillarsOfPowerInfoPopupView, VoidPayload>(deps)
{
    public override string SceneName => PillarsOfPowerInfoPopupView.SceneName;
}

/// The pillars on the map. How many stones can be raised is told only until the player has looked.
public sealed class KingdomStructureViewModelPillarsOfPower(IUnlockConditionsManager unlocks, PillarsOfPowerManager manager, PillarsOfPowerUIController screen)
    : KingdomStructureViewModelBase(KingdomStructureType.PillarsOfPower, unlocks)
{
    bool didOpenPillarsScreen;

    public override IEnumerable<KingdomStructureBubble> Bubbles =>
        !didOpenPillarsScreen && manager.CountAffordableUpgrades() is > 0 and var count
            ? [new(new("pillar-bronze", 0xC98A4A, $"{count}"), HandleStructureClick, ShouldDismissCollectButtonAfterTap: true)]
            : [];

    protected override UnlockItemType? UnlockItemType => Campaign.UnlockItemType.PillarsOfPower;

    public override void HandleStructureClick()
    {
        didOpenPillarsScreen = true;
        screen.Show(new VoidPayload()).Forget();
    }
}
