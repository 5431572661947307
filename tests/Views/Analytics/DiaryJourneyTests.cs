/*
 * Plays through a purchase, an advertisement, a battle, a summoning and an artifact upgrade in one
 * game, then reads the analytics log back from disk and compares the order of events. The
 * constructor binds the log store to a temporary folder, which makes the files readable here. The
 * steps share one game, so each has to leave the screens in a state from which the next can start.
 */
using System.Text.Json;
using Engine.Input;
using Game.Ads;
using Game.Analytics;
using Game.Artifacts;
using Game.Artifacts.Smithy;
using Game.Battles.Costs;
using Game.Campaign;
using Game.Cloud;
using Game.GetMore;
using Game.Players.Energy;
using Game.Saves;
using Game.Shop;
using Game.Stages;
using Infrastructure.Clocks;
using Tests.Campaign;
using Tests.Heroes;
using Tests.Infrastructure;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Analytics;

public sealed class DiaryJourneyTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("diary");
    readonly string logWriter;
    /// <summary>
    /// Field initialisers run before the constructor's body, so this exists before the game starts;
    /// Dispose ends it after the game.
    /// </summary>
    readonly Reports reports = new();
    readonly StartedGame started;

    public DiaryJourneyTests()
    {
        // A subfolder, because the game deletes it at the end of the test, while Dispose still has
        // to find the parent to delete it.
        logWriter = Path.Combine(folder.FullName, "diary");
        started = new(disk: GrownPlayer.Disk(30), bindings: services => services.BindInstance(new AnalyticsLogStore(logWriter, GameClock.Current)));
        started.Player.data.didShowAskForRatingPopup = true;
        Sample.OpenKingdom(Game);
    }

    PlayedGame Game => started.Game;

    public void Dispose()
    {
        started.Dispose();
        reports.Dispose();
        folder.Delete(recursive: true);
    }

    [Fact]
    public void An_hour_of_play_can_be_read_in_the_diary()
    {
        Game.Open(() => Game.Kingdom.Get<ShopScreenUIController>().Open(new ShopRequestedSignal(new(ShopSectionLinkType.Gold))));
        Game.See("Gold").Settled().Tap("20").See("Buy now").Settled().Tap("Buy now").Settled().Tap("Collect").See("Gold");

        var energy = started.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE);
        // Uses up whatever is left, so that the popup's reason, OutOfEnergy, is true.
        energy.UseEnergy(energy.EnergyRemaining, "Test");
        Game.Show(new GetMoreEnergyPopup.State(EnergyPopupReason.OutOfEnergy, energy));
        Game.Until(() => started.Get<IAdsManager>().IsAdReady(AdPlacements.PLACEMENT_FREE_ENERGY), "a play").Settled().Tap("Puppet show").See("Bravo!").Tap("Bravo!").Miss("Bravo!");

        Game.OpenCampaign(new(CampaignSceneState.ScreenToShow.StagePopup, "CampaignStage-E01-S04", 1, SagaDifficulty.Normal));
        Game.Until(() => Game.Stack.TopScreen is BattleStageInfoDialogView, "the dialog").Tap("Battle").Tap("AllHeroesCell#1").Tap("AllHeroesCell#2").Tap("AllHeroesCell#3").Tap("Auto");
        Game.Tap("Battle*").See("Again*", seconds: 300);
        Game.Do(() => Game.Stack.CloseAllScreens());

        Game.Do(() => started.Get<IFirebaseManager>().AuthenticateAnonymously());
        // Authentication goes on after the call returns, so the login waits for it.
        Game.Until(() => started.Get<IFirebaseManager>().IsAuthenticated, "the server");
        Game.Open(() => started.Get<IFirebaseManager>().Login(started.Player));
        Game.Tap("Tavern").Tap("Summon2").Tap("SummonOne").See("Done", seconds: 60).Tap("Done").Miss("Done").Press(Key.Escape);

        // Needs an artifact that was never upgraded; First throws if the player has none.
        var piece = started.Get<IPlayerArtifactsManager>().Artifacts.Values.First(piece => piece.level == 0);
        Game.Open(ArtifactUpgradeDialogScene.Name, new ArtifactUpgradePayload(piece));
        Game.Settled().Tap("Upgrade").Press(Key.Escape).Settled();

        // Saves before reading, so that the events up to here are in the files.
        started.Get<AnalyticsLogWriter>().Save();
        // Each line of the log is a JSON document of its own; those without an "event" are passed
        // over.
        var events = Directory.GetFiles(logWriter).SelectMany(File.ReadLines).Select(line => JsonDocument.Parse(line).RootElement)
            .Where(line => line.TryGetProperty("event", out _)).Select(line => line.GetProperty("event").GetString()!).ToList();
        string[] deeds =
        [
            "ShopItemClicked", "ShopItemPurchased", "AdClick", "AdStart", "AdOpened", "AdImpressionRecorded", "AdRevenue", "AdRewarded", "AdComplete", "EnergyGained", "AdClosed",
            "StageLoadingStart", "StageLoadingEnd", "CampaignBattleWon", "Summon", "ArtifactUpgrade",
        ];
        // Events outside the list may come at any point, but the listed ones must come in this
        // order and once each. A second "AdClick", for example, would give 17 entries against 16.
        Assert.Equal(deeds, events.Where(deeds.Contains));
        started.Get<IGameDataManager>().DeleteDataForNewGame();
        Assert.False(Directory.Exists(logWriter));
        Assert.DoesNotContain(reports.Messages, message => message.Contains("null value"));
        Assert.Empty(Game.Host.Errors);
    }
}
