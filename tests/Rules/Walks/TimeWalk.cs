/*
 * Takes one grown player through waits, restarts and wrong clocks, and compares snapshots from
 * before and after. Running names what is available and when it ends, Earned names the rewards
 * that can be claimed, and Letters holds the keys of the messages. Pass takes all three, lets Move
 * change the time, and demands that nothing vanished before its end and that the gold and diamonds
 * of vanished rewards came by message. SetClockWrong moves the clock away and back, and compares
 * only what is running. Entries are matched by name alone, so a name must hold whatever may not
 * change unnoticed.
 */
using Game.Campaign;
using Game.Cloud;
using Game.HexIsland;
using Game.LiveEvents;
using Game.MiniEvents;
using Game.Missions;
using Game.Offers;
using Game.Offers.Panels;
using Game.Passes;
using Game.Rewards;
using Infrastructure.Clocks;
using Tests.Players;
using Tests.Years;

namespace Tests.Walks;

/// A player whose system clock is sometimes wrong.
/// Events, offers and passes must not end too early, and unclaimed rewards must be sent as a message.
sealed class TimeWalk : RandomWalk
{
    static readonly int[] ages = [1, 7, 30, 180, 365];
    /// <summary>
    /// Hours, from a single one up to 400 days. The direction comes from doesClockStandAhead.
    /// </summary>
    static readonly double[] wrongHours = [1, 5, 26, 24 * 20, 24 * 400];

    Lord lord = null!;
    bool doesClockStandAhead;

    /// <summary>
    /// The runner reads this list before Begin has set the lord, so he may only be used inside the
    /// steps, not while the list is built.
    /// </summary>
    public override IReadOnlyList<WalkAction> Actions =>
    [
        new("Play", 10, random => lord.Follow(Lord.Habits[random.Next(Lord.Habits.Count)])),
        new("Earn", 10, Earn),
        new("Wait", 12, random => Pass(AnyTime(random), isOpen: true)),
        new("StayAway", 8, random => Pass(AnyTime(random), isOpen: false)),
        new("Restart", 3, _ => Pass(TimeSpan.Zero, isOpen: false)),
        new("SetClockWrong", 4, SetClockWrong),
    ];

    Manor Manor => lord.Manor;
    DateTime Now => Manor.Clock.Now;

    /// The clock is either ahead or behind in a story. After both, the game can't know which of two ends is right.
    public override void Begin(Random random)
    {
        doesClockStandAhead = random.Next(2) == 0;
        lord = new(PlayStyle.Regular, day: random.Next(3, 365), grown: GrownPlayer.Disk(ages[random.Next(ages.Length)]));
        Manor.Start();
        // Comes before the Move below, which closes and starts the game, so that the new start
        // already finds the list empty.
        Manor.Do(lord.Data.MiniEventSaveDatas.Clear);             // a grown player has finished them
        Move(TimeSpan.Zero, isOpen: false);
    }

    public override void Check()
    {
        // Throws only the first error, and its message decides which kind of failure the runner
        // sees.
        if (lord.Witness.TakeErrors() is [var error, ..]) throw new InvalidOperationException(error);
    }

    /// <summary>
    /// The lord is still null if Begin failed before making him.
    /// </summary>
    public override void Dispose() => lord?.Dispose();

    T Get<T>() where T : class => Manor.Get<T>();

    /// Often the time until shortly before or after the end of something.
    TimeSpan AnyTime(Random random)
    {
        // Ends within the next ten seconds are left out, so that five seconds before an end still
        // lies in the future: an end in 11 seconds gives a wait of 6.
        var ends = Running().Values.Where(end => end > Now.AddSeconds(10)).Order().ToList();
        // One time in three, or if nothing ends, the wait is a power of two from 2 to 1024 hours.
        // Otherwise it leads to one of the ten nearest ends: 5 seconds before it, 1 second after
        // it, or a little over an hour after it.
        return random.Next(3) == 0 || ends.Count == 0 ? TimeSpan.FromHours(Math.Pow(2, random.Next(1, 11)))
            : ends[random.Next(Math.Min(ends.Count, 10))] - Now + TimeSpan.FromSeconds(new[] { -5, 1, 4000 }[random.Next(3)]);
    }

