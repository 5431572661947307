/*
 * Lists scenes of the kingdom as samples for the SceneTests base class: the map, the dialogs of
 * single buildings, and the popups about builders and offline production. Each class overrides
 * Prepare to start constructions, and its samples count on that state, so a change there alters
 * what the scenes show. The extension methods at the end find a building's manager and open its
 * dialog through a signal; the raid and random tests of this namespace use them too.
 */
using Game.Empire;
using Game.Empire.Builders;
using Game.Empire.Dialog;
using Game.Empire.Production;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Shell;
using Infrastructure.Signals;
using Tests.Screens;
using Xunit;

namespace Tests.Empire;

public sealed class KingdomSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(IGameSceneManager.EMPIRE_SCENE) { Name = "Kingdom" },
        new(IGameSceneManager.EMPIRE_SCENE) { Name = "Kingdom-Builders", Then = game => game.Tap("Builders").Host.Run(seconds: .3) },
    ];

    protected internal override int Day => 7;

    /// <summary>
    /// Puts the wood mill under construction, so that the map has a building in progress. The
    /// outcome is not checked here.
    /// </summary>
    protected internal override void Prepare(PlayedGame game) => game.Structure("WoodMill").PayForAndStartNewConstruction();
}

public sealed class StructureSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        Dialog("Castle", EmpireStructureDialogInfoViewMode.BuildOrUpgrade),
        Dialog("WoodMill", EmpireStructureDialogInfoViewMode.BuildOrUpgrade),
        Dialog("ValorTower", EmpireStructureDialogInfoViewMode.BuildOrUpgrade),
        Dialog("GoldMine", EmpireStructureDialogInfoViewMode.Overview),
        Dialog("ForceGoldMine", EmpireStructureDialogInfoViewMode.Overview, tab: 1),
        Dialog("House1", EmpireStructureDialogInfoViewMode.Overview),
        new(EmpireStructureLevelsDetailsDialogScene.Name, game => new StructureLevelsPayload(game.Structure("GoldMine"))),
    ];

    /// <summary>
    /// The WoodMill sample therefore shows its dialog in the middle of a construction, while Castle
    /// and ValorTower are not started here.
    /// </summary>
    protected internal override void Prepare(PlayedGame game) => game.Structure("WoodMill").PayForAndStartNewConstruction();

    /// <summary>
    /// All these samples share one scene, so the building's id goes into the name, as in
    /// "Structure-Castle". The dialog comes up through Visit instead of a payload.
    /// </summary>
    static Sample Dialog(string id, EmpireStructureDialogInfoViewMode mode, int? tab = null) => new(EmpireStructureDialogScene.Name)
    {
        Name = $"Structure-{id}",
        Opening = game => game.Visit(id, mode, tab),
    };
}

public sealed class BuilderSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(ConstructionSpeedupPopupScene.Name, game => new ConstructionSpeedupPopupPayload(game.Structure("WoodMill"))),
        new(ConstructionSpeedupQuickUseConfirmationView.SceneName, game => new ConstructionSpeedupQuickUseConfirmationState(
            game.Structure("WoodMill"), [.. game.Kingdom.Get<ConstructionSpeedupItemService>().Owned.Select(choice => choice.ToReward())], TotalSecondsReduction: 9000, OnConfirm: () => { })),
        new(AllBuildersBusyDialogView.SceneName, game => game.Kingdom.Get<IEmpireManager>().GetBuildersState()),
        new(OfflineIdleSummaryDialogView.SceneName, _ => new OfflineProductionCalculationResult
        {
            rewardsToCollect = [new(RewardType.gold, 12_400), new(RewardType.item, 3_150, ConsumableItemSystem.WOOD_ITEM_ID, PurchaseableItemTypes.ConstructionMaterial)],
            offlineTimespanSeconds = 30_000,
        }),
    ];

    /// <summary>
    /// The order matters: the extra builder is hired first, because two constructions must then run
    /// at the same time and both have to report Done.
    /// </summary>
    protected internal override void Prepare(PlayedGame game)
    {
        var services = game.Host.Services;
        services.Get<IEmpireBuildersManager>().HireExtraBuilder(600);
        foreach (var id in new[] { "WoodMill", "House1" }) Assert.Equal(ConstructionOutcome.Done, game.Structure(id).PayForAndStartNewConstruction());
        // Fills the inventory that the quick use sample reads through Owned.
        foreach (var id in ConsumableItemSystem.ALL_CONSTRUCTION_SPEEDUP_ITEMS)
            services.Get<ILocalPlayerProvider>().LocalPlayer!.AddItemToInventory(PurchaseableItemTypes.ConstructionSpeedup, id, 12);
    }
}

static class KingdomOfAGame
{
    public static IStructureManager Structure(this PlayedGame game, string id) => game.Host.Services.Get<IEmpireManager>().GetOrCreateStructureManager(id)!;

    /// Opens a building's dialog, wherever the building is on the map.
    public static PlayedGame Visit(this PlayedGame game, string id, EmpireStructureDialogInfoViewMode? mode = null, int? tab = null)
    {
        game.Open(() =>
        {
            // Firing the signal does not wait for the dialog, hence the completed task here and
            // the Until that follows.
            game.Kingdom.Get<IProjectContextSignalBus>().TryFire(new FocusOnStructureInstanceSignal(game.Structure(id).Instance, mode, tab));
            return Task.CompletedTask;
        });
        game.Until(() => game.Shown<EmpireStructureMainDialogView>() != null, "open the dialog").Host.Run(seconds: .5);
        // An error logged while the dialog opened fails the caller's test at this point.
        Assert.Empty(game.Host.Errors);
        return game;
    }
}
