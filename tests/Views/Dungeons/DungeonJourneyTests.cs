using Engine.Input;
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Dungeons;
using Game.Dungeons.List;
using Game.Players;
using Game.Players.Energy;
using Game.Rewards.Items;
using Game.Stages;
using Infrastructure.Signals;
using Tests.Completion;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Dungeons;

/// On a Monday, with a party that nobody down there can stop.
public sealed class DungeonJourneyTests : IDisposable
{
    const double BattleSeconds = 300;

    readonly StartedGame started = new(disk: GrownPlayer.Disk(30));
    readonly PlayedGame game;

    public DungeonJourneyTests()
    {
        game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        started.Get<IBattlePreferencesProvider>().GetForConfigId(PlayerPartyKeyProvider.ROVUVODE_PARTY_KEY)!.isAutoBattleEnabled = true;
        Sample.OpenKingdom(game);
    }

    IRovuvodeProgressManager Progress => started.Get<IRovuvodeProgressManager>();

    public void Dispose()
    {
        Assert.Empty(game.Host.Errors);
        started.Dispose();
    }

    [Fact]
    public void Opened_for_diamonds_a_dungeon_leads_from_level_to_level()
    {
        started.Player.data.rovuvodeProgressData.Forget(RovuvodeType.Wisdom);
        var (diamonds, energy) = (started.Player.diamonds, started.Energy);
        game.Tap("Battle").Tap("Dungeons").Tap("Artifacts").See("Asle’s Peak").Tap("Potions").Tap("Duskspire").See("Open Duskspire*").Settled().Tap("200").See("Level 1").Settled();
        Assert.Equal(diamonds - 200, started.Player.diamonds);

        Fight().See("Next", BattleSeconds).Settled().SavePicture("Dungeon-Won");
        Assert.Equal((1, energy - 6), (Progress.GetRovuvodeLevel(RovuvodeType.Wisdom, SagaDifficulty.Normal), started.Energy));
        game.Tap("Next").Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the next dialog").See("Previous").Settled();
        game.Press(Key.Escape).See("Best time*").Press(Key.Escape).See("Ember Maw").Press(Key.Escape).See("Phantom Portal");
    }

    [Fact]
    public void Who_pays_for_a_dungeon_on_a_result_leaves_the_result_behind()
    {
        game.Tap("Battle").Tap("Dungeons").See("Duskspire").Present(game.Victory()).Settled();
        var duskspire = started.Get<IRovuvodeDefinitionModelProvider>().GetByType(RovuvodeType.Wisdom)!;
        game.Ask(() => started.Get<IProjectContextSignalBus>().Fire(new ShowRovuvodeLevelsSignal(duskspire)));
        game.See("Open Duskspire*").Settled().Tap("200").See("Level *").Press(Key.Escape).See("Ember Maw");
        Assert.Equal(1, game.Stack.ScreenCount);
    }

    [Fact]
    public void A_portal_that_was_closed_in_time_can_be_closed_at_once()
    {
        started.Player.data.rovuvodeProgressData.Forget(RovuvodeType.PinkPhantom);
        Progress.CompleteRovuvodeLevel(RovuvodeType.PinkPhantom, 0, new(turnsTaken: 1, timeTaken: 9000), didUseAutoBattle: false, SagaDifficulty.Normal, isQuickBattle: false);
        var (crystals, runes) = (started.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PhantomCrystal), Runes);
        var before = crystals.EnergyRemaining;

        game.Tap("Battle").Tap("Phantom Portal").Tap("The Pink Portal").See("Level 2").Settled();
        Fight().See("Again").See("Quick");
        Assert.Equal((before - 1, 2, 1), (crystals.EnergyRemaining, Ladder.GetTimesCompleted(0), Ladder.GetTopCompletionStats(0).turnsTaken));
        Assert.True(Runes > runes);
    }

    SingleRovuvodeProgressData Ladder => Progress.GetRovuvodeProgress(RovuvodeType.PinkPhantom, SagaDifficulty.Normal);
    int Runes => started.Player.itemAmount(PurchaseableItemTypes.TalentItem, ConsumableItemSystem.RoleCategoryAndTypeToItemId(TalentItemType.Basic, CharacterRoleCategory.Tank));

    /// From the list of levels, the uppermost.
    PlayedGame Fight()
    {
        game.Tap("Battle").Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the dialog").Settled();
        return game.Tap("Battle").See("Choose your party").Tap("AllHeroesCell#1").Tap("AllHeroesCell#2").Tap("AllHeroesCell#3").Settled().Tap("Battle");
    }
}
