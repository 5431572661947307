/*
 * Runs the whole game on a simulated device against a simulated server, and breaks off guild boss
 * battles at awkward moments. Begin starts a battle, End completes it and Restart kills the game;
 * what is left over lies in the recovery file (Left) or in the saved list of unreported battles.
 * ComeHome opens the kingdom, where such leftovers are taken up, and Settle waits until both are
 * empty. The tests then compare the server's damage (Own), the player's messages (Letters) and the
 * chests. Each step uses the one clock in `sky`, which starts on a Monday at noon.
 */
using Game.Artifacts;
using Game.Battles;
using Game.Battles.Results;
using Game.Characters;
using Game.Completion;
using Game.GuildBosses;
using Game.GuildBosses.Services;
using Game.Guilds;
using Game.Heroes.Book;
using Game.Identity;
using Game.Saves;
using Game.Shell;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using Tests.Cloud;
using Xunit;

namespace Tests.GuildBosses;

/// Battles of a guild member whose game is killed, who has no connection or stays away. Damage and rewards must count exactly once.
public sealed class BossReportTests : IDisposable
{
    /// <summary>
    /// Dealt is enough for a chest but leaves the boss standing. End takes a blow of exactly Deadly
    /// for a kill.
    /// </summary>
    const int Dealt = 40_000, Deadly = 1_000_000_000;
    const GuildBossCategory Daily = GuildBossCategory.DailyGuildBoss, Weekly = GuildBossCategory.WeeklyGuildBoss;
    /// <summary>
    /// Beginnings of message keys. The battle's nonce follows the first two, so a test can tell for
    /// which battle a letter came; the third is followed by cycle, boss, difficulty and roll.
    /// </summary>
    const string Recovered = "GuildBoss-", Lost = "GuildBossRecoveryFailed-", Unclaimed = "weekly_guild_boss_unclaimed_";

    readonly Sky sky = new();
    readonly Device device;

    /// <summary>
    /// Joins the first open guild, as guild bosses need one. The local player is refreshed after
    /// that, because the join went straight to the server and the game has yet to learn its guild.
    /// </summary>
    public BossReportTests()
    {
        device = sky.Playing(isWhole: true);
        var guilds = device.Get<IGuildBackendServices>();
        var ownGuildId = device.Run(() => guilds.GetGuildsForUser(GuildJoinType.Open)).Value[0].guildId!;
        Assert.True(device.Run(() => guilds.JoinGuild(ownGuildId)).IsOk);
        device.Run(device.Get<ILocalArenaPlayerProvider>().RefreshCurrentPlayer);
        ComeHome();
    }

    /// <summary>
    /// Looked up at each use, so that no test holds on to the manager of a game that Restart has
    /// ended.
    /// </summary>
    IGuildBossDataManager Bosses => device.Get<IGuildBossDataManager>();
    /// <summary>
    /// Only letters about guild bosses, so that other messages in the inbox don't disturb the
    /// comparisons.
    /// </summary>
    IEnumerable<string> Letters => device.Data.msgCache.Select(message => message.key!).Where(key => key.StartsWith("GuildBoss") || key.StartsWith(Unclaimed));

    public void Dispose() => sky.Dispose();

    /// `begin` is the battle's hour after noon, and `away` the number of hours until the next start.
    [Theory]
    [InlineData(0, 5.9, Dealt, false, Recovered)]
    [InlineData(0, 6.1, Dealt, false, Lost)]
    [InlineData(0, -1, Dealt, false, Lost)]
    [InlineData(8, 5, Dealt, false, Lost)]                        // the next day has begun
    [InlineData(0, 1, Dealt, true, Lost)]
    [InlineData(0, 1, 0, false, null)]
    public void A_killed_battle_counts_at_the_next_start_or_a_letter_tells_why_not(double begin, double away, int damage, bool leaves, string? messageId)
    {
        // From noon, 5.9 hours are still in time and 6.1 are too late. A clock set back by an hour
        // loses the battle too, and so does a start at 20:00 followed by five hours, which end at
        // 1:00 on the next day.
        sky.Clock.Now = sky.Clock.Now.AddHours(begin);
        var battle = Begin(Daily);
        sky.Clock.Now = sky.Clock.Now.AddSeconds(3);
        // Damage is noted while the battle runs, and End is not called: this note is all that a
        // killed game leaves behind.
        device.Do(() => device.Get<IGuildBossBattleService>().UpdateBossDamage(damage, didKill: false, 1_000_000));
        // Leaves through the server alone, so the running game doesn't take part in it.
        if (leaves) Assert.True(device.Run(() => device.Get<IGuildBackendServices>().LeaveGuild(device.Get<ILocalArenaPlayerProvider>().LocalArenaPlayer!.GuildId!)).IsOk);
        sky.Clock.Now = sky.Clock.Now.AddHours(away);
        // Only the first start has something to recover. The other two show that neither the
        // damage nor the letter comes again.
        for (var start = 0; start < 3; start++)
        {
            Restart();
            Assert.Equal(messageId == null ? [] : [messageId + battle.guildBossNonce], Letters);
            Assert.Equal(messageId == Recovered ? damage : 0, Own(Daily));
            Assert.Empty(device.Data.UnreportedGuildBossBattles);
            Assert.Null(Left);
        }
    }

