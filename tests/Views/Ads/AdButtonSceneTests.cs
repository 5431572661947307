/*
 * Supplies samples of three screens as they look when a play can be watched. Prepare brings the
 * game online, calls JoinAny and waits for a play; the samples add what their screen needs, either
 * a state to open with or a step in Then that leads to the right tab.
 */
using Engine.Input;
using Game.Ads;
using Game.Arena;
using Game.Battles.Costs;
using Game.GetMore;
using Game.Guilds;
using Game.Guilds.Hall;
using Game.Players.Energy;
using Game.QuickGo;
using Tests.Guilds;
using Tests.Screens;

namespace Tests.Ads;

/// Samples of screens that have an additional button when a play is ready.
public sealed class AdButtonSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(GetMoreEnergyPopupScene.Name, game =>
        {
            var energy = game.Kingdom.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE);
            // Uses up whatever energy is left, so that the state agrees with the reason
            // OutOfEnergy.
            energy.UseEnergy(energy.EnergyRemaining, "Test");
            return new GetMoreEnergyPopup.State(EnergyPopupReason.OutOfEnergy, energy);
        }) { Name = "Energy-Watch" },
        new(ActiveGuildScreenScene.Name) { Name = "GuildShop-Watch", Then = OpenShop },
        new(ArenaScene.RuzOri) { Name = "Arena-Watch", Then = CallOthers },
    ];

    static void OpenShop(PlayedGame game)
    {
        game.Shown<ActiveGuildScreenView>()!.LoadState(new ActiveGuildScreenState((int)GuildScreenTab.Shop));
        game.Settled();
    }

    /// The first time is free, later ones cost something.
    static void CallOthers(PlayedGame game)
    {
        while (game.Stack.TopScreen is not ArenaScreen) game.Press(Key.Escape).Settled();
        game.Shown<ArenaScreen>()!.ShowTab(IRuzOriUIController.TabType.Attack);
        game.Settled();
        // Taps away the free turn, if there still is one, so that the picture shows the tab with a
        // price.
        if (game.Host.StageInspector.Sees("FREE")) game.Tap("FREE").Settled();
    }

    protected internal override void Prepare(PlayedGame game)
    {
        game.GoOnline();
        game.JoinAny();
        game.Until(() => game.Host.Services.Get<IAdsManager>().IsAdReady(AdPlacements.PLACEMENT_FREE_ENERGY), "a play is ready");
    }
}
