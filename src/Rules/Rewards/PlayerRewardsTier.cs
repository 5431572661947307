/*
 * Stores the rewards of one pack day and whether they were collected, which decides the tier that
 * the pack offers next.
 */
using MemoryPack;

namespace Game.Rewards;

/// One day of a reward pack.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerRewardsTier
{
    [MemoryPackOrder(0)] public bool didCollect;
    [MemoryPackOrder(1)] public List<PlayerReward>? rewards;
    /// <summary>
    /// 0 means that the position counts, so the third tier is day 3. -1 marks rewards that are
    /// given immediately.
    /// </summary>
    [MemoryPackOrder(2)] public int days;

    [MemoryPackConstructor]
    public PlayerRewardsTier() { }

    public PlayerRewardsTier(List<PlayerReward> rewards, int days)
    {
        this.rewards = rewards;
        this.days = days;
    }

    [MemoryPackIgnore] public bool IsInstantTier => days == -1;
}
