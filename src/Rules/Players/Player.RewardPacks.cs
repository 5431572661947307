/*
 * Adds packs to the saved list and collects their tiers one at a time. AddRewardsPack renews a
 * kept pack that is already there, or adds a new entry. CollectRewardPack marks the next tier,
 * sets the time of the following one and returns the tier, but doesn't give its rewards itself.
 */
using Game.Rewards;
using Infrastructure.Clocks;
using Infrastructure.Logging;

namespace Game.Players;

/// The part that manages the player's reward packs, which give their rewards day by day.
public partial class Player
{
    public event Action<string>? onPlayerDailyPackUpdated;
    public event Action<string>? OnPlayerDailyPackAdded;

    public void AddRewardsPack(PlayerRewardsPackData rewardsPack)
    {
        var id = rewardsPack.id ?? "";
        if (rewardsPack.shouldKeep && this.GetRewardPack(id) is { } known)
        {
            // A second back, so that the unlock time already lies in the past.
            known.nextUnlock = services.Clock.Now.AddSeconds(-1).toRoundedTimestamp();
            if (known.GetNextRewardTier().tier != null) known.start = known.nextUnlock;
        }
        else
        {
            // A pack that still has days left is kept, since it was paid for. The new one starts after it.
            data.rewardPacks.RemoveAll(other => other.id == id && other.GetNextRewardTier().tier == null);
            data.rewardPacks.Add(rewardsPack);
        }
        // Both events are raised for a renewed pack too.
        Notify(OnPlayerDailyPackAdded, listener => listener(id));
        Notify(onPlayerDailyPackUpdated, listener => listener(id));
    }

    public (PlayerRewardsTier? tier, int day) CollectRewardPack(PlayerRewardsPackData pack)
    {
        var (tier, day) = pack.GetNextRewardTier();
        if (tier == null)
        {
            VududuzLogger.LogError("Trying to collect a pack data but no uncollected tiers found");
            return (null, -1);
        }
        // Has to be marked before the next call, which would otherwise find the same tier again.
        tier.didCollect = true;
        var nextDay = pack.GetNextRewardTier().day;
        // Without a start, the days count from today: if day 2 is collected and day 3 is next, 3 -
        // 2 = 1 gives tomorrow. With a start, day 3 unlocks three days after it.
        var (from, days) = pack.start < 1 ? (services.Clock.Today, nextDay - Math.Max(0, day)) : (pack.start.localTimeFromTimestamp(), nextDay);
        pack.nextUnlock = from.AddDays(days).toRoundedTimestamp();
        if (!pack.shouldKeep && pack.tiers!.TrueForAll(other => other.didCollect)) data.rewardPacks.Remove(pack);
        Notify(onPlayerDailyPackUpdated, listener => listener(pack.id ?? ""));
        data.actionsCounter++;
        return (tier, day);
    }
}
