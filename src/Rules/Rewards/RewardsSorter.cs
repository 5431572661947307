/*
 * Orders rewards by turning each into a tuple and comparing the tuples from left to right. KeyOf
 * picks the rule number, which decides between kinds of rewards, and further values decide within
 * a kind. ItemKeyOf supplies the keys for items, so both methods share one numbering. Values are
 * negated where the higher one has to come first.
 */
using Game.Characters;
using Game.Passes;
using static Game.Rewards.Items.ConsumableItemSystem;
using static Game.Rewards.Items.PurchaseableItemTypes;

namespace Game.Rewards;

/// The default display order of rewards: builders first, gold and experience last. Rare rewards come before common ones.
public sealed class RewardsSorter : IRewardsSorter
{
    public static readonly RewardsSorter Default = new();

    /// <summary>
    /// Null sorts before any reward, and the first three cases ensure that keys are only built from
    /// existing rewards. Two artifacts would tie under KeyOf with (2, 0, 0, 0), so they are
    /// compared by their own, longer key.
    /// </summary>
    public int Compare(PlayerReward? x, PlayerReward? y) => (x, y) switch
    {
        (null, null) => 0,
        (null, _) => -1,
        (_, null) => 1,
        ({ IsArtifactReward: true }, { IsArtifactReward: true }) => ArtifactKeyOf(x).CompareTo(ArtifactKeyOf(y)),
        _ => KeyOf(x).CompareTo(KeyOf(y)),
    };

    /// The sort key of a reward: the index of the first matching rule, followed by the values that this rule compares. Sorted in ascending order.
    static (int rule, int first, int second, int third) KeyOf(PlayerReward reward) => reward switch
    {
        { rewardType: RewardType.EmpireBuilder } => (0, reward.amount == -1 ? int.MinValue : -reward.amount, 0, 0),
        { rewardType: RewardType.GlobalBonus, PassType: PassType.BattlePass or PassType.DragonPass } => (1, 0, 0, 0),
        { rewardType: RewardType.Artifact } => (2, 0, 0, 0),
        { rewardType: RewardType.hero } => (3, -Rarity(reward), -reward.CharacterRank, -reward.CharacterLevel),
        { IsSummonCurrency: true } => (4, -GetSummonTokenRarity(reward.itemId).RarityIndex(), 0, 0),
        { IsDragonSummonCurrency: true } => (5, GetDragonEggSort(reward), 0, 0),
        { rewardType: RewardType.Shard } => (9, reward.AsCharacterBaseData?.IsDragon == true ? 1 : 0, -Rarity(reward), 0),
        { IsMysteryXpTome: true } or { IsRandomDragonFood: true } => (12, -reward.itemId, 0, 0),
        { rewardType: RewardType.item } => ItemKeyOf(reward),
        { rewardType: RewardType.diamond } => (15, 0, 0, 0),
        { rewardType: RewardType.energy } => (18, 0, 0, 0),
        { rewardType: RewardType.gold } => (19, 0, 0, 0),
        { rewardType: RewardType.xp } => (20, 0, 0, 0),
        _ => (21, 0, 0, 0),
    };

    /// <summary>
    /// A rarity index of 4 becomes -4 and sorts before an index of 2, which becomes -2. Ties go to
    /// the lower set id, then to the higher rank.
    /// </summary>
    static (int, int, int, int, int) ArtifactKeyOf(PlayerReward artifact) =>
        (-Rarity(artifact), artifact.ArtifactSetId, -artifact.ArtifactRank, -artifact.ArtifactExtraSubModifiers, -(int)artifact.ArtifactType);

    /// <summary>
    /// These rule numbers fill the gaps in KeyOf: a SkillScroll gets 7 and lands between dragon
    /// summon currency (5) and shards (9). Changing a number here means checking it against KeyOf.
    /// </summary>
    static (int, int, int, int) ItemKeyOf(PlayerReward reward) => reward.itemType switch
    {
        ConstructionMaterial => (6, reward.itemId, 0, 0),
        SkillScroll => (7, -reward.itemId, 0, 0),
        DragonSkillCurrency => (8, -reward.itemId, 0, 0),
        HeroSoul => (10, reward.itemId, 0, 0),
        DragonSoul => (11, reward.itemId, 0, 0),
        XpTome => (13, reward.itemId, 0, 0),
        DragonFood => (14, GetDragonFoodSort(reward), 0, 0),
        HeroSkin => (16, 0, 0, 0),
        Potion when ItemIdToPotionClassAndType(reward.itemId) is var (type, potionClass) => (17, (int)potionClass, -(int)type, 0),
        _ => (21, 0, 0, 0),
    };

    /// <summary>
    /// Callers negate the result, so a reward without a rarity sorts before those that have one.
    /// </summary>
    static int Rarity(PlayerReward reward) => reward.RewardRarity?.RarityIndex() ?? int.MaxValue;
}