    [Fact]
    public void A_killed_battle_counts_when_the_line_is_back_though_another_one_follows()
    {
        Begin(Daily);
        sky.Clock.Now = sky.Clock.Now.AddSeconds(3);
        device.Do(() => device.Get<IGuildBossBattleService>().UpdateBossDamage(Dealt, didKill: false, 1_000_000));
        // Opening the kingdom stands for the next start here. The recovery runs without a
        // connection, so the battle has to be kept while the next one needs the recovery file for
        // itself.
        device.GoOnline(false).Do(OpenKingdom).Pass(20);
        device.GoOnline(true).Pass(1);
        End(Begin(Daily), Dealt);
        Settle();
        // Had the second battle displaced the first, only Dealt would have arrived.
        Assert.Equal(2 * Dealt, Own(Daily));
    }

    /// Either yesterday's result screen was still open and led to another battle, or the weekly boss has just gone. In hours after Monday noon.
    [Theory]
    [InlineData(Daily, 0, 14, 0)]
    [InlineData(Weekly, 130, 0, 5)]
    public void A_killed_battle_counts_for_the_time_when_it_began(GuildBossCategory category, int choice, int begin, int distance)
    {
        sky.Clock.Now = sky.Clock.Now.AddHours(choice);
        var battle = Begin(category);
        sky.Clock.Now = sky.Clock.Now.AddHours(begin);
        // The same battle is begun a second time, and this later start is what counts. In the
        // daily case it is Tuesday, 2:00, so the damage must appear under Tuesday, not under
        // Monday when the party was chosen.
        device.Do(() => Assert.True(device.Get<IGuildBossBattleService>().TryBeginBattle(battle)));
        sky.Clock.Now = sky.Clock.Now.AddSeconds(3);
        device.Do(() => device.Get<IGuildBossBattleService>().UpdateBossDamage(Dealt, didKill: false, 1_000_000));
        // The weekly case begins on Saturday at 22:00 and restarts on Sunday at 3:00, when the
        // boss has gone; five hours are still within the time for recovery.
        sky.Clock.Now = sky.Clock.Now.AddHours(distance);
        Restart();
        Assert.Equal([Recovered + battle.guildBossNonce], Letters);
        Assert.Equal(Dealt, Own(category));
    }

    [Fact]
    public void A_battle_that_was_paused_on_a_riders_last_evening_counts_in_the_night()
    {
        sky.Clock.Now = sky.Clock.Now.AddHours(130);              // from Monday noon to Saturday, 22:00
        var battle = Begin(Weekly);
        sky.Clock.Now = sky.Clock.Now.AddHours(5);
        // The battle ends on Sunday at 3:00. It was begun in time, so it counts for the boss who
        // has left meanwhile.
        End(battle, Dealt);
        Settle();
        Assert.Equal(Dealt, Own(Weekly));
    }

    [Fact]
    public void A_party_that_was_chosen_for_a_rider_does_not_fight_the_next_one()
    {
        sky.Clock.Now = sky.Clock.Now.AddDays(1);                 // on Mondays, the weekly boss is only announced
        var battle = Begin(Weekly);
        sky.Clock.Now = sky.Clock.Now.AddDays(7);
        // The game must know the new cycle before it can tell that the party belongs to the old
        // one.
        Assert.True(device.Run(() => Bosses.LoadCurrentCycleDataAsync(Weekly)).IsSuccess);
        device.Do(() =>
        {
            // A boss is there to be fought, so the refusal below is due to the old battle and not
            // to an empty field.
            Assert.True(device.Get<IGuildBossBattleService>().IsBossAvailable(Weekly));
            Assert.False(device.Get<IGuildBossBattleService>().TryBeginBattle(battle));
        });
    }

