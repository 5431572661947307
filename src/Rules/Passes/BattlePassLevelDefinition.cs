using Game.Characters;
using Game.Rewards;

namespace Game.Passes;

/// A step of the ladder: what it brings on each track, and how far it is to the next.
public sealed record BattlePassLevelDefinition
{
    /// Beyond this number lies only the step that comes again and again.
    public const int LastOrdinaryNumber = 1_000_000_000;

    public int PointsForNextLevel { get; init; }
    public PlayerReward? FreeTierReward { get; init; }
    public PlayerReward? PremiumTierReward { get; init; }
    public PlayerReward? EliteTierReward { get; init; }

    /// A pack of stickers, which takes the place of the free prize as long as there is an album for it.
    public ObjectRarity? StickerPackInSeason { get; init; }

    /// These follow from its place.
    public int Level { get; internal init; }
    public int MinScore { get; internal init; }
    public int MaxScore => MinScore + PointsForNextLevel;
    public bool IsFinalTier => Level > LastOrdinaryNumber;

    /// Null for none.
    public PlayerReward? TryGetReward(BattlePassTierRewardType track) => track switch
    {
        BattlePassTierRewardType.PremiumTier => PremiumTierReward,
        BattlePassTierRewardType.EliteTier => EliteTierReward,
        _ => FreeTierReward,
    } is { } reward && !reward.IsNullOrEmpty() ? reward : null;
}
