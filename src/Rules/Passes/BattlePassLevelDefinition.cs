using Game.Characters;
using Game.Rewards;

namespace Game.Passes;

/// A level of a battle pass: its rewards on the free and the paid tracks, and the points needed for the next level.
public sealed record BattlePassLevelDefinition
{
    /// The highest possible number of a regular level of the pass. The repeating final level has a higher one.
    public const int LastOrdinaryNumber = 1_000_000_000;

    public int PointsForNextLevel { get; init; }
    public PlayerReward? FreeTierReward { get; init; }
    public PlayerReward? PremiumTierReward { get; init; }
    public PlayerReward? EliteTierReward { get; init; }

    /// The rarity of a sticker pack that replaces the reward on the pass's free track while a sticker album is available.
    public ObjectRarity? StickerPackInSeason { get; init; }

    /// The number of this level of the pass, calculated from its position in the list of levels.
    public int Level { get; internal init; }
    public int MinScore { get; internal init; }
    public int MaxScore => MinScore + PointsForNextLevel;
    public bool IsFinalTier => Level > LastOrdinaryNumber;

    /// The level's reward on this track. Null if there is none.
    public PlayerReward? TryGetReward(BattlePassTierRewardType track) => track switch
    {
        BattlePassTierRewardType.PremiumTier => PremiumTierReward,
        BattlePassTierRewardType.EliteTier => EliteTierReward,
        _ => FreeTierReward,
    } is { } reward && !reward.IsNullOrEmpty() ? reward : null;
}
