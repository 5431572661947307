/*
 * Plays dungeons and portals from the battle button to the result: paying for a closed dungeon,
 * going back through lists, series, quick battles and leaving halfway. The constructor starts a
 * game of day 30, turns on auto battle for the party key and opens the kingdom, so a test begins
 * at home. Fight then goes from a level list into a battle, and the tests wait for the result they
 * expect. Dispose checks that the host has met no errors.
 */
using Engine.Input;
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Dungeons;
using Game.Dungeons.List;
using Game.Players;
using Game.Players.Energy;
using Game.PlayModes;
using Game.Rewards.Items;
using Game.Stages;
using Infrastructure.Signals;
using Tests.Completion;
using Tests.Heroes;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Dungeons;

/// Tests on a Monday, with a very strong party.
public sealed class DungeonJourneyTests : IDisposable
{
    /// <summary>
    /// The longest wait for a result, not the length of a battle.
    /// </summary>
    const double BattleSeconds = 300;

    readonly StartedGame started = new(disk: GrownPlayer.Disk(30));
    readonly PlayedGame game;

    public DungeonJourneyTests()
    {
        game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        // With auto battle on, no test has to play turns; it just waits for the end.
        started.Get<IBattlePreferencesProvider>().GetForConfigId(PlayerPartyKeyProvider.ROVUVODE_PARTY_KEY)!.isAutoBattleEnabled = true;
        Sample.OpenKingdom(game);
    }

    IRovuvodeProgressManager Progress => started.Get<IRovuvodeProgressManager>();

    /// <summary>
    /// xUnit makes a new instance for each test and disposes it afterwards, so the error check
    /// covers them one by one and no progress passes from test to test.
    /// </summary>
    public void Dispose()
    {
        Assert.Empty(game.Host.Errors);
        started.Dispose();
    }

    [Fact]
    public void Opened_for_diamonds_a_dungeon_leads_from_level_to_level()
    {
        // Forgetting the progress makes the player a beginner here, so that the win below is the
        // first.
        started.Player.data.rovuvodeProgressData.Forget(RovuvodeType.Wisdom);
        var (diamonds, energy) = (started.Player.diamonds, started.Energy);
        game.Tap("Battle").Tap("Dungeons").Tap("Artifacts").See("Asle’s Peak").Tap("Potions").Tap("Duskspire").See("Open Duskspire*").Settled().Tap("200").See("Level 1").Settled();
        Assert.Equal(diamonds - 200, started.Player.diamonds);

        Fight().See("Next", BattleSeconds).Settled().SavePicture("Dungeon-Won");
        // The first win counts as level 1 and costs 6 energy, on top of the 200 diamonds that
        // opened the dungeon.
        Assert.Equal((1, energy - 6), (Progress.GetRovuvodeLevel(RovuvodeType.Wisdom, SagaDifficulty.Normal), started.Energy));
        game.Tap("Next").Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the next dialog").Settled();
        // Each Escape goes back one step: from the dialog to the levels, to the dungeons, and to
        // the ways to a battle.
        game.Press(Key.Escape).See("Best time*").Press(Key.Escape).See("Ember Maw").Press(Key.Escape).See("Phantom Portal");
    }

    /// On a narrow stage, where both lists have to scroll.
    [Fact]
    public void Who_comes_back_to_a_list_stands_where_they_were_and_from_home_the_campaign_comes_first()
    {
        game.Host.Stage.Resize(.75f);
        AwaitModes(game.Tap("Battle"));
        var modes = game.Shown<PlayModesView>()!.contentPanel.Get<Scroll>()!;
        // Halfway is neither end, so a list that was merely reset would be noticed later.
        modes.Normalized = new(0, .5f);
        game.Tap("Dungeons").See("Duskspire").Settled();
        var dungeons = game.Shown<RovuvodeScreenView>()!.content.Get<Scroll>()!;
        // Default is zero, the opposite end from the 1 at which a fresh list stands.
        dungeons.Normalized = default;
        game.Tap("Lionheart Vale").See("Level *").Settled();
        Fight().See("Battle report", BattleSeconds).Settled().Tap("CloseButton").See("Level *").Settled();
        game.Press(Key.Escape).See("Lionheart Vale").Settled();
        Assert.Equal(0, dungeons.Normalized.Y, tolerance: .01f);

        game.Tap("Accessories").Settled();
        // Another category starts at its beginning and doesn't take over the 0 of the last one.
        Assert.Equal(1, dungeons.Normalized.Y, tolerance: .01f);
        AwaitModes(game.Press(Key.Escape));
        Assert.Equal(.5f, modes.Normalized.Y, tolerance: .01f);
        game.Tap("Guild Bosses").See("Create a guild").Settled();
        AwaitModes(game.Press(Key.Escape).Settled().Tap("Battle"));
        // This time the way led through the home screen, so the half from before is forgotten.
        Assert.Equal(1, modes.Normalized.Y, tolerance: .01f);

        static void AwaitModes(PlayedGame game) => game.Until(() => game.Stack.TopScreen is PlayModesView, "the ways to a battle").Settled();
    }

    [Fact]
    public void Who_pays_for_a_dungeon_on_a_result_leaves_the_result_behind()
    {
        game.Tap("Battle").Tap("Dungeons").See("Duskspire").Present(game.Victory()).Settled();
        var duskspire = started.Get<IRovuvodeDefinitionModelProvider>().GetByType(RovuvodeType.Wisdom)!;
        game.Ask(() => started.Get<IProjectContextSignalBus>().Fire(new ShowDungeonLevelsSignal(duskspire)));
        game.See("Open Duskspire*").Settled().Tap("200").See("Level *").Press(Key.Escape).See("Ember Maw");
        // The dungeon list alone is left; a result still lying beneath it would make the count 2.
        Assert.Equal(1, game.Stack.ScreenCount);
    }

