using Game.Rewards;

namespace Game.Ads.Recovery;

/// Stores the promised reward on the disk while an advertisement is shown, so that it survives a crash.
public interface IPendingAdRewardStore
{
    /// Stores the rewards promised for an advertisement that begins now, so that the player gets them by message after a crash. Does nothing if none of them
    /// can be sent by message.
    void BeginAttempt(string placement, IReadOnlyList<PlayerReward>? rewards, string? userId);

    /// Records that the player has earned the reward of the running advertisement. Thread-safe.
    void MarkEarned();

    /// Deletes the stored reward, after the advertisement has ended in any way.
    void Clear();

    /// Returns the stored record of a reward for an advertisement that was promised in an earlier run but not given. Deletes the record, so that the reward
    /// isn't granted twice. False if there is none.
    bool TryTakePendingRecord(out string raw);
}
