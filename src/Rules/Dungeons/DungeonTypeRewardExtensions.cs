using Game.Characters;
using Game.Rewards;
using Game.Rewards.Items;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Dungeons;

/// Adapts rewards to a dungeon's class, colour or role, since dungeons of the same kind share a table of rewards.
public static class DungeonTypeRewardExtensions
{
    /// Adapts rewards to the type of a dungeon. Tomes, which give experience to heroes of one class, get the dungeon's class. If it has none, their class is
    /// only chosen when the reward is collected.
    public static void AdjustRewardsToRovuvodeType(this List<PlayerReward> rewards, RovuvodeType type, bool forCollection = false)
    {
        for (var i = 0; i < rewards.Count; i++) rewards[i] = rewards[i].AdjustedTo(type, forCollection);
    }

    public static void AdjustRewardsToRovuvodeType(this List<RewardWithRange> rewards, RovuvodeType type)
    {
        for (var i = 0; i < rewards.Count; i++) rewards[i] = rewards[i] with { reward = rewards[i].reward.AdjustedTo(type) };
    }

    public static void AdjustRewardsToRovuvodeType(this List<RewardProbability> rewards, RovuvodeType type, bool forCollection = false)
    {
        for (var i = 0; i < rewards.Count; i++)
            rewards[i] = new()
            {
                playerReward = rewards[i].playerReward?.AdjustedTo(type, forCollection),
                weight = rewards[i].weight,
                rewardLevel = rewards[i].rewardLevel
            };
    }

    public static PlayerReward AdjustedTo(this PlayerReward reward, RovuvodeType type, bool forCollection = false)
    {
        if (type.ToPotionClass() is { } potionClass) return reward.OfClass(potionClass.ToCharacterClass(), forCollection);
        if (type.ToDragonFoodColor() is { } color) return reward.OfClass(color.ToCharacterClass(), forCollection);
        if (type.ToCharacterRoleCategory() is { } role)
            return reward.IsItemOf(PurchaseableItemTypes.TalentItem)
                ? reward.WithItem(RoleCategoryAndTypeToItemId(ItemIdToTalentRoleCategoryAndType(reward.itemId).type, role)) : reward;
        if (type.ToCategory() != RovuvodeCategory.SeasonalBoss) return reward;
        var guaranteed = reward.GetCopy();
        (guaranteed.isGuaranteed, guaranteed.amountRange) = (true, new(reward.amount));
        return guaranteed;
    }

    /// Gives potions, dragon food and tomes this class. Without a class, potions become potions of courage. Tomes then get a random class if the player
    /// receives them now (forCollection), otherwise they are shown as tomes of an unknown class.
    static PlayerReward OfClass(this PlayerReward reward, CharacterClasses? characterClass, bool forCollection)
    {
        if (!reward.IsItem) return reward;
        if (IsPotionItem(reward.itemId))
            return reward.WithItem(PotionClassAndTypeToItemId(ItemIdToPotionClassAndType(reward.itemId).type,
                characterClass?.ToPotionClass() ?? PotionClass.Courage));
        if (characterClass is { } food && DragonFoodItemIdToColorAndSize(reward.itemId) is var (_, size))
            return reward.WithItem(ColorAndSizeToDragonFoodItemId(food.ToDragonFoodColor(), size));
        if (!IsXpTomeItem(reward.itemId)) return reward;
        if (characterClass is { } tome) return reward.WithItem(XpTomeItemIdForCharacterClass(tome));
        return forCollection ? PlayerReward.RandomXpTome(reward.amount) : new(RewardType.item,
            reward.amount, ITEM_ID_XP_TOME_MYSTERY, PurchaseableItemTypes.InstantItem);
    }

    static PlayerReward WithItem(this PlayerReward reward, int itemId)
    {
        var other = reward.GetCopy();
        (other.itemId, other.isGuaranteed, other.amountRange) = (itemId, reward.isGuaranteed, reward.amountRange);
        return other;
    }
}