    /// The daily boss's chests wait without a limit, those of a weekly boss only until the next one.
    [Theory]
    [InlineData(Daily, "now", 1, Dealt, false, 0)]
    [InlineData(Daily, "now", -1, Dealt, false, 1)]
    [InlineData(Daily, "now", -1, Dealt, true, 2)]
    [InlineData(Daily, "now", -1, 1, true, 0)]
    [InlineData(Daily, "past", 1, Dealt, false, 1)]
    [InlineData(Weekly, "now", -1, Dealt, false, 1)]
    [InlineData(Weekly, "past", 1, Dealt, true, 0)]
    public void A_chest_can_be_taken_once_its_boss_has_gone(GuildBossCategory category, string cycle, int hoursLeft, int dealt, bool isSlain, int chests)
    {
        var type = category == Daily ? GuildBossType.Spider : GuildBossType.WarRider;
        device.Do(() =>
        {
            // A cycle made up on the device alone; a negative `hoursLeft` puts its end into the
            // past. The damage goes to this cycle or to an earlier one, "past".
            Bosses.SetCurrentCycleData(category, new() { id = "now", bossType = type, startTime = 1, endTime = sky.Clock.Now.AddHours(hoursLeft).toTimestamp() });
            Bosses.UpdateBossData(category, cycle, type, GuildBossDifficulty.Easy, didKill: isSlain, playerTotalDamage: dealt);
            // A chest gives one roll for its damage and a second one if the boss was slain. A
            // damage of 1 reaches no chest, so even a slain boss gives nothing then.
            Assert.Equal(chests, Bosses.GetUncollectedRewardCount(category, type, GuildBossDifficulty.Easy));
            Assert.Equal(chests, Bosses.GetRewardsToCollect(category, type, GuildBossDifficulty.Easy, null).Count);
            Assert.Equal(chests > 0, Bosses.HasUncollectedRewards(category));
            // Must also work when there is nothing to collect, as in the cases with no chests.
            Bosses.MarkRewardsAsCollected(category, type, GuildBossDifficulty.Easy);
            Assert.False(Bosses.HasUncollectedRewards(category));
        });
    }

    [Fact]
    public void Whom_the_last_guild_has_slain_the_next_has_still_to_fight()
    {
        Assert.True(device.Run(() => Bosses.LoadCurrentCycleDataAsync(Daily)).IsSuccess);
        device.Do(() =>
        {
            var today = Bosses.GetCurrentCycleData(Daily)!.id!;
            Bosses.UpdateBossData(Daily, today, GuildBossType.Spider, GuildBossDifficulty.Easy, didKill: true, playerTotalDamage: Dealt);
            // Leaving the guild takes back the kill, which was the guild's, but not the player's
            // own damage.
            device.Get<ILocalArenaPlayerProvider>().RemoveGuildForLocalPlayer();
            var boss = Bosses.GetCurrentBossData(Daily, GuildBossType.Spider, GuildBossDifficulty.Easy)!;
            Assert.Equal((false, Dealt), (boss.didKill, boss.playerTotalDamage));
        });
    }

    /// The server may have counted the report even if its answer was lost.
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void A_report_that_failed_waits_and_ends_in_one_letter(bool wasHeard, bool isKilled)
    {
        var battle = Begin(Daily);
        device.GoOnline(false);
        End(battle, Dealt);
        // Without a connection the report must be kept in the saved data, and no letter may
        // promise anything yet.
        var report = Assert.Single(device.Data.UnreportedGuildBossBattles);
        Assert.Empty(Letters);

        device.GoOnline(true).Pass(1);
        // Sends the same report past the game's own list, as if the server had heard it and the
        // answer had been lost. The list still holds it, so it goes out again with the same nonce.
        if (wasHeard) Assert.True(device.Run(() => device.Get<IGuildBossBackendServices>().ReportBattle(report)).IsOk);
        if (isKilled) Restart();
        Settle();
        for (var again = 0; again < 2; again++)
        {
            Assert.Empty(device.Data.UnreportedGuildBossBattles);
            Assert.Equal([Recovered + battle.guildBossNonce], Letters);
            Assert.Equal(Dealt, Own(Daily));
            Assert.Equal(Dealt, device.Data.GetMaxDamageForGuildDifficulty(Daily, GuildBossType.Spider, GuildBossDifficulty.Easy));
            // Puts the settled report back and comes home, so that it is sent once more. The next
            // round and the lines after the loop show that neither damage nor letter doubles.
            device.Data.UnreportedGuildBossBattles.Add(report);
            ComeHome();
        }
        End(Begin(Daily), Dealt);                                 // another battle with the same damage isn't a repeated report
        Settle();
        Assert.Equal(2 * Dealt, Own(Daily));
        // The battle that was reported at once brings no letter; the only one is that of the
        // delayed report.
        Assert.Single(Letters);
    }

