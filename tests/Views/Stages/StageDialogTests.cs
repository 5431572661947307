/*
 * Drives the stage info dialog through a played game: turning between stages, starting battles,
 * running out of energy, and comparing the power it shows with that of the party selection.
 * Requests are built by StageInfoSceneTests.Request and mostly go over the signal bus through Open
 * and Fire, which return the game so that taps and expectations can be chained. PowerBesideTests
 * opens the dialog through its controller instead. Every test works on its own StartedGame, and
 * the kingdom has to be open before a request is sent.
 */
using Engine.Input;
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.PartySelection;
using Game.Players.Energy;
using Game.Rewards.Items;
using Game.Screens.Dialogs;
using Game.Stages;
using Infrastructure.Signals;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Stages;

public sealed class StageDialogTests : IDisposable
{
    readonly StartedGame started = new(disk: GrownPlayer.Disk(1));

    public StageDialogTests()
    {
        Game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(Game);
    }

    PlayedGame Game => started.Game;
    BattleInfo? Battle => started.Get<IBattleOrchestrator>().currBattleInfo;

    public void Dispose() => started.Dispose();

    [Fact]
    public void Arrows_and_keys_turn_through_the_open_stages_of_a_land()
    {
        // Stage 3-10 offers a first win and no "Next", so it is the furthest stage this player can
        // reach, while 3-9 is already won and has a best time.
        Open(episode: 3, stage: 9).See("Best time*").Tap("Next").See("Stage 3-10").Miss("Best time*").See("First win").Miss("Next");
        // Right has nowhere to go from 3-10 and must leave the dialog as it is.
        Game.Press(Key.Right).See("Stage 3-10").Press(Key.Left).See("Stage 3-9").Press(Key.Escape).Miss("Stage 3-9");
        // The arrows stay within one land: 3-1 has no "Previous", although land 2 lies before it.
        Open(episode: 3, stage: 1).Miss("Previous").Tap("Blitz in*").See("Win within*");
        Game.Press(Key.Escape).Miss("Win within*").Tap("Probabilities").See("100*");
    }

    [Fact]
    public void A_second_request_while_it_loads_is_dropped_and_a_booster_multiplies_the_price()
    {
        var (first, second) = (StageInfoSceneTests.Request(Game, 1, 1), StageInfoSceneTests.Request(Game, 1, 2));
        first.Payload.RewardBoosterType = RewardsBoosterType.Booster5X;

        // Both requests arrive in the same step, so the second one comes while the first is still
        // loading.
        Fire(first, second).See("Stage 1-1");

        // 25 is the price with the fivefold booster, which makes it 5 without.
        Assert.Equal("25", Game.Shown<BattleStageInfoDialogView>()!.startButton.PriceLabel.Text);
        // The wildcard also catches stage 1-2, which would appear now if the second request had
        // been queued instead of dropped.
        Game.Press(Key.Escape).Miss("Stage 1-*");
    }

    [Fact]
    public void A_new_land_is_entered_by_the_party_of_the_land_before_and_the_attempt_counts()
    {
        var (progress, original) = (started.Get<IGameProgressManager>(), started.Player.AllCharacters[^1]);
        // Only land 2 gets a party. Land 3 has none of its own, so the hero at position 3 can
        // reach the battle only by being taken over from there.
        progress.PersistParty("cmpgn|2", 0, [new(original.SerialId, 3)]);

        Open(episode: 3, stage: 10).Tap("Battle").See("Choose your party").Tap("Battle").Until(() => started.IsInBattle, "the battle");

        var hero = Assert.Single(Battle!.localPlayerStartingArmy);
        Assert.Equal((original.SerialId, 3, true), (hero.SerialId, hero.Position, Battle.ShouldShowDialogs));
        // Starting the battle has also stored the party under the key of the new land.
        Assert.Equal([new(original.SerialId, 3)], progress.GetAssignmentsForPartyKeyPrefix("cmpgn|3"));
        Assert.Equal(1, progress.GetOrCreateStageProgress(Battle.StageData!.StageID, SagaDifficulty.Normal).AttemptsCount);
    }

