/*
 * Plays the guild bosses by clicks, from the guild's tab through party and battle to the chest.
 * The constructor starts a game with a player of day 30, opens the kingdom, goes online and joins
 * a guild, in that order, so each test begins as a guild member. Connect switches the network off
 * and on for the tests about lost connections, and Pass moves the time on to the end of a boss's
 * cycle.
 */
using Backend.Local;
using Engine.Input;
using Game.Battles;
using Game.Cloud;
using Game.GuildBosses;
using Game.GuildBosses.List;
using Game.GuildBosses.Services;
using Game.Guilds;
using Game.Guilds.List;
using Game.Players;
using Game.Players.Energy;
using Game.QuickGo;
using Game.Screens.Controllers;
using Game.Stages.AfterBattle;
using Infrastructure.Cloud;
using Tests.Guilds;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.GuildBosses;

/// Tests from the kingdom, by clicks.
public sealed class GuildBossJourneyTests : IDisposable
{
    /// <summary>
    /// The time limit for seeing a battle's result, since a whole battle is played before it
    /// appears.
    /// </summary>
    const double BattleSeconds = 300;

    readonly StartedGame started = new(disk: GrownPlayer.Disk(30));
    readonly PlayedGame game;

    public GuildBossJourneyTests()
    {
        game = started.Game;
        // Marks the request for a rating as already shown, so that it can't cover the screens that
        // the tests tap.
        game.Host.Run(() => Task.FromResult(started.Player)).data.didShowAskForRatingPopup = true;
        // Nobody plays the heroes here, so the battle has to run by itself.
        started.Get<IBattlePreferencesProvider>().GetForConfigId(GuildBossStageFactory.ConfigKey)!.isAutoBattleEnabled = true;
        Sample.OpenKingdom(game);
        game.GoOnline();
        game.JoinAny();
    }

    public void Dispose()
    {
        Assert.Empty(game.Host.Errors);
        started.Dispose();
    }

    [Fact]
    public void A_member_fights_the_spider_with_the_others()
    {
        game.Tap("LiveEvents.Guild.Tab.Guild").Tap("BossesTab").Tap("The Great Spider*").Await<GuildBossListItem>();
        game.SavePicture("GuildBoss-List");
        game.Tap("Battle").See("Choose your party").SavePicture("GuildBoss-Party");
        game.Tap("AllHeroesCell#1").Tap("AllHeroesCell#2").Tap("AllHeroesCell#3").Settled().Tap("Battle");
        game.See("You win Spider chest*", BattleSeconds).Settled().SavePicture("GuildBoss-Result");
        Assert.DoesNotContain(game.Shown<ReasonStageVictory>()!.heroesCanvasContainer.loadAvatars, static slot => slot.IsDead);

        // The first result has to vanish before the second is awaited. Otherwise See would find
        // the old text and the second battle would go unchecked.
        game.Tap("Again").Miss("You win Spider chest*").See("You win Spider chest*", BattleSeconds).Settled();
        // Two battles use up the guild energy.
        Assert.Equal(0, started.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.Guild).EnergyRemaining);
        var (bosses, cycle) = (started.Get<IGuildBossDataManager>(), started.Get<IGuildBossDataManager>().GetCurrentCycleData(GuildBossCategory.DailyGuildBoss)!);
        var record = bosses.GetBossData(GuildBossCategory.DailyGuildBoss, cycle.id!, cycle.bossType, GuildBossDifficulty.Easy);
        // The boss's total contains the player's own share, so it can never be less.
        Assert.True(record.playerTotalDamage > 0 && record.totalDamage >= record.playerTotalDamage);

        game.Tap("CloseButton").See("Possible artifact sets").Settled();
        game.Tap("IconButton#3").See("Spider chest IV").Settled().Press(Key.Escape).Settled();
        game.Tap("Won").See("Spider chest IV").Settled().SavePicture("GuildBoss-Rewards");
        game.Press(Key.Escape).Settled().Tap("IconButton#4").See(started.Player.name!).Settled().SavePicture("GuildBoss-Log");
        game.Press(Key.Escape).Settled();