    void Pass(TimeSpan time, bool isOpen)
    {
        // All snapshots must be taken before the move, since they are read from the live game.
        var (running, earned, letters) = (Running(), Earned(), Letters());
        Move(time, isOpen);
        CheckRunning(running);
        // What can still be claimed isn't owed yet. Only entries whose key has disappeared must
        // have been paid.
        var gone = earned.ExceptBy(Earned().Select(one => one.Key), one => one.Key).ToList();
        // Messages that were there before don't count, so an old letter can't pay for a new loss.
        var mutatedRewards = lord.Data.msgCache.Where(message => !letters.Contains(message.key)).SelectMany(message => message.Rewards).ToList();
        // Compares sums, not single rewards, and more than owed is fine. If tiers with 100 and 50
        // gold vanish, letters with 150 pass and letters with 100 fail. Other kinds of reward
        // aren't compared.
        foreach (var kind in (RewardType[])[RewardType.gold, RewardType.diamond])
            if (gone.Sum(one => AmountOf(kind, one.Rewards)) is var owed && AmountOf(kind, mutatedRewards) is var paid && paid < owed)
                throw new InvalidOperationException($"Only {paid} of {owed} {kind} came by letter for {string.Join(", ", gone.Select(one => one.Key))}");
    }

    void SetClockWrong(Random random)
    {
        var running = Running();
        var time = TimeSpan.FromHours(doesClockStandAhead ? 1 : -1) * wrongHours[random.Next(wrongHours.Length)];
        // The two moves cancel out, so whatever ran before and hasn't ended must still be there.
        // Each of them happens with an open or a closed game, drawn separately.
        Move(time, isOpen: random.Next(2) == 0);
        Move(-time, isOpen: random.Next(2) == 0);
        CheckRunning(running);
    }

    void Move(TimeSpan time, bool isOpen)
    {
        Tell($"    {(isOpen ? "open" : "closed")} until {Now + time}");
        if (isOpen) Manor.Pass(time);
        else
        {
            // Closing returns the errors it met. The clock moves only while the game is closed, so
            // the game first meets the new time when it starts.
            if (Manor.Close() is [var error, ..]) throw new InvalidOperationException(error);
            Manor.Clock.Now += time;
            Manor.Start();
        }
        // Needed after both ways, because Running and Earned only read what the managers hold and
        // don't refresh them.
        LookAround();
    }

    /// Refreshes what the home screen refreshes.
    void LookAround()
    {
        Manor.Run(() => Get<IInternetConnectionManager>().RefreshConnectionStatusIfNeeded(force: true));
        Manor.Run(() => Get<ILiveEventsManager>().Refresh());
        Manor.Run(() => Get<IOffersManager>().Refresh());
        Manor.Frames(4);
        Manor.Do(() =>
        {
            var island = Get<IVazovidiManager>();
            if (!lord.IsOpen(UnlockItemType.Vazovidi)) return;
            // The order matters: an old cycle is cleared first, then a new one is set up, and only
            // then is its current map filled.
            island.ResetForNextCycleIfNeeded();
            island.InitializeCycleIfNeeded();
            island.InitMapDataIfNeeded(island.CurrentMap);
        });
    }

    void CheckRunning(Dictionary<string, DateTime> before)
    {
        var now = Running();
        // Now is the time after the move. With an end at 12:00, an entry must be there at 11:59:55
        // and may be gone at 12:00:01. New entries and changed ends aren't looked at.
        foreach (var (name, end) in before)
            if (end > Now && !now.ContainsKey(name)) throw new InvalidOperationException($"{name} should run until {end}");
    }

    /// The end of everything that is available now, by name. The offer of a mini event may keep the times of an earlier run until the next start,
    /// and offers for an occasion are soon forgotten, but come again.
    Dictionary<string, DateTime> Running()
    {
        Dictionary<string, DateTime> running = [];
        Manor.Do(() =>
        {
            foreach (var one in Get<ILiveEventsManager>().AllLiveEvents) running[$"Event {one.Id}"] = one.EndTime.localTimeFromTimestamp();
            foreach (var one in Get<IMiniEventsManager>().ActiveEventsViewModels) running[$"Mini event {one.Type}"] = one.End;
            // The name holds the cycle and its points, so a pass that loses points within a cycle
            // counts as vanished.
            foreach (var pass in Get<IReadOnlyList<IBattlePassManager>>())
                running[$"{pass.PassType} {pass.GetCycleNumber()} with {pass.CurrentCycleProgress?.totalPointsGained} points"] = pass.GetCycleStartEndTimes().End.localTimeFromTimestamp();
            // Leaves out offers without an end, those that can't be bought and those of mini
            // events. Template offers are also left out in stories whose clock runs ahead.
            foreach (var offer in Get<IOffersManager>().AllOfferPanelViewModels.OfType<OfferPanelViewModel>())
                if (offer is { IsIndefinite: false, IsPurchaseInteractable: true, Offer.Data.IsMiniEventOffer: false } && !(offer.IsTemplateOffer && doesClockStandAhead)) running[$"Offer {offer.Id}"] = offer.EndTime.localTimeFromTimestamp();
            // The number of completed tiles is part of the name, so a lost tile is noticed like a
            // lost island. Stories with a clock that runs ahead skip it.
            var island = Get<IVazovidiManager>();
            if (!doesClockStandAhead && island.IsCycleValid())
                running[$"The island with {island.CurrentMap.TileDatas.Count(tile => island.IsTileCompleted(tile.Position))} tiles won"] = island.CurrentCycleEnd.localTimeFromTimestamp();
        });
        return running;
    }

