/*
 * Plays the arena and the towers arena through their screens, from the first defense to the chest
 * at the end of the week. The constructor adds strong heroes, turns on auto battle and goes online
 * before the kingdom opens. The tests then reach the opponents, mostly by OpenArena or ComeIn, and
 * fight with Attack, which returns once the battle's music plays; SeeResult waits for the outcome.
 * Pass moves the clock across days and seasons, and Dispose fails a test whose host has collected
 * errors.
 */
using Backend.Local;
using Engine.Drawing;
using Engine.Input;
using Game.Arena;
using Game.Arena.Attack;
using Game.Arena.Results;
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Players;
using Game.Players.Energy;
using Game.QuickGo;
using Game.Sounds;
using Game.Widgets.Audio;
using Infrastructure.Cloud;
using Infrastructure.Signals;
using Tests.Guilds;
using Tests.Players;
using Xunit;

namespace Tests.Arena;

/// Tests from the kingdom to the arena by clicks, with a very strong party.
public sealed class ArenaJourneyTests : IDisposable
{
    readonly StartedGame started = new(disk: GrownPlayer.Disk(30));
    readonly PlayedGame game;

    public ArenaJourneyTests()
    {
        game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        // Adds one hero per class. DistinctBy keeps the first of each class, and the sorting puts
        // the highest rarity first, so a class with a rare and an epic hero gives the epic one.
        foreach (var giant in RealContent.Tables.CharactersBaseData.InitializedCharactersBaseDatas
            .Where(known => known is { type: CharacterTypes.CharacterTypeHero, ShouldExcludeFromBook: false }).OrderByDescending(hero => hero.Rarity).DistinctBy(hero => hero.classId))
            started.Player.AddCharacterToPlayer(started.Get<ICharacterFactory>().CreateCharacter(giant.id, 210, started.Player, 6, 0, shouldCacheStats: false), muteEvent: true);
        // The battles have to play themselves, as the tests tap nothing during a fight. Each arena
        // has its own preferences, so both are set.
        foreach (var arena in new[] { PlayerPartyKeyProvider.RuzOriPartyKeyPrefix, PlayerPartyKeyProvider.TOWERS_ARENA_PARTY_TYPE_KEY_PREFIX })
        {
            var viewModels = started.Get<IBattlePreferencesProvider>().GetForConfigId(arena)!;
            (viewModels.isAutoBattleEnabled, viewModels.preferredAutoBattleSpeed) = (true, 1.5f);
        }
        game.GoOnline();
        Screens.Sample.OpenKingdom(game);
    }

