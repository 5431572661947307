using Game.Rewards;

namespace Game.Ads.Recovery;

/// Stores the promised reward on the disk while an advertisement is shown, so that it survives a crash.
public interface IPendingAdRewardStore
{
    /// Stores the rewards promised for an advertisement that begins now. Does nothing if none of them can be sent by letter.
    void BeginAttempt(string placement, IReadOnlyList<PlayerReward>? rewards, string? userId);

    /// Records that the player has earned the reward of the running advertisement. Thread-safe.
    void MarkEarned();

    /// Deletes the stored reward, after the advertisement has ended in any way.
    void Clear();

    /// Returns the promised reward that an earlier run has stored, and deletes it first, so that no reward is granted twice.
    bool TryTakePendingRecord(out string raw);
}