    [Fact]
    public void A_report_that_nobody_tries_any_more_goes_out_when_the_line_is_back()
    {
        var battle = Begin(Daily);
        device.GoOnline(false);
        End(battle, Dealt);
        // After 600 without a connection the report must still be waiting. The kingdom isn't
        // opened again, so the returning connection alone has to set it off.
        device.Pass(600).GoOnline(true);
        Settle();
        Assert.Equal(Dealt, Own(Daily));
    }

    [Fact]
    public void Who_leaves_as_soon_as_the_line_is_back_has_still_fought()
    {
        var battle = Begin(Daily);
        device.GoOnline(false);
        End(battle, Dealt);
        device.Pass(30).GoOnline(true).Pass(1);
        // Leaves through the game's own service, unlike the tests that go straight to the server,
        // so the game can deal with the waiting report. The letter of recovery shows that the
        // battle counted.
        Assert.True(device.Run(() => device.Get<PlayerGuildService>().Leave()));
        Settle();
        Assert.Equal([Recovered + battle.guildBossNonce], Letters);
    }

    [Fact]
    public void Who_is_removed_in_the_middle_of_a_battle_hears_of_it_and_keeps_what_he_has_won()
    {
        List<CompletionScreenPayload> shown = [];
        // Subscribed before the first battle ends, so that both result screens are caught.
        device.Get<IProjectContextSignalBus>().Subscribe<ShowCompletionScreenSignal>(signal => shown.Add((CompletionScreenPayload)signal.Payload));
        End(Begin(Daily), Dealt);
        var battle = Begin(Daily);
        // Leaving on the server behind the game's back has the effect of a removal: the second
        // battle is under way and the game hasn't been told.
        Assert.True(device.Run(() => device.Get<IGuildBackendServices>().LeaveGuild(device.Get<ILocalArenaPlayerProvider>().LocalArenaPlayer!.GuildId!)).IsOk);
        device.Pass();
        End(battle, Dealt);
        // Only the second screen tells of the removal; the first battle ended while he was still a
        // member.
        Assert.Equal([false, true], shown.Select(result => result.CenteredContentBottomLabelText == "Guilds.Removed".Translate()));
        Assert.Equal(2 * Dealt, Bosses.GetCurrentBossData(Daily, GuildBossType.Spider, GuildBossDifficulty.Easy)!.playerTotalDamage);
    }