    /// <summary>
    /// Asks the energy manager anew at each read, so a test has to keep the earlier number itself
    /// to compare with.
    /// </summary>
    int Tickets => started.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.RuzOriArena).EnergyRemaining;

    public void Dispose()
    {
        Assert.Empty(game.Host.Errors);
        started.Dispose();
    }

    [Fact]
    public void Whoever_has_no_defense_is_led_there_before_the_first_fight()
    {
        var arena = started.Get<MainArenaRules>();
        game.Tap("Battle").Tap("Arena").Until(() => game.Shown<ArenaScreen>() is not null, "the arena");
        // Takes the picture before anything is closed; ComeIn would press the introduction away,
        // which is why this test goes in by itself.
        game.Settled().SavePicture("Arena-Intro");
        while (game.Stack.TopScreen is not ArenaScreen) game.Press(Key.Escape).Settled();
        game.See("Fight").Settled().SavePicture("Arena-First");
        game.Tap("Fight").See("Choose heroes for your defense*").Tap("EDIT").See("Your defense").Settled();
        game.Tap("AllHeroesCell#5").Tap("AllHeroesCell#6").Settled().Tap("Done").Until(() => game.Stack.TopScreen is ArenaScreen, "the gate");
        game.See("Edit").Settled().SavePicture("Arena-Guarded");
        Assert.Contains(game.Player.AllCharacters, hero => hero.Status == CharacterWorldStatus.RuzOriArena);

        game.Tap("ArenaScreen.Tab.Attack").See("Opponents").Settled();
        var tickets = Tickets;
        Attack("AllHeroesCell#1", "AllHeroesCell#2", "AllHeroesCell#3", "AllHeroesCell#4", "AllHeroesCell#7").SeeResult().SavePicture("Arena-Result");
        // The fight costs one ticket and counts as one victory.
        Assert.Equal((tickets - 1, 1), (Tickets, arena.Stats.CurrentCycleVictories));

        // Lets the score slider come to rest before its share is read. The tier's bar in the arena
        // must then stand at the same place.
        game.Host.Run(seconds: 3);
        var share = game.Shown<ScoreChangeView>()!.scoreSlider.Part;
        game.Tap("CollectButton").Until(() => game.Stack.TopScreen is ArenaScreen, "the arena").See("Victory!").Settled().SavePicture("Arena-Beaten");
        Assert.Equal(share, game.Shown<TierProgressView>()!.progressBar.Part, tolerance: .001);
        game.Tap("Past").Tap("Attacks").See("Victory!").Settled().SavePicture("Arena-Log");
        game.See("Ends in*").Tap("Season").See("Schedule").Miss("Ends in*"); // the season's bonuses remain after the end of the cycle
        game.Press(Key.Escape).See("Campaign");
    }

    [Fact]
    public void A_rival_who_has_won_waits_for_another_fight_and_the_week_ends_with_a_chest()
    {
        var arena = started.Get<MainArenaRules>();
        OpenArena();
        // Leaves one battle to go before the minimum for rewards, so that the single defeat below
        // is enough to earn the chest.
        arena.Manager.CurrentCycleProgress!.losses = ArenaRules.MIN_BATTLE_COUNT_FOR_REWARDS - 1;
        // Sends one hero alone, so that the fight is lost.
        Attack("AllHeroesCell#20").SeeResult().See("Collect").SavePicture("Arena-Defeat");
        game.Tap("CollectButton").Until(() => game.Stack.TopScreen is ArenaScreen, "the arena").Settled();
        Assert.All(game.Host.Scene.Root.GetAll<BattleCardView>(includeInactive: false), card => Assert.True(card.attackButton.Object.IsActive));

        // A week ends the cycle. The rewards are worked out afterwards, so the next line waits
        // until the finalizer has them.
        game.Pass(TimeSpan.FromDays(7));
        game.Until(() => arena.Finalizer.HasRewardsToCollect, "the chest").Settled().Tap("TierProgressView").See("Collect");
        game.Tap("ArenaScreen.Tab.Tiers").Settled().SavePicture("Arena-Chest");                     // otherwise a tooltip would open at the mouse
        var diamonds = game.Player.diamonds;
        // The reward is booked when it is collected, not when the chest is opened: the diamonds
        // have already risen while the chest still waits for a tap.
        game.Tap("ActionButton@Collect").See("TapToOpen");
        Assert.False(arena.Finalizer.HasRewardsToCollect);
        Assert.True(game.Player.diamonds > diamonds);
    }

    [Fact]
    public void Who_still_chooses_heroes_when_the_season_ends_meets_the_opponents_of_the_next()
    {
        OpenArena();
        // The week ends while the party screen is open, so the opponent chosen before belongs to
        // the old season. The tap on "Battle" must then lead to the message instead of a fight.
        game.Tap("Fight").See("Choose your party").Settled().Tap("AllHeroesCell#1").Pass(TimeSpan.FromDays(7));
        game.Settled().Tap("Battle").See("A new season has begun*").Settled().Tap("OK");
        game.Until(() => game.Stack.TopScreen is ArenaScreen, "the arena").See("Opponents").Settled();
        // Shows that the new opponents can be fought; the result doesn't matter here.
        Attack("AllHeroesCell#1");
    }

    /// From a very wide window to the narrowest one that still has room for them beside the arena.
    [Fact]
    public void The_opponents_stay_in_a_window_that_becomes_smaller()
    {
        OpenArena();
        foreach (var aspect in new[] { 16 / 9f, 14 / 9f })
        {
            game.Host.Stage.Resize(aspect);
            // The layout has to settle at the wide size too, so that the second step really tests
            // a window that shrinks.
            game.Settled();
        }
        var button = game.Host.Scene.Root.GetAll<BattleCardView>(includeInactive: false).First().attackButton.Object;
        // The button's right edge must lie inside the window; the first card stands for the
        // others.
        Assert.True(button.PointBounds.Max.X < button.WindowBounds.Max.X);
    }

    [Fact]
    public void A_win_that_the_server_does_not_hear_is_told_again_when_the_player_asks()
    {
        var (arena, cloud) = (started.Get<MainArenaRules>(), (LocalCloud)started.Get<ICloud>());
        OpenArena();
        var tickets = Tickets;
        Attack("AllHeroesCell#1", "AllHeroesCell#2", "AllHeroesCell#3", "AllHeroesCell#4", "AllHeroesCell#5").Until(() => started.IsInBattle, "the battle");
        // The connection breaks only after the battle has begun, so that the start still reaches
        // the server and the result doesn't.
        cloud.Reachability = NetworkReachability.NotReachable;
        game.See("Try again", ArenaJourney.BattleSeconds).Settled();
        // The ticket is spent already, but the victory doesn't count until the server has heard of
        // it.
        Assert.Equal((tickets - 1, 0), (Tickets, arena.Stats.CurrentCycleVictories));

        cloud.Reachability = NetworkReachability.ReachableViaLocalAreaNetwork;
        game.Tap("Try again").SeeResult();
        // Telling the result again adds the victory and must not take a second ticket.
        Assert.Equal((tickets - 1, 1), (Tickets, arena.Stats.CurrentCycleVictories));
    }

    [Fact]
    public void A_tower_is_staffed_for_its_day_and_another_stands_there_the_next()
    {
        var raids = started.Get<TowersArenaRules>();
        // Opens the towers by signal instead of through the list of battles.
        started.Get<IProjectContextSignalBus>().Fire(new ShowTowersArenaSignal());
        ComeIn().Tap("Defense").See("Nobody guards your gate*").Tap("Edit").See("Your defense").Settled();
        game.Tap("AllHeroesCell#1").Settled().Tap("Done").Until(() => game.Stack.TopScreen is ArenaScreen, "the tower").See($"{raids.Stats.ActiveClass} Tower*").Settled().SavePicture("Raids-Guarded");

        Assert.Contains(PlayModeType.TowersArena, game.Player.data.visitedPlayModes);       // even if the arena wasn't opened from the list
        var today = raids.Stats.ActiveClass;
        game.Tap("ArenaScreen.Tab.Attack").See("Opponents").Settled();
        Attack("AllHeroesCell#1", "AllHeroesCell#2", "AllHeroesCell#3").SeeResult().Tap("CollectButton").Until(() => game.Stack.TopScreen is ArenaScreen, "the arena").Settled();
        game.Pass(TimeSpan.FromDays(1));
        // Waits for both the new class and the cleared victories, as the fight before has left one
        // victory in the day's count.
        game.Until(() => raids.Stats.ActiveClass != today && raids.Stats.CurrentDayVictories == 0, "the next day").See("Fight").Settled().SavePicture("Raids-NextDay");
        // Inactive cells pass before their Character is read, because a card may have more cells
        // than its party has heroes.
        Assert.All(game.Host.Scene.Root.GetAll<BattleCardView>(includeInactive: false).SelectMany(card => card.enemyHeroCells),
            cell => Assert.True(!cell.Object.IsActive || cell.AllHeroesCell.Character!.ClassId == raids.Stats.ActiveClass));
        // The defenders of the day before don't stay on for the next tower.
        game.Tap("Defense").See("Nobody guards your gate*");
    }

    /// Opens the arena, with two heroes as defenders.
    void OpenArena()
    {
        game.Tap("Battle").Tap("Arena");
        ComeIn().Tap("Defense").Tap("Edit").See("Your defense").Settled();
        game.Tap("AllHeroesCell#5").Tap("AllHeroesCell#6").Settled().Tap("Done").Until(() => game.Stack.TopScreen is ArenaScreen, "the gate").Settled();
        game.Tap("ArenaScreen.Tab.Attack").See("Opponents").Settled();
    }

    /// <summary>
    /// Waits for the arena and closes whatever lies above it, such as an introduction, by pressing
    /// Escape until the arena is on top.
    /// </summary>
    PlayedGame ComeIn()
    {
        game.Until(() => game.Shown<ArenaScreen>() is not null, "the arena").Settled();
        while (game.Stack.TopScreen is not ArenaScreen) game.Press(Key.Escape).Settled();
        return game.See("Opponents").Settled();
    }

    /// <summary>
    /// Needs the opponents on the screen, as it starts with a tap on "Fight". The names are cells
    /// in the list of heroes, not heroes, so their order decides who fights.
    /// </summary>
    PlayedGame Attack(params string[] heroes)
    {
        game.Tap("Fight").See("Choose your party").Settled();
        foreach (var hero in heroes) game.Tap(hero);
        var music = game.Host.Scene.Root.GetAll<AudioManager>(includeInactive: true).Single().MusicAudioSource;
        // The tune tells that the battle has begun; the fight itself is still going on when this
        // returns.
        return game.Settled().Tap("Battle").Until(() => music.Clip == MusicTracks.Duel, "the arenas' tune");
    }
}

static class ArenaJourney
{
    /// The time limit of a battle.
    public const double BattleSeconds = 720;

    /// Waits until the whole party and its rewards are visible.
    public static PlayedGame SeeResult(this PlayedGame game)
    {
        // Compares the loaded figures with the active places of the party: with three heroes it
        // waits until three slots have animations. As long as there is no result view, the pattern
        // doesn't match and the wait goes on.
        game.Until(() => game.Shown<RuzOriCompletionView>()?.heroContainer is { } party
            && party.heroesCanvasContainer.loadAvatars.Count(slot => slot.HeroAnimations is not null) == party.characterViews.Count(view => view.Object.ActiveSelf), "the result", BattleSeconds);
        game.Host.Run(seconds: 2);
        return game;
    }
}