        // Stops 0.01 hours short of twelve, which is 36 seconds. The next line waits up to 120
        // seconds, so the cycle ends while the list is open.
        game.Pass(TimeSpan.FromHours(11.99));
        game.See("Collect", 120).Settled().SavePicture("GuildBoss-Ended");
        // Both counts are read before collecting, because the tap changes them. Each chest gives
        // one artifact: with two chests the player must own two more.
        var (gear, chests) = (started.Player.data.artifacts.Count, bosses.GetUncollectedRewardCount(GuildBossCategory.DailyGuildBoss, cycle.bossType, GuildBossDifficulty.Easy));
        game.Tap("Collect").See("Click to open").SavePicture("GuildBoss-Chest");
        Assert.Equal(gear + chests, started.Player.data.artifacts.Count);
        Assert.False(bosses.HasUncollectedRewards());
    }

    [Fact]
    public void Nobody_begins_a_battle_that_he_could_not_report()
    {
        game.Tap("LiveEvents.Guild.Tab.Guild").Tap("BossesTab").Tap("The Great Spider*").Await<GuildBossListItem>();
        // The connection is lost only after the list has arrived, so the tap on Battle is what
        // meets the failure.
        Connect(NetworkReachability.NotReachable);
        game.Settled().Tap("Battle").See("We can’t reach the kingdom*");
        Connect(NetworkReachability.ReachableViaLocalAreaNetwork);
        // The retry continues to the party, so he needn't tap Battle again.
        game.Tap("Try again").See("Choose your party");
    }

    [Fact]
    public void Whoever_is_sent_out_of_the_guild_while_choosing_heroes_finds_the_other_guilds()
    {
        game.Tap("LiveEvents.Guild.Tab.Guild").Tap("BossesTab").Tap("The Great Spider*").Await<GuildBossListItem>();
        game.Tap("Battle").See("Choose your party").Settled();
        // Leaves through the guild service and not by a button, so the open screen learns of it
        // from outside, as when someone else removes him.
        game.Open(() => started.Get<IGuildBackendServices>().LeaveGuild(game.Lord.GuildId!));
        game.See("You’re no longer in this guild*").Settled().Tap("OK").Miss("Choose your party").Await<GuildListItem>();
    }

    [Fact]
    public void Whoever_is_offline_at_midnight_finds_the_next_boss_as_soon_as_the_connection_is_back()
    {
        // The star leaves the rest open: the time left begins with 1 now and with 2 for the next
        // boss, which tells the two apart.
        game.Tap("LiveEvents.Guild.Tab.Guild").Tap("BossesTab").Tap("The Great Spider*").See("Time left: 1*");
        Connect(NetworkReachability.NotReachable);
        // Goes past the end of the cycle while offline. The old countdown must vanish and no new
        // one may appear before the connection returns.
        game.Pass(TimeSpan.FromHours(12.5));
        game.Miss("Time left:*").Settled();
        Connect(NetworkReachability.ReachableViaLocalAreaNetwork);
        game.See("Time left: 2*").Settled().Press(Key.Escape).See("NEW BOSS IN 2*");
    }

    /// Quests open the boss's list directly. After closing, it mustn't open again with the tab.
    [Fact]
    public void Who_was_led_to_a_boss_finds_the_way_back()
    {
        game.Open(() => game.Page.ShowGuildSpecificTab((int)GuildScreenTab.Bosses, UIControllerShowMode.Show, handleMainTabBar: true, GuildBossCategory.DailyGuildBoss));
        game.Await<GuildBossListItem>();
        // The first Escape closes the list. Going to another tab and back shows that the wish to
        // open this boss was used up.
        game.Settled().Press(Key.Escape).Settled().Miss("Possible artifact sets").Tap("ActivitiesTab").Tap("BossesTab").Settled().Miss("Possible artifact sets");
        Assert.Contains(PlayModeType.GuildBoss, game.Player.data.visitedPlayModes);         // the list of battles no longer marks him as new
    }

    void Connect(NetworkReachability reachability)
    {
        ((LocalCloud)started.Get<ICloud>()).Reachability = reachability;
        // Changing the cloud's reachability alone tells nobody. The forced check makes the
        // connection manager notice it now.
        game.Host.Run(() => started.Get<IInternetConnectionManager>().RefreshConnectionStatusIfNeeded(force: true));
    }
}