    [Fact]
    public void Who_has_fought_the_spider_finds_her_in_the_book_though_she_still_stands()
    {
        var battle = Begin(Daily);
        // Begin makes a battle without enemies, so the spider has to be added for the book to
        // learn of her.
        device.Do(() => battle.enemyPlayerStartingArmy.Add(device.Get<ICharacterFactory>().CreateCharacterForPreview(RealContent.IdOf("guild-spider"), isDragon: false)));
        End(battle, Dealt);
        device.Do(() => Assert.True(device.Get<IBookOfHeroesKnownDataHelper>().HasUncollectedBosses));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_riders_chest_that_nobody_took_comes_by_letter_once(bool isTaken)
    {
        sky.Clock.Now = sky.Clock.Now.AddDays(1);                 // on Mondays, the weekly boss is only announced
        End(Begin(Weekly), Deadly);
        Settle();
        var cycle = Bosses.GetCurrentCycleData(Weekly)!;
        sky.Clock.Now = sky.Clock.Now.AddDays(5);
        Restart();
        // Sunday: the rider has gone, but the next one hasn't come. Both rolls of the slain boss
        // can still be taken, so no letter is due.
        Assert.Equal(2, Bosses.GetUncollectedRewardCount(Weekly, cycle.bossType, GuildBossDifficulty.Easy));
        Assert.Empty(Letters);
        if (isTaken) Assert.True(device.Run(() => device.Get<Container>().Create<GuildBossChestOpener>().Open(Weekly, cycle.bossType, cycle.Group, [GuildBossDifficulty.Easy], default)));

        sky.Clock.Now = sky.Clock.Now.AddDays(20);
        for (var start = 0; start < 2; start++)
        {
            Restart();
            // Each roll has a letter of its own, with keys ending in _0 and _1. The second start
            // must not add any, and an opened chest must not bring one at all.
            Assert.Equal(isTaken ? [] : Enumerable.Range(0, 2).Select(roll => $"{Unclaimed}{cycle.id}_{cycle.bossType}_Easy_{roll}"), Letters);
            Assert.All(device.Data.msgCache.Where(message => message.key!.StartsWith(Unclaimed)), message => Assert.NotEmpty(message.rewards!));
        }
        // The letters are deleted and the save is given time to be written; otherwise the restart
        // could load them again. They must not return, as the old cycle is no longer in the
        // player's data.
        device.Do(() =>
        {
            device.Data.msgCache.Clear();
            device.Get<ISaveGameService>().Save();
        }).Pass(1);
        Restart();
        Assert.Empty(Letters);
        Assert.DoesNotContain(cycle.id!, device.Data.GetGuildBossesDataForCategory(Weekly).Keys);
    }

    [Fact]
    public void A_riders_chest_waits_for_a_battle_that_is_still_to_be_reported()
    {
        device.Do(() =>
        {
            Bosses.SetCurrentCycleData(Weekly, new() { id = "now", bossType = GuildBossType.WarRider, startTime = 1, endTime = sky.Clock.Now.AddHours(1).toTimestamp() });
            // The chest of "past" is due for a letter, because another cycle is current.
            Bosses.UpdateBossData(Weekly, "past", GuildBossType.WarRider, GuildBossDifficulty.Easy, playerTotalDamage: Dealt);
            device.Data.UnreportedGuildBossBattles.Add(new() { category = Weekly });
        });
        // The waiting report could still change what the chest is worth, so the finalizer returns
        // false and sends nothing. Once the list is empty, it returns true and the letter comes.
        Assert.False(Settled());
        Assert.Empty(Letters);
        device.Data.UnreportedGuildBossBattles.Clear();
        Assert.True(Settled());
        Assert.Single(Letters);

        bool Settled() => device.Run(() => device.Get<IWeeklyGuildBossFinalizer>().FinalizeIfNeededAsync(default));
    }

    [Fact]
    public void A_late_report_does_not_win_an_opened_chest_again()
    {
        End(Begin(Daily), Dealt);
        Settle();
        var day = Bosses.GetCurrentCycleData(Daily)!.id!;
        // Takes its timestamp before the clock moves, so it belongs to the first day although it
        // is sent on the second.
        var late = new GuildBossReportRequestData { damage = Dealt, characters = [], nonce = "late", timestamp = sky.Clock.Now.toTimestamp() };
        sky.Clock.Now = sky.Clock.Now.AddDays(1);
        Restart();
        Assert.True(device.Run(() => device.Get<Container>().Create<GuildBossChestOpener>().Open(Daily, GuildBossType.Spider, null, [GuildBossDifficulty.Easy], default)));
        device.Do(() =>
        {
            device.Data.UnreportedGuildBossBattles.Add(late);
            // The restart reads the saved data, so the late report must be written there first.
            device.Get<ISaveGameService>().Save();
        }).Pass(1);
        Restart();
        // The late damage is added to the old day, but the chest stays collected.
        Assert.Equal(2 * Dealt, Bosses.GetBossData(Daily, day, GuildBossType.Spider, GuildBossDifficulty.Easy).playerTotalDamage);
        Assert.False(Bosses.HasUncollectedRewards(Daily));
    }

    [Fact]
    public void With_a_full_bag_nothing_of_a_chest_is_lost()
    {
        End(Begin(Daily), Deadly);
        Settle();
        sky.Clock.Now = sky.Clock.Now.AddDays(1);
        Restart();
        var bag = device.Get<IPlayerArtifactsManager>();
        // Fills the bag to its limit. The chest of a slain daily boss gives two rolls of one piece
        // each, and both must be added beyond the limit instead of being sold.
        device.Data.artifacts = Enumerable.Range(1000, bag.MaxUnequippedArtifactsCount).ToDictionary(id => id, id => new ArtifactInstanceData { serialId = id });
        Assert.True(device.Run(() => device.Get<Container>().Create<GuildBossChestOpener>().Open(Daily, GuildBossType.Spider, null, [GuildBossDifficulty.Easy], default)));
        Assert.Equal((bag.MaxUnequippedArtifactsCount + 2, 0), (device.Data.artifacts.Count, bag.GetBuyBackableArtifacts().Count));
    }

    /// Each battle has four times the damage of the previous one, so the server's sum shows how often each was counted.
    [Fact]
    public void Five_weeks_of_a_game_that_is_killed_lose_nothing_and_pay_nothing_twice()
    {
        // The seed is fixed, so a failure can be repeated; it also appears in the messages.
        const int seed = 1, Least = 10_000, Days = 35;
        var random = new Random(seed);
        // For each cycle, in order of the battles, whether the battle must have counted.
        Dictionary<(GuildBossCategory Category, string Id), List<bool>> fought = [];
        var (gear, letters) = (0, new HashSet<string>());
        for (var day = 0; day < Days; day++)
        {
            for (var visit = 0; visit < 2; visit++)
            {
                Assert.True(device.Run(() => Bosses.LoadCurrentCycleDataAsync(Weekly)).IsSuccess);
                Fight(random.Next(2) == 0 && device.Get<IGuildBossBattleService>().IsBossAvailable(Weekly) ? Weekly : Daily);
                if (random.Next(3) == 0) Open();
                sky.Clock.Now = sky.Clock.Now.AddHours(2);
            }
            sky.Clock.Now = sky.Clock.Now.Date.AddDays(1).AddHours(8);
        }
        // Two weeks later each boss that was fought has gone. Weekly chests left over then come by
        // letter, daily ones are opened below.
        sky.Clock.Now = sky.Clock.Now.AddDays(14);
        Restart();
        Open();
        Restart();

        // A letter stands for one roll of a weekly chest, which is worth two pieces. HashSet.Add
        // is true only for a new key, so a letter can't be counted twice.
        var (pieces, expected) = (gear + Letters.Where(key => key.StartsWith(Unclaimed)).Count(letters.Add) * 2, 0);
        foreach (var (cycle, battles) in fought)
        {
            var end = device.Run(() => device.Get<IGuildBossBackendServices>().GetCycleData(cycle.Category, cycle.Id)).Value;
            var (type, bosses) = end.bossDataPerType!.Single();
            var easy = bosses![GuildBossDifficulty.Easy]!;
            // Battles of 10,000, 40,000 and 160,000 of which the second was lost must give
            // 170,000. A battle counted twice or dropped gives another sum.
            Assert.True(easy.playerTotalDamage == battles.Index().Sum(battle => battle.Item ? Least << 2 * battle.Index : 0), $"{cycle}, seed {seed}: {easy.playerTotalDamage} of {string.Join(' ', battles)}");
            var chest = device.Get<GuildBossesDataObject>().bossesData[type]!.difficultyData[GuildBossDifficulty.Easy]!.GetRewardForDamage(easy.playerTotalDamage);
            // A weekly chest has two pieces and a daily one has one, and a slain boss doubles
            // that. Damage that reaches no chest adds nothing.
            if (chest != null) expected += (cycle.Category == Weekly ? 2 : 1) * (easy.didKill ? 2 : 1);
        }
        Assert.True(pieces == expected, $"seed {seed}: {pieces} pieces of gear, not {expected}");
        // Old cycles must be cleared away once their chests are gone, or the save would grow with
        // each day.
        Assert.All([Daily, Weekly], category => Assert.InRange(device.Data.GetGuildBossesDataForCategory(category).Count, 0, 1));
        Assert.Empty(device.Data.UnreportedGuildBossBattles);

        void Fight(GuildBossCategory category)
        {
            var battle = Begin(category);
            // The cycle is looked up after Begin, which has loaded the current one.
            var battles = fought.TryGetValue((category, Bosses.GetCurrentCycleData(category)!.id!), out var known) ? known : fought[(category, Bosses.GetCurrentCycleData(category)!.id!)] = [];
            // `fate` 0 is a battle that ends in peace, 1 a game killed within two frames after the
            // end, 2 one killed during the battle, and 3 one that is started again only after
            // seven hours. The last is too late for recovery, so only it is noted as lost.
            var (damage, fate) = (Least << 2 * battles.Count, random.Next(4));
            sky.Clock.Now = sky.Clock.Now.AddSeconds(3);
            device.Do(() => device.Get<IGuildBossBattleService>().UpdateBossDamage(damage, didKill: false, 1_000_000));
            if (fate < 2) End(battle, damage, frames: fate == 0 ? 15 : random.Next(3));
            if (fate == 3) sky.Clock.Now = sky.Clock.Now.AddHours(7);
            battles.Add(fate < 3);
            if (fate > 0) Restart();
            else Settle();
        }

        void Open()
        {
            foreach (var category in new[] { Daily, Weekly })
            {
                if (Bosses.GetCurrentCycleData(category) is not { } cycle) continue;
                var before = device.Data.artifacts.Count;
                device.Run(() => device.Get<Container>().Create<GuildBossChestOpener>().Open(category, cycle.bossType, cycle.Group, [GuildBossDifficulty.Easy], default));
                device.Pass(1);
                // Counts what really came into the bag, not what the opener says.
                gear += device.Data.artifacts.Count - before;
            }
        }
    }

    /// The battle stored in the recovery file, after all pending writes.
    GuildBossPendingBattleData? Left => device.Get<IGuildBossCrashRecoveryService>().TryLoadPendingRecovery().GetAwaiter().GetResult();

    /// Kills the game and starts it again.
    void Restart()
    {
        // Reading Left waits for the pending writes, so the next start finds the files as the
        // killed game meant to leave them.
        _ = Left;
        device.Start();
        ComeHome();
    }

    void OpenKingdom()
    {
        // A container for the kingdom scene on top of the game's own. Starting it sets the
        // handling of leftover battles and chests going.
        var kingdom = new Container(IGameSceneManager.EMPIRE_SCENE, device.Get<Container>());
        new GuildBossResultsInstaller().Install(kingdom);
        kingdom.Start();
    }

    void ComeHome()
    {
        device.Do(OpenKingdom).Pass(20);
        Settle();
    }

    /// Waits until all reports are sent and all files are written. Both use other threads.
    void Settle()
    {
        // Both places must be empty, as a battle may have left one and still wait in the other.
        // The pause lets the other threads work and the frame lets the game take up their results;
        // the limit turns endless waiting into a failure.
        for (var frame = 0; device.Data.UnreportedGuildBossBattles.Count > 0 || Left != null; frame++)
        {
            Assert.True(frame < 60_000, "A battle still waits.");
            Thread.Sleep(1);
            device.Frames(1);
        }
    }

    /// <summary>
    /// Starts an Easy battle against the current boss, with all the player's heroes and no enemies.
    /// The cycle is loaded first, because boss, stage and group are taken from it; the test fails
    /// at once if the battle is refused.
    /// </summary>
    BattleInfo Begin(GuildBossCategory category)
    {
        Assert.True(device.Run(() => Bosses.LoadCurrentCycleDataAsync(category)).IsSuccess);
        var cycle = Bosses.GetCurrentCycleData(category)!;
        BattleInfo? battle = null;
        device.Do(() =>
        {
            battle = new(device.Player!.AllCharacters, [])
            {
                localPlayer = device.Player,
                StageData = device.Get<GuildBossStageFactory>().Make(category, cycle.bossType, GuildBossDifficulty.Easy, cycle.Group),
                guildBossCategory = category,
                guildBossType = cycle.bossType,
                guildBossDifficulty = GuildBossDifficulty.Easy,
            };
            Assert.True(device.Get<IGuildBossBattleService>().TryBeginBattle(battle));
        });
        return battle!;
    }

    /// <summary>
    /// Stores the damage before the handler runs, since the handler reports it. The result is
    /// Defeat even for a deadly blow; the kill is told by the damage data alone. Few `frames` leave
    /// the follow-up work unfinished, for a kill right after the battle.
    /// </summary>
    void End(BattleInfo battle, int damage, int frames = 15) => device.Do(() =>
    {
        battle.guildBossDamageData = new(damage, damage == Deadly, 1_000_000);
        device.Get<IBattleCompletedHandler>().Execute(battle.result = BattleInfoResult.Defeat, battle);
    }).Frames(frames);

    /// The player's damage, as stored on the server.
    int Own(GuildBossCategory category) => device.Run(() => device.Get<IGuildBossBackendServices>().GetCurrentCycleData(category)).Value
        .bossDataPerType!.Values.Single()![GuildBossDifficulty.Easy]!.playerTotalDamage;
}
