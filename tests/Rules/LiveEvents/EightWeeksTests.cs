/*
 * Plays 56 days on one device against a server in memory and checks that no prize is lost or paid
 * twice. Each day moves the clock, refreshes the events, books new letters, checks expired events
 * and then plays the live ones at random. Rewards taken by hand and by letter are summed per event
 * in `arrived`. Once an event has completely expired, that sum must equal the rewards of its
 * claimed tiers. Letters must be read before this check, because an event is checked just once.
 */
using Game.LiveEvents;
using Game.Missions;
using Game.Passes;
using Game.Rewards;
using Game.Stickers;
using Tests.Cloud;
using Xunit;

namespace Tests.LiveEvents;

/// Two cycles of the schedule, with a player who forgets rewards, stays away, loses the connection and closes the game at any time.
public sealed class EightWeeksTests : IDisposable
{
    /// <summary>
    /// What follows this prefix in a message's key is used as the id of the event that the rewards
    /// are booked to.
    /// </summary>
    const string Letter = "live_event_pass_ended.";

    /// <summary>
    /// The fixed seed repeats the same choices in each run, so a failure can be reproduced.
    /// </summary>
    readonly Random random = new(5);
    readonly Sky sky = new();
    readonly Device device;
    /// <summary>
    /// Keys of the letters already booked, and ids of the events already checked. `Add` returns
    /// false for a known entry, which lets the filters below pass each one once.
    /// </summary>
    readonly HashSet<string> letters = [], settled = [];

    /// The rewards that each event has given, with their amounts.
    readonly Dictionary<string, Dictionary<(RewardType, int), int>> arrived = [];

    public EightWeeksTests()
    {
        device = sky.Playing(isWhole: true);
        device.Do(() => device.Data.level = 45).Run(() => device.Backend.Login(device.Player!));
    }

    ILiveEventsManager Events => device.Get<ILiveEventsManager>();

    public void Dispose() => sky.Dispose();

    [Fact]
    public void Every_prize_that_was_reached_arrives_once_and_old_events_leave_the_save()
    {
        var kept = new List<int>();
        for (var day = 0; day < 56; day++)
        {
            sky.Clock.Now = sky.Clock.Now.AddDays(1);
            // Days 21 to 30 are skipped after the clock has moved, so events end without a refresh
            // and their open prizes can only come on day 31 or later.
            if (day is > 20 and < 31) continue;                   // the player is away
            device.Run(() => Events.Refresh());
            ReadLetters();
            CheckSettled();
            // The ids are copied first, since `Play` refreshes the events and may restart the game
            // while this loop runs.
            foreach (var id in Events.AllLiveEvents.Where(one => one is { IsLive: true, Data.IsDeckType: false }).Select(one => one.Id).ToList()) Play(id);
            kept.Add(device.Data.liveEventsData.Count);
        }
        Assert.InRange(settled.Count, 25, 60);
        Assert.InRange(letters.Count, 10, settled.Count);
        Assert.InRange(kept.Max(), 25, 40);                       // the events of about a month
        Assert.Equal(kept[^1], device.Data.liveEventsProgress.Count);
        // Counters kept for events must go together with their events, so there can't be more of
        // them than events in the save.
        Assert.InRange(device.Data.actionCounters.Where(set => set.type is SideQuestType.Event or SideQuestType.Tournament).Sum(set => set.counters.actionCounters.Count(counter => counter.subdivisionId?.StartsWith("event-") == true)), 0, kept[^1]);
    }

    void Play(string id)
    {
        if (Find(id) is not { } liveEvent) return;
        device.GoOnline(random.Next(4) > 0);
        // The upper bound is exclusive: a last target of 100 gives 1 to 49 points. `Math.Max`
        // keeps the range valid for tiny targets. The task isn't awaited, so the restart below can
        // interrupt it.
        device.Do(() => _ = Events.AddEventPoints(liveEvent, random.Next(1, Math.Max(2, liveEvent.PersonalTiers[^1].target / 2)), "Test"));
        if (random.Next(4) == 0) device.Frames(1).Start();
        device.GoOnline(true).Frames(2).Run(() => Events.Refresh());
        if (Find(id) is { } now)
        {
            // Tiers are tried whether reached or not, and tapped twice. A second payment would
            // double the sum in `arrived` and fail the later check.
            for (var tier = 0; tier < now.PersonalTiers.Count; tier++)
                if (random.Next(3) == 0)
                    for (var taps = 0; taps < 2; taps++) device.Do(() => Take(id, Events.ClaimRewards(now, tier, BattlePassTierRewardType.FreeTier) ?? []));
        }
        if (random.Next(4) == 0) device.Frames(1).Start().Run(() => Events.Refresh());
    }

    void ReadLetters()
    {
        foreach (var message in device.Data.msgCache.Where(message => message.key!.StartsWith(Letter) && letters.Add(message.key)).ToList()) Take(message.key![Letter.Length..], message.rewards!);
    }

    void CheckSettled()
    {
        foreach (var data in device.Data.liveEventsData.Where(data => !data.IsDeckType && data.IsCompletelyExpired(sky.Clock) && settled.Add(data.id!)))
        {
            var progress = device.Data.liveEventsProgress.Single(one => one.EventId == data.id);
            // A tier that is still only completed here would be a prize that neither a tap nor a
            // letter has paid.
            Assert.DoesNotContain(LiveEventTierStatus.Completed, progress.TierToStatus);
            var expected = new Dictionary<(RewardType, int), int>();
            for (var tier = 0; tier < data.personalTiers!.Length; tier++)
                if (progress.TierToStatus[tier] == LiveEventTierStatus.Claimed) Add(expected, data.personalTiers[tier].rewards!);
            Assert.Equal(expected.OrderBy(entry => entry.Key), arrived.GetValueOrDefault(data.id!, []).OrderBy(entry => entry.Key));
        }
    }

    LiveEvent? Find(string id) => Events.AllLiveEvents.FirstOrDefault(one => one.Id == id && one.IsLive);

    /// <summary>
    /// For an event without an entry, the new dictionary is stored and filled in the same step.
    /// </summary>
    void Take(string id, IEnumerable<PlayerReward> rewards) => Add(arrived.TryGetValue(id, out var known) ? known : arrived[id] = [], rewards);

    void Add(Dictionary<(RewardType, int), int> sum, IEnumerable<PlayerReward> rewards)
    {
        foreach (var grantedReward in rewards)
        {
            var reward = grantedReward.rewardType == RewardType.StickerPack ? PaidFor(grantedReward) : grantedReward;            // compared by its gold value, since late packs are converted to gold
            var key = (reward.rewardType, reward.rewardType == RewardType.item ? 0 : reward.itemId);        // random items are compared without their id, since some are only determined when they are given
            sum[key] = sum.GetValueOrDefault(key) + reward.amount;
        }
    }

    PlayerReward PaidFor(PlayerReward packs) =>
        new(RewardType.gold, device.Get<IStickerAlbumManager>().GetGoldForExpiredPacks(device.Get<ExpiredStickerConverter>().AlbumOf(packs), packs.StickerPackRarity, packs.amount));
}
