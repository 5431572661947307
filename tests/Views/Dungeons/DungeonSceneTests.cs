/*
 * Supplies samples of the dungeon screens: the lists, the levels of four dungeons, a portal's
 * stage dialog and the popup for a currency that resets daily. Levels and the stage dialog get
 * their definitions through Dungeon, from the running kingdom.
 */
using Game.Currencies;
using Game.Dungeons;
using Game.Dungeons.Levels;
using Game.Dungeons.List;
using Game.QuickGo;
using Game.Screens.Routing;
using Game.Stages;
using Tests.Screens;

namespace Tests.Dungeons;

public sealed class DungeonSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(RovuvodeScene.Name),
        new(RovuvodeScene.Name) { Name = "Dungeons-Food", Then = game => game.Tap("DragonFood").Settled() },
        new(RovuvodeScene.Name) { Name = "Dungeons-Portals", Opening = Portals },
        Levels(RovuvodeType.Faith),
        Levels(RovuvodeType.Artifacts2),
        Levels(RovuvodeType.Ravagers),
        Levels(RovuvodeType.PinkPhantom),
        new(BattleStageInfoScene.Name, game => new ShowBattleStageInfoSignal(
            game.Kingdom.Get<RovuvodeStageInfoViewModel.Factory>().Create(Dungeon(game, RovuvodeType.GreenPhantom).LevelDefinitions[7].StageData, TopPanelState.Empty))) { Name = "StageInfo-Portal" },
        new(DailyResettingCurrencyPopupScene.Name, game => game.Kingdom.Get<IDailyResettingBattleCurrencyPopupViewModel[]>()[0]),
    ];

    /// <summary>
    /// Goes through the map's screens, because the category is chosen by the signal. Open expects a
    /// task, so a finished one is returned.
    /// </summary>
    static void Portals(PlayedGame game) => game.Open(() =>
    {
        game.Kingdom.Get<MapScreensManager>().Open(new ShowDungeonsSignal(RovuvodeCategory.Phantom));
        return Task.CompletedTask;
    });

    /// <summary>
    /// The type is part of the name, as in Levels-Faith, since the samples share one scene.
    /// </summary>
    static Sample Levels(RovuvodeType type) => new(DungeonLevelsScene.Name, game => new RovuvodeLevelsState(Dungeon(game, type))) { Name = $"Levels-{type}" };

    static RovuvodeDefinitionModel Dungeon(PlayedGame game, RovuvodeType type) => game.Kingdom.Get<IRovuvodeDefinitionModelProvider>().GetByType(type)!;
}

/// <summary>
/// Shows the list to a player of day 1, for whom Accessories is still locked. The day is set per
/// class, so this sample can't stand among the others.
/// </summary>
public sealed class LockedDungeonSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples => [new(RovuvodeScene.Name) { Name = "Dungeons-Locked", Then = game => game.Tap("Accessories").Settled() }];

    protected internal override int Day => 1;
}