    /// Rewards that can be claimed now, and are sent as a message after the end.
    List<(string Key, IEnumerable<PlayerReward> Rewards)> Earned()
    {
        List<(string, IEnumerable<PlayerReward>)> earned = [];
        Manor.Do(() =>
        {
            List<LiveEvent> ended = [];
            Get<ILiveEventsManager>().GetEndedEvents(ended);
            // An event may be in both lists, and a doubled one would be owed twice. Ended events
            // stay in as long as their tiers can be claimed, so nothing is owed for them yet.
            foreach (var one in Get<ILiveEventsManager>().AllLiveEvents.Concat(ended).DistinctBy(one => one.Id).Where(one => !one.Data.IsDeckType))
                for (var tier = 0; tier < one.PersonalTiers.Count; tier++)
                    if (one.Progress.GetStatus(tier, BattlePassTierRewardType.FreeTier) == LiveEventTierStatus.Completed)
                        earned.Add(($"{one.Id}, tier {tier}", one.PersonalTiers[tier].rewards ?? []));
            // Looks only at the free tier, as with the events above.
            foreach (var pass in Get<IReadOnlyList<IBattlePassManager>>())
                foreach (var (level, record) in pass.CurrentCycleProgress?.perLevelData ?? [])
                    if (record.CanCollect(BattlePassTierRewardType.FreeTier) && record.TryGetValidEligibleReward(BattlePassTierRewardType.FreeTier) is { } reward)
                        earned.Add(($"{pass.PassType} {pass.GetCycleNumber()}, level {level}", [reward]));
            foreach (var one in Get<IMiniEventsManager>().ActiveEventsViewModels)
                foreach (var quest in Get<IPlayerSideQuestManager>().GetActiveSideQuests(one.Type, []))
                    if (quest.status == QuestStatus.Completed) earned.Add(($"{one.Type} {quest.questID} {quest.subdivisionId} {quest.level}", [.. quest.rewards]));
        });
        return earned;
    }

    /// <summary>
    /// A message without a key puts null into the set, and later ones without a key then don't
    /// count as new.
    /// </summary>
    HashSet<string?> Letters() => [.. lord.Data.msgCache.Select(message => message.key)];

    /// <summary>
    /// Each amount becomes a long before adding, so that large rewards can't overflow an int.
    /// </summary>
    static long AmountOf(RewardType kind, IEnumerable<PlayerReward> rewards) => rewards.Where(reward => reward.rewardType == kind).Sum(reward => (long)reward.amount);

    /// Adds points to an event or a pass, or completes some quests of a mini event.
    void Earn(Random random)
    {
        var events = Get<ILiveEventsManager>().AllLiveEvents.Where(one => one is { IsLive: true, IsPersonal: true }).ToList();
        var passes = Get<IReadOnlyList<IBattlePassManager>>().Where(pass => pass.IsCurrentCycleAvailable).ToList();
        var pages = Get<IMiniEventsManager>().ActiveEventsViewModels;
        // If there is nothing of the drawn kind, no case fits and the step does nothing.
        switch (random.Next(3))
        {
            case 0 when events.Count > 0:
                var live = events[random.Next(events.Count)];
                // Adds the full target of a random tier on top of the points already there, so at
                // least this tier is reached from any state that isn't negative.
                Manor.Run(() => Get<ILiveEventsManager>().AddEventPoints(live, live.PersonalTiers[random.Next(live.PersonalTiers.Count)].target, "Test"));
                break;
            case 1 when passes.Count > 0:
                Manor.Do(() => passes[random.Next(passes.Count)].AddBattlePassPoints(random.Next(50, 4000)));
                break;
            case 2 when pages.Count > 0:
                // Completes about half of the open quests of one mini event, and sets the progress
                // along with the status so that the two agree.
                foreach (var quest in Get<IPlayerSideQuestManager>().GetActiveSideQuests(pages[random.Next(pages.Count)].Type, []))
                    if (quest.status == QuestStatus.InProgress && random.Next(2) == 0) (quest.currProgress, quest.status) = (quest.targetValue, QuestStatus.Completed);
                break;
        }
    }
}