    [Fact]
    public void Who_is_inside_when_the_dungeon_closes_is_asked_as_before_its_door()
    {
        game.Tap("Battle").Tap("Dungeons").Tap("Ember Maw").See("Level *").Settled();
        // The day passes while the result is shown, so the dungeon that was open for the fight is
        // closed when Again is tapped.
        Fight().See("Again", BattleSeconds).Settled().Pass(TimeSpan.FromDays(1));
        game.Tap("Again").See("Open Ember Maw*").Settled().Tap("Back").Settled().Tap("CloseButton").See("Level *").Settled();
        // Having declined once, the player gets the same question at the level list. The last
        // Fight shows that paying has really opened the dungeon.
        game.Tap("Battle").See("Open Ember Maw*").Settled().Tap("200").See("Level *").Settled();
        Fight();
    }

    /// Otherwise the next battle would start a series.
    [Fact]
    public void A_series_for_which_the_dungeon_has_closed_is_over()
    {
        game.Tap("Battle").Tap("Dungeons").Tap("Ember Maw").See("Level *").Settled();
        game.Tap("Battle#2").Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the dialog").Settled();
        game.Tap("Battle").See("Choose your party").Tap("AllHeroesCell#1").Settled().Tap("Multi*").See("How many battles?").Settled().Pass(TimeSpan.FromDays(1));
        game.Tap("Battle ×*").See("Open Ember Maw*").Settled().Tap("Back").Settled();
        // Declining to pay has to end the series that the Battle × button was about to start.
        Assert.False(started.Get<IMultiBattleManager>().IsMultiBattleRunning);
    }

    [Fact]
    public void A_portal_that_was_closed_in_time_can_be_closed_at_once()
    {
        started.Player.data.rovuvodeProgressData.Forget(RovuvodeType.PinkPhantom);
        // Books a win of the first level in a single turn. It unlocks Level 2 and sets a record
        // that the fight below can't beat.
        Progress.CompleteRovuvodeLevel(RovuvodeType.PinkPhantom, 0, new(turnsTaken: 1, timeTaken: 9000), didUseAutoBattle: false, SagaDifficulty.Normal, isQuickBattle: false);
        var (crystals, runes) = (started.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PhantomCrystal), Runes);
        var before = crystals.EnergyRemaining;

        game.Tap("Battle").Tap("Phantom Portal").Tap("The Pink Portal").See("Level 2").Settled();
        Fight().See("Again").See("Quick");
        // The first level now has two wins, the booked one and this one, and the best stays at 1
        // turn. The fight has cost one crystal.
        Assert.Equal((before - 1, 2, 1), (crystals.EnergyRemaining, Ladder.GetTimesCompleted(0), Ladder.GetTopCompletionStats(0).turnsTaken));
        Assert.True(Runes > runes);
    }

    [Fact]
    public void Who_closes_the_game_at_a_portal_is_paid_for_the_waves_that_were_beaten()
    {
        started.Player.data.rovuvodeProgressData.Forget(RovuvodeType.PinkPhantom);
        var (battles, tomes) = (started.Get<IBattleOrchestrator>(), Tomes);
        game.Tap("Battle").Tap("Phantom Portal").Tap("The Pink Portal").See("Level 1").Settled();
        Fight();
        // While there is no battle or no summons yet, the comparison is null > 0, which is false,
        // so the wait goes on until a first wave is cleared.
        started.RunUntil(() => battles.currBattleInfo?.PortalSummons?.GetClearedWaves().Count > 0);
        game.Do(battles.ForcePlayerRunIfNeeded);
        Assert.Equal(BattleInfoResult.Retreat, battles.currBattleInfo!.result);
        Assert.True(Tomes > tomes);
    }

    SingleRovuvodeProgressData Ladder => Progress.GetRovuvodeProgress(RovuvodeType.PinkPhantom, SagaDifficulty.Normal);
    /// <summary>
    /// Counts one kind of item, the basic one for tanks, so the test relies on the Pink Portal
    /// paying in it.
    /// </summary>
    int Runes => started.Player.itemAmount(PurchaseableItemTypes.TalentItem, ConsumableItemSystem.RoleCategoryAndTypeToItemId(TalentItemType.Basic, CharacterRoleCategory.Tank));

    /// <summary>
    /// Summed over the classes, so that it doesn't matter for which of them the tomes are.
    /// </summary>
    int Tomes => CharacterClassesExtensions.VALUES.Sum(of => started.Player.itemAmount(PurchaseableItemTypes.XpTome, ConsumableItemSystem.XpTomeItemIdForCharacterClass(of)));

    /// Fights on the first level in the list.
    PlayedGame Fight()
    {
        // Battle is tapped three times: in the level list, in the stage dialog and under the
        // chosen party. The method returns as soon as the battle is started, so callers have to
        // wait for its end themselves.
        game.Tap("Battle").Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the dialog").Settled();
        game.Tap("Battle").See("Choose your party");
        for (var hero = 1; hero <= 5; hero++) game.Tap($"AllHeroesCell#{hero}");       // three heroes could lose
        return game.Settled().Tap("Battle");
    }
}
