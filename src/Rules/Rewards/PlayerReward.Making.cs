/*
 * Factory methods that pack each type of reward into the same few numbers: amount, item id and
 * var1. What these mean depends on the reward type, so code that reads a reward must use the same
 * encoding as the method here that made it.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Players.Boosts;
using Game.Rewards.Chances;
using Game.Rewards.Items;
using Infrastructure.Chance;

namespace Game.Rewards;

public partial class PlayerReward
{
    /// <summary>
    /// The amount isn't a count here but combines rank and level.
    /// </summary>
    public static PlayerReward PlayerRewardHero(int baseId, int heroLevel = 1, int heroRank = 1) =>
        new(RewardType.hero, HeroAmountExtensionMethods.CharacterRankAndLevelToAmount(heroRank, heroLevel), baseId);

    public static PlayerReward PlayerNpcReward(int baseId) => new(RewardType.npc, HeroAmountExtensionMethods.CharacterRankAndLevelToAmount(1, 1), baseId);

    /// <summary>
    /// The box type becomes the item id, and var1 holds the level.
    /// </summary>
    public static PlayerReward PlayerChanceBoxReward(ChanceRewardType type, int level) =>
        new(RewardType.ChanceReward, 1, ConsumableItemSystem.ChanceRewardTypeToItemId(type), level);

    public static PlayerReward PlayerProgressiveReward(int rewardId, int amount) => new(RewardType.ProgressiveReward, amount, rewardId);

    /// <summary>
    /// The amount is the rank, and var1 combines type and extra attributes: type 2 with 3 extras
    /// gives 3002, type -1 gives -3001. The maximums are only set for ranges and stay null for
    /// exact values.
    /// </summary>
    public static PlayerReward PlayerArtifactReward(
        int setId, int rank, ArtifactType artifactType, int extraSubModifiers, int? maxRank = null, int? maxExtraSubModifiers = null) =>
        new(RewardType.Artifact, rank, setId, CalcArtifactVar1(artifactType, extraSubModifiers)) { maxAmount = maxRank, maxVar1 = maxExtraSubModifiers };

    public static PlayerReward PlayerXpBoostReward(XpBoostType boostType) => new(RewardType.XpBoost, 1, (int)boostType);
    public static PlayerReward PlayerShardReward(int characterId, int amount) => new(RewardType.Shard, amount, characterId);
    /// <summary>
    /// The rank is in var1, since the amount is a real count here.
    /// </summary>
    public static PlayerReward PlayerGlyphReward(GlyphType glyphType, int rank, int amount = 1) => new(RewardType.Glyph, amount, (int)glyphType, rank);

    /// <summary>
    /// For sticker rewards, var1 is the album. The item id is the rarity for packs and the sticker
    /// for cards.
    /// </summary>
    public static PlayerReward PlayerStickerPackReward(int albumId, ObjectRarity packRarity, int amount = 1) =>
        new(RewardType.StickerPack, amount, (int)packRarity, albumId);

    /// <summary>
    /// The item id is 0 because the album alone identifies a joker.
    /// </summary>
    public static PlayerReward PlayerStickerJokerReward(int albumId, int amount = 1) => new(RewardType.StickerJoker, amount, 0, albumId);
    public static PlayerReward PlayerStickerStarDustReward(int albumId, int amount) => new(RewardType.StickerStarDust, amount, 0, albumId);
    public static PlayerReward PlayerStickerCardReward(int albumId, int stickerId, int amount = 1) => new(RewardType.StickerCard, amount, stickerId, albumId);

    public static PlayerReward PlayerAnvilReward(ObjectRarity rarity, int rank = 1, int amount = 1) => PlayerAnvilReward(rarity, (rank, rank), amount);

    /// <summary>
    /// Packs both ranks into var1, the lowest as the last digit: (2, 4) gives 42, and a single rank
    /// 3 gives 33. The lowest rank must therefore be below 10.
    /// </summary>
    public static PlayerReward PlayerAnvilReward(ObjectRarity rarity, (int lowest, int highest) ranks, int amount = 1) =>
        new(RewardType.Anvil, amount, (int)rarity, ranks.lowest + ranks.highest * 10);

    /// <summary>
    /// Picks the class at random from the numbers 0 to 3, when the reward is created and not when
    /// it is given.
    /// </summary>
    public static PlayerReward RandomXpTome(int amount) =>
        new(RewardType.item, amount, ConsumableItemSystem.XpTomeItemIdForCharacterClass((CharacterClasses)GameRandom.Next(4)), PurchaseableItemTypes.XpTome);

    /// Encodes the artifact's type and number of extra attributes in one number. For random types, which are negative, the result is negative, too.
    public static int CalcArtifactVar1(ArtifactType artifactType, int extraSubModifiers) =>
        (int)artifactType + extraSubModifiers * 1000 * ((int)artifactType < 0 ? -1 : 1);
}
