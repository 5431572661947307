using Game.Campaign;
using Game.Empire;
using Game.Empire.Houses;
using Game.Installers;
using Game.Screens.Controllers;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Pillars;

sealed class PillarsScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<PillarsOfPowerUIController>();
        services.BindScreen<PillarsStatsUpgradePopupView, PillarUpgradePopupPayload>(PillarsStatsUpgradePopupView.SceneName);
        services.BindScreen<PillarsOfPowerInfoPopupView, VoidPayload>(PillarsOfPowerInfoPopupView.SceneName);
        services.BindAll<KingdomStructureViewModelPillarsOfPower>();
    }
}

/// The building on the kingdom's map that opens the pillars of power, with which the player strengthens all heroes of a class. The number of affordable
/// upgrades is shown until the player has opened the screen.
public sealed class KingdomStructureViewModelPillarsOfPower(IUnlockConditionsManager unlocks, PillarsOfPowerManager manager, PillarsOfPowerUIController screen)
    : KingdomStructureViewModelBase(KingdomStructureType.PillarsOfPower, unlocks)
{
    bool didOpenPillarsScreen;

    public override IEnumerable<KingdomStructureBubbleData> Bubbles =>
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
