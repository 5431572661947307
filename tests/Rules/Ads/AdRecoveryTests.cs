/*
 * Follows the record that is kept of a play until the next start. The store writes it to a fake
 * disk while the ad runs; a new store on the same disk then stands for the restarted game, and the
 * recovery decides from the record's age, watched time, owner and earlier grants whether a letter
 * is sent. Two further tests check that a play without a connection leaves a record as well, and
 * that failing writes don't disturb the play.
 */
using Game.Ads.Recovery;
using Game.Rewards;
using Game.Shell;
using Infrastructure.Device;
using Infrastructure.Storage;
using Tests.Analytics;
using Tests.Infrastructure;
using Tests.Players;
using Tests.Saves;
using Xunit;

namespace Tests.Ads;

/// What the game does at the next start if it was killed during a play for ten diamonds.
public sealed class AdRecoveryTests
{
    /// The number of signs of life, one every five seconds; whether the reward was earned; and the seconds until the next start.
    [Theory]
    [InlineData(3, "earned", 600, "granted AgeSeconds=600 WatchedSeconds=15", 1)]
    [InlineData(3, "earned offline", 600, "granted AgeSeconds=600 WatchedSeconds=15", 1)]
    [InlineData(6, "", 600, "grantedWatchTime AgeSeconds=600 WatchedSeconds=30", 1)]
    [InlineData(5, "", 60, "notEarned AgeSeconds=60 WatchedSeconds=25", 0)]
    [InlineData(3, "earned", 900, "granted AgeSeconds=900 WatchedSeconds=15", 1)]
    [InlineData(3, "earned", 901, "expired AgeSeconds=901 WatchedSeconds=15", 0)]
    [InlineData(3, "earned", -3600, "expired AgeSeconds=-3600 WatchedSeconds=15", 0)]
    [InlineData(3, "earned forged", 60, "invalid AgeSeconds=-1 WatchedSeconds=0", 0)]
    [InlineData(3, "earned other", 60, "invalid AgeSeconds=-1 WatchedSeconds=0", 0)]
    [InlineData(3, "earned thrice", 60, "capped AgeSeconds=60 WatchedSeconds=15", 0)]
    [InlineData(3, "earned known", 60, "duplicate AgeSeconds=60 WatchedSeconds=15", 1)]
    public void A_lost_reward_comes_by_letter_at_most_once(int beats, string story, int later, string result, int letters)
    {
        using var settings = DeviceSettings.Replace(new());
        using var home = new Household();
        home.Player.UserId = "ansa";
        var disk = new FakeDisk();
        using (var store = new PendingAdRewardStore(home.Clock, disk))
        {
            store.BeginAttempt("freeenergy", [new(RewardType.diamond, 10)], "ansa");
            // Three beats make 15 watched seconds. Without an earned reward, six beats, or 30
            // seconds, are enough for a letter, and five, or 25 seconds, aren't.
            for (var i = 0; i < beats; i++)
            {
                home.Clock.Now += TimeSpan.FromSeconds(5);
                store.MarkAlive();
            }
            if (story.StartsWith("earned")) store.MarkEarned();
            store.MarkAlive();                                    // a late tick changes nothing
        }
        var path = Assert.Single(disk.Names);
        // Changes the placement inside the stored bytes and nothing else. The record must then be
        // refused as a whole, which is why even its source is reported as unknown.
        if (story.EndsWith("forged")) disk.Damage(path, bytes => [.. System.Text.Encoding.UTF8.GetBytes(System.Text.Encoding.UTF8.GetString(bytes).Replace("freeenergy", "freediamond"))]);
        // The player has no id yet, so the one remembered in the preferences has to match the
        // record's owner.
        if (story.EndsWith("offline")) (GameFlow.userIdFromPrefs, home.Player.UserId) = ("ansa", null);
        if (story.EndsWith("other")) home.Player.UserId = "ben";
        // The day is the year followed by the day of the year: 4 May 2026 is day 31 + 28 + 31 + 30
        // + 4 = 124. It must match the household's clock, or the count of 3 wouldn't belong to
        // today.
        if (story.EndsWith("thrice")) (DeviceSettings.Store).SetInt("PendingAdReward.RecoveryDay", 2026124);
        if (story.EndsWith("thrice")) (DeviceSettings.Store).SetInt("PendingAdReward.RecoveryCount", 3);
        // Age runs from the last sign of life, not from the start of the play: with three beats
        // and 600 seconds it is 600, not 615. At 900 the record still counts, at 901 it has
        // expired, and so has one from the future, as with -3600.
        home.Clock.Now += TimeSpan.FromSeconds(later);

        var analytics = new HeardAnalytics();
        // This start works on a copy of the disk and sends the letter, but the original disk keeps
        // its record. The next start must recognize it as a duplicate, so there is still one
        // letter.
        if (story.EndsWith("known")) Start(disk.Copy(), new());
        Start(disk, analytics);
        // The second start finds nothing left to do: there must be a single event and no further
        // letter.
        Start(disk, analytics);

        Assert.Equal($"AdRewardRecovery GameSource={(result.StartsWith("invalid") ? "unknown" : "freeenergy")} Result={result}", Assert.Single(analytics.Events));
        Assert.Equal(letters, home.Player.data.msgCache.Count(message => message.key!.StartsWith("ad.reward.recovered.freeenergy") && message.Rewards is [{ amount: 10 }]));

        // Every start gets a new store, so nothing but the disk, the settings and the player
        // carries over.
        void Start(IDisk left, HeardAnalytics heard) => home.Create<PendingAdRewardRecovery>(new PendingAdRewardStore(home.Clock, left), heard).Initialize();
    }

    /// Plays also work without a connection.
    [Fact]
    public void Who_plays_offline_has_a_record()
    {
        using var house = new AdHouse(new() { NeedsConnection = false }, new AdHouse.Connection(false));
        (GameFlow.userIdFromPrefs, house.Home.Player.UserId) = ("ansa", null);
        house.Load();
        house.Manager.ShowRewardedVideo("freeenergy", callback: null, [new(RewardType.diamond, 10)]);
        Assert.True(house.Home.Get<IPendingAdRewardStore>().TryTakePendingRecord(out var raw));
        // Parsing succeeds for the id from the preferences, so the record was written under it
        // although the player himself has none.
        Assert.True(PendingAdRewardRecord.TryParse(raw, "ansa", out _));
    }

    [Fact]
    public void A_full_disk_costs_only_the_recovery()
    {
        using var settings = DeviceSettings.Replace(new());
        using var reports = new Reports();
        // Every write fails with this exception. The calls below must still return normally, and
        // the failure may show up only as a report.
        var disk = new FakeDisk { Refusal = _ => new IOException("full") };
        using var store = new PendingAdRewardStore(new FixedClock { Now = new(2026, 5, 4) }, disk);
        store.BeginAttempt("freeenergy", [new(RewardType.diamond, 10)], "ansa");
        store.MarkAlive();
        store.MarkEarned();
        store.Clear();
        Assert.Contains(reports.Messages, message => message.Contains("could not write the pending record"));
    }
}
