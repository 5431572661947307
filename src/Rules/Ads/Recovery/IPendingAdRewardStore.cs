using Game.Rewards;

namespace Game.Ads.Recovery;

/// Keeps on the disk what the player is about to earn, as long as an advertisement is on the screen.
public interface IPendingAdRewardStore
{
    /// Keeps nothing if none of the promised rewards could be sent by letter.
    void BeginAttempt(string placement, IReadOnlyList<PlayerReward>? rewards, string? userId);

    /// On any thread.
    void MarkEarned();

    /// The show is over, in whatever way.
    void Clear();

    /// What an earlier run has left. It is gone from the disk at once, so nothing is given twice.
    bool TryTakePendingRecord(out string raw);
}