    [Theory]
    [InlineData("Buy")]
    [InlineData("Refill")]
    public void Without_energy_the_popup_comes_and_afterwards_the_party_stands_as_it_was(string way)
    {
        var energy = started.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE);
        started.Get<IGameProgressManager>().PersistParty("cmpgn|3", 0, [new(started.Player.AllCharacters[0].SerialId, 0)]);
        started.Player.AddItemToInventory(PurchaseableItemTypes.EnergyRefill, ConsumableItemSystem.ENERGY_REFILL_PVE_ID, 1);
        // Leaves exactly 4 energy, which is less than the battle costs.
        energy.UseEnergy(energy.EnergyRemaining - 4, "Test");
        var diamonds = started.Player.diamonds;

        Open(episode: 3, stage: 10).Tap("Battle").See("Choose your party").Tap("Battle").See("Battles cost energy*");
        Game.Host.Run(seconds: .5);
        Game.Tap(way).Until(() => Game.Stack.TopScreen is CharacterAlertDialog, "the question");
        var dialog = Game.Shown<CharacterAlertDialog>()!;
        Game.Host.Run(seconds: .5);
        // The question has one button for paying with diamonds and another for using the item, so
        // the click must match the way that was tapped.
        Game.Click(way == "Buy" ? dialog.DiamondsButton : dialog.AcceptButton);
        Game.Miss("Battles cost energy*");

        // A refill adds a whole cap to the 4 that were left instead of filling up to the cap. Only
        // "Buy" costs the 20 diamonds.
        Assert.Equal((4 + energy.EnergyCap, diamonds - (way == "Buy" ? 20 : 0)), (energy.EnergyRemaining, started.Player.diamonds));
        // No hero is chosen again here, so the battle starts only if the popup has left the party
        // alone.
        Game.Tap("Battle").Until(() => started.IsInBattle, "the battle");
    }

    PlayedGame Open(int episode, int stage) => Fire(StageInfoSceneTests.Request(Game, episode, stage)).See($"Stage {episode}-{stage}");

    /// <summary>
    /// Sends all requests within one callback, without a frame between them, which is what lets a
    /// test overlap two of them.
    /// </summary>
    PlayedGame Fire(params ShowBattleStageInfoSignal[] requests)
    {
        Game.Open(() =>
        {
            foreach (var request in requests) started.Get<IProjectContextSignalBus>().Fire(request);
            Assert.True(Game.Stack.IsScreenAboutToShow || !Game.Stack.IsEmpty);      // so that nothing else opens at home meanwhile
            return Task.CompletedTask;
        });
        return Game;
    }
}

public sealed class PowerBesideTests
{
    /// The power includes the dragon.
    [Fact]
    public void The_dialog_and_the_choice_of_the_party_tell_the_same_power()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(30));
        var game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(game);
        started.Get<IGameProgressManager>().PersistParty("cmpgn|7|hard", 0, [new(started.Player.AllCharacters[0].SerialId, 0)]);
        // The dragon is stored apart from the heroes, under the key of the party followed by ".0",
        // the same index that PersistParty got above.
        started.Player.data.DragonAssignmentPerKey["cmpgn|7|hard.0"] = new(started.Player.AllDragons[0].SerialId);

        game.Open(() => game.Kingdom.Get<BattleStageInfoUIController>().Open(StageInfoSceneTests.Request(game, episode: 7, stage: 1)));
        game.See("Rewards");
        // The text of the dialog becomes the beginning of the pattern that the party selection has
        // to match.
        var text = game.Shown<BattleStageInfoDialogView>()!.stageDisclaimerText.Text;
        game.Tap("Battle").See("Choose your party").See($"{text}*");        // the classes of the enemies follow
        // Without this check both screens could agree simply because both had left the dragon out.
        Assert.NotNull(game.Shown<PartySelectionView>()!.ViewModel!.Draft.SelectedDragon);
    }
}
