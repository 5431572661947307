/*
 * Translates item ids into what they stand for, such as a rank, class, rarity or kind of box, and
 * back. For series with consecutive ids this is arithmetic: the first id is the base, and the
 * number of the enum value or rank gives the offset, so renumbering such an enum changes which
 * items are meant. Reward boxes and summon currencies are looked up instead. Input that doesn't
 * fit is treated differently from method to method: CheckRange throws, while others return null or
 * -1, or log an error and return a default.
 */
using System.Runtime.CompilerServices;
using Game.Characters;
using Game.Rewards.Chances;
using Game.StaticData;
using Game.Summons;
using Infrastructure.Chance;
using Infrastructure.Enums;

namespace Game.Rewards.Items;

public static partial class ConsumableItemSystem
{
    /// <summary>
    /// Read in both directions, by key and by value. Each type should stand here once, since the
    /// search by value returns a single id.
    /// </summary>
    static readonly Dictionary<int, ChanceRewardType> chanceRewards = new()
    {
        [ITEM_ID_ARENA_REWARD_BOX] = ChanceRewardType.ArenaChest,
        [ITEM_ID_BARREL_REWARD_BOX] = ChanceRewardType.Barrel,
        [ITEM_ID_GUILD_BOSS_REWARD_BOX] = ChanceRewardType.GuildBoss,
        [ITEM_ID_BLITZ_REWARD_BOX] = ChanceRewardType.BlitzChest,
        [ITEM_ID_GUILD_ACTIVITY_REWARD_BOX] = ChanceRewardType.GuildActivities,
        [ITEM_ID_DOF_BARREL_REWARD_BOX] = ChanceRewardType.DeckOfFateBarrel,
        [ITEM_ID_TOWERS_ARENA_BARREL_REWARD_BOX] = ChanceRewardType.TowersArenaBarrel,
        [ITEM_ID_TOWERS_ARENA_CHEST_REWARD_BOX] = ChanceRewardType.TowersArenaChest,
    };

    public static bool IsHeroSoulItem(int itemId) => itemId is >= ITEM_ID_HERO_SOUL_1 and <= ITEM_ID_HERO_SOUL_5;
    /// <summary>
    /// Rank 3 gives 3 + 934 - 1 = 936. Ranks outside 1 to 5 throw.
    /// </summary>
    public static int HeroSoulItemIdForRank(int rank) => CheckRange(rank, 1, 5) + ITEM_ID_HERO_SOUL_1 - 1;
    public static int RankForHeroSoulItemId(int itemId) => CheckRange(itemId, ITEM_ID_HERO_SOUL_1, ITEM_ID_HERO_SOUL_5) - ITEM_ID_HERO_SOUL_1 + 1;

    public static bool IsDragonSoulItem(int itemId) => itemId is >= ITEM_ID_DRAGON_SOUL_3 and <= ITEM_ID_DRAGON_SOUL_6;
    /// <summary>
    /// The lowest rank is 3, hence the subtraction: rank 5 gives 5 + 1067 - 3 = 1069.
    /// </summary>
    public static int DragonSoulItemIdForRank(int rank) => CheckRange(rank, 3, 6) + ITEM_ID_DRAGON_SOUL_3 - 3;
    public static int RankForDragonSoulItemId(int itemId) => CheckRange(itemId, ITEM_ID_DRAGON_SOUL_3, ITEM_ID_DRAGON_SOUL_6) - ITEM_ID_DRAGON_SOUL_3 + 3;

    public static bool IsPotionItem(int itemId) =>
        itemId is (>= ITEM_ID_LESSER_WISDOM_POTION and <= ITEM_ID_SUPERIOR_VALOR_POTION)
            or (>= ITEM_ID_LESSER_COURAGE_POTION and <= ITEM_ID_SUPERIOR_COURAGE_POTION);

    /// <summary>
    /// The class selects a block of three ids and the type the place in it. Class number 1 and type
    /// number 2 give 940 + 3 * 1 + 2 = 945, unless the class is Courage, which has its own block
    /// from 970.
    /// </summary>
    public static int PotionClassAndTypeToItemId(PotionType type, PotionClass potionClass)
    {
        // Without this check, a type number of 3 would silently give the first potion of the next
        // class.
        CheckRange((int)type, 0, 2);
        return CheckRange((int)potionClass, 0, 4) == (int)PotionClass.Courage
            ? ITEM_ID_LESSER_COURAGE_POTION + (int)type
            : ITEM_ID_LESSER_WISDOM_POTION + 3 * (int)potionClass + (int)type;
    }

    public static (PotionType type, PotionClass potionClass) ItemIdToPotionClassAndType(int itemId)
    {
        // Ids above 972 throw here. Ids in the gap from 952 to 969 skip this branch and throw at
        // the range check below.
        if (itemId >= ITEM_ID_LESSER_COURAGE_POTION)
            return ((PotionType)(CheckRange(itemId, ITEM_ID_LESSER_COURAGE_POTION, ITEM_ID_SUPERIOR_COURAGE_POTION) - ITEM_ID_LESSER_COURAGE_POTION),
                PotionClass.Courage);
        var index = CheckRange(itemId, ITEM_ID_LESSER_WISDOM_POTION, ITEM_ID_SUPERIOR_VALOR_POTION) - ITEM_ID_LESSER_WISDOM_POTION;
        // For the id 945 the index is 5, so the type is 5 % 3 = 2 and the class is 5 / 3 = 1.
        return ((PotionType)(index % 3), (PotionClass)(index / 3));
    }

    /// <summary>
    /// A null potionType accepts any type of the class, because the potion's type is then compared
    /// with itself.
    /// </summary>
    public static bool IsRewardPotion(PlayerReward reward, PotionType? potionType, PotionClass potionClass)
    {
        // The id must be tested before the conversion below, which throws for ids that aren't
        // potions.
        if (!reward.IsItem || reward.itemType != PurchaseableItemTypes.Potion || !IsPotionItem(reward.itemId)) return false;
        var potion = ItemIdToPotionClassAndType(reward.itemId);
        return potion.potionClass == potionClass && (potionType ?? potion.type) == potion.type;
    }

    public static bool IsPillarCurrency(int itemId) => itemId is >= ITEM_ID_PILLARS_CURRENCY_BRONZE and <= ITEM_ID_PILLARS_CURRENCY_GOLD;
    public static int PillarsCurrencyTypeToItemId(PillarsCurrencyType type) => CheckRange((int)type, 0, 2) + ITEM_ID_PILLARS_CURRENCY_BRONZE;
    public static PillarsCurrencyType PillarsCurrencyTypeFromItemId(int itemId) =>
        (PillarsCurrencyType)(CheckRange(itemId, ITEM_ID_PILLARS_CURRENCY_BRONZE, ITEM_ID_PILLARS_CURRENCY_GOLD) - ITEM_ID_PILLARS_CURRENCY_BRONZE);

    /// <summary>
    /// The id alone decides, so the caller must already know that the reward is a box. Ids without
    /// an entry throw.
    /// </summary>
    public static ChanceRewardType ItemIdToChanceRewardType(int itemId) =>
        chanceRewards.TryGetValue(itemId, out var type) ? type : throw new ArgumentOutOfRangeException(nameof(itemId), itemId, null);

    /// <summary>
    /// IsDefined only rejects numbers that the enum doesn't have. A defined type without an entry
    /// in the dictionary makes First throw an InvalidOperationException.
    /// </summary>
    public static int ChanceRewardTypeToItemId(ChanceRewardType type) =>
        Enum.IsDefined(type) ? chanceRewards.First(box => box.Value == type).Key : throw new ArgumentOutOfRangeException(nameof(type), type, null);

    public static bool IsXpTomeItem(int itemId) => itemId is >= ITEM_ID_XP_TOME_FAITH and <= ITEM_ID_XP_TOME_VALOR;
    /// <summary>
    /// The number of the class is the offset, so class number 2 gives 980 + 2 = 982.
    /// </summary>
    public static int XpTomeItemIdForCharacterClass(CharacterClasses characterClass) => CheckRange((int)characterClass, 0, 3) + ITEM_ID_XP_TOME_FAITH;
    /// <summary>
    /// Gives null for other ids, where most of the arithmetic conversions would throw.
    /// </summary>
    public static CharacterClasses? XpTomeItemIdToCharacterClass(int itemId)
        => IsXpTomeItem(itemId) ? (CharacterClasses)(itemId - ITEM_ID_XP_TOME_FAITH) : null;

    public static bool IsSkillScrollItem(int itemId) => itemId is >= ITEM_ID_SKILL_SCROLL_RARE and <= ITEM_ID_SKILL_SCROLL_LEGENDARY;
    public static ObjectRarity SkillScrollItemIdToRarity(int itemId) => RarityFrom(itemId, ITEM_ID_SKILL_SCROLL_RARE);
    public static int SkillScrollRarityToItemId(ObjectRarity rarity) => IdFrom(rarity, ITEM_ID_SKILL_SCROLL_RARE);

    public static bool IsDragonSkillItem(int rewardItemId) => rewardItemId is >= ITEM_ID_DRAGON_SKILL_ITEM_RARE and <= ITEM_ID_DRAGON_SKILL_ITEM_LEGENDARY;
    public static ObjectRarity DragonSkillItemIdToRarity(int rewardItemId) => RarityFrom(rewardItemId, ITEM_ID_DRAGON_SKILL_ITEM_RARE);
    public static int DragonsSkillCurrencyRarityToItemId(ObjectRarity rarity) => IdFrom(rarity, ITEM_ID_DRAGON_SKILL_ITEM_RARE);

    public static bool IsTalentItem(int itemId) => itemId is >= ITEM_ID_MELEE_BASIC_ITEM and <= ITEM_ID_SUPPORT_EXPERT_ITEM;
    /// <summary>
    /// Category number 2 and type number 1 give 995 + 3 * 2 + 1 = 1002. Both parts are checked, so
    /// the result stays within the series.
    /// </summary>
    public static int RoleCategoryAndTypeToItemId(TalentItemType type, CharacterRoleCategory category) =>
        ITEM_ID_MELEE_BASIC_ITEM + 3 * CheckRange((int)category, 0, 3) + CheckRange((int)type, 0, 2);

    public static (TalentItemType type, CharacterRoleCategory category) ItemIdToTalentRoleCategoryAndType(int itemId)
    {
        // The reverse calculation: 1002 has the index 7, which gives type 7 % 3 = 1 and category 7
        // / 3 = 2.
        var index = CheckRange(itemId, ITEM_ID_MELEE_BASIC_ITEM, ITEM_ID_SUPPORT_EXPERT_ITEM) - ITEM_ID_MELEE_BASIC_ITEM;
        return ((TalentItemType)(index % 3), (CharacterRoleCategory)(index / 3));
    }

    public static bool IsDragonFoodItem(int rewardItemId) => rewardItemId is >= ITEM_ID_TINY_RED_DRAGON_FOOD and <= ITEM_ID_HUGE_PURPLE_DRAGON_FOOD;
    /// <summary>
    /// Blue has the number 2, so its five sizes have the ids 1050 to 1054.
    /// </summary>
    public static int ColorAndSizeToDragonFoodItemId(DragonFoodColor color, DragonFoodSize size) =>
        ITEM_ID_TINY_RED_DRAGON_FOOD + 5 * CheckRange((int)color, 0, 3) + CheckRange((int)size, 0, 4);

    /// <summary>
    /// Null for anything but food of a fixed colour, and so also for the random foods 1060 and
    /// 1061.
    /// </summary>
    public static (DragonFoodColor color, DragonFoodSize size)? DragonFoodItemIdToColorAndSize(int itemId)
    {
        if (!IsDragonFoodItem(itemId)) return null;
        var index = itemId - ITEM_ID_TINY_RED_DRAGON_FOOD;
        return ((DragonFoodColor)(index / 5), (DragonFoodSize)(index % 5));
    }

    /// <summary>
    /// Turns the null of the method above into an exception, for callers that need a colour.
    /// </summary>
    public static DragonFoodColor DragonFoodItemIdToColor(int rewardItemId) =>
        DragonFoodItemIdToColorAndSize(rewardItemId)?.color ?? throw new ArgumentOutOfRangeException(nameof(rewardItemId), rewardItemId, null);

    public static DragonFoodSize ExtractSizeFromRandomDragonFoodItem(int itemId) => itemId switch
    {
        ITEM_ID_RANDOM_LARGE_DRAGON_FOOD => DragonFoodSize.Large,
        ITEM_ID_RANDOM_HUGE_DRAGON_FOOD => DragonFoodSize.Huge,
        _ => SwitchCaseUtils.LogErrorOnceAndReturn(
            $"{itemId} is not a valid random dragon food item id. Defaulting to {DragonFoodSize.Tiny}.",
            $"RandomDragonFoodItemIdToSize.{itemId}", DragonFoodSize.Tiny),
    };

    /// Converts random dragon food to food of the same size and amount in a random colour.
    public static PlayerReward ResolveRandomDragonFood(PlayerReward reward)
    {
        // Any other reward is replaced with a single tiny blue food after logging an error; its
        // own amount is dropped.
        if (!reward.IsRandomDragonFood)
            return SwitchCaseUtils.LogErrorOnceAndReturn(
                "Attempted to resolve random dragon food from a non-random dragon food reward.", nameof(ResolveRandomDragonFood),
                Food(1, DragonFoodColor.Blue, DragonFoodSize.Tiny));
        // The 4 is the number of colours and must grow with DragonFoodColor, as must the limit in
        // ColorAndSizeToDragonFoodItemId. The size comes from the id, since a random food has no
        // other record of it here.
        return Food(reward.amount, (DragonFoodColor)GameRandom.Next(4), ExtractSizeFromRandomDragonFoodItem(reward.itemId));

        static PlayerReward Food(int amount, DragonFoodColor color, DragonFoodSize size) =>
            new(RewardType.item, amount, ColorAndSizeToDragonFoodItemId(color, size), PurchaseableItemTypes.DragonFood);
    }

    public static bool IsDragonJokerShardItem(int itemId) => itemId is EPIC_DRAGON_JOKER_SHARDS_ID or LEGENDARY_DRAGON_JOKER_SHARDS_ID;
    public static bool IsDragonRarityHasJokerShard(ObjectRarity rarity) => rarity is ObjectRarity.Epic or ObjectRarity.Legendary;

    /// <summary>
    /// Adds the distance from the epic id to Epic, so 1081 gives Epic + 1. This needs Legendary to
    /// be the next number in the enum.
    /// </summary>
    public static ObjectRarity DragonJokerShardItemIdToRarity(int itemId) =>
        CheckRange(itemId, EPIC_DRAGON_JOKER_SHARDS_ID, LEGENDARY_DRAGON_JOKER_SHARDS_ID) - EPIC_DRAGON_JOKER_SHARDS_ID + ObjectRarity.Epic;

    public static int DragonJokerShardRarityToItemId(ObjectRarity rarity) =>
        IsDragonRarityHasJokerShard(rarity)
            ? rarity - ObjectRarity.Epic + EPIC_DRAGON_JOKER_SHARDS_ID : SwitchCaseUtils.UnhandledEnumValue<ObjectRarity, int>(rarity);

    /// <summary>
    /// A null from OfItem doesn't match the pattern, so the answer is then false and nothing is
    /// logged.
    /// </summary>
    public static bool IsSummonCurrency(int itemId) => SummonCurrencyInfo.OfItem(itemId) is { IsDragon: false };
    public static bool IsDragonSummonCurrency(int itemId) => SummonCurrencyInfo.OfItem(itemId) is { IsDragon: true };
    public static bool IsSeasonalDragonSummonCurrency(int itemId) => SummonCurrencyInfo.OfItem(itemId) is { IsSeasonal: true };

    /// <summary>
    /// Needs a summon currency that isn't for dragons and its item data under Collectible. If
    /// either is missing, an error is logged and the result is Common.
    /// </summary>
    public static ObjectRarity GetSummonTokenRarity(int itemId) =>
        IsSummonCurrency(itemId) && DataLoader.GetAnyInventoryItemData(PurchaseableItemTypes.Collectible, itemId) is { } brew ? brew.rarity
            : SwitchCaseUtils.LogErrorOnceAndReturn($"Invalid summon token item ID: {itemId}", nameof(GetSummonTokenRarity), ObjectRarity.Common);

    public static bool IsDragonCoinsCurrency(int itemId) => itemId == ITEM_ID_DRAGON_SHOP_CURRENCY;

    public static PurchaseableItemTypes? ConsumableCurrencyIdToPurchasableItemType(int currencyId) => currencyId switch
    {
        ITEM_ID_GUILD_SHOP_CURRENCY => PurchaseableItemTypes.GuildShopCurrency,
        ITEM_ID_DRAGON_SHOP_CURRENCY => PurchaseableItemTypes.DragonShopCurrency,
        _ => null,
    };

    public static bool IsEnergyItem(int itemId) => itemId is ENERGY_ITEM_PVE_ID or ENERGY_REFILL_PVE_ID;

    /// <summary>
    /// Expects the ids of rare, epic and legendary in a row. With rareId 986, the id 988 gives Rare
    /// + 2, and 989 throws.
    /// </summary>
    static ObjectRarity RarityFrom(int itemId, int rareId) => CheckRange(itemId, rareId, rareId + 2) - rareId + ObjectRarity.Rare;

    /// <summary>
    /// A rarity number outside 0 to 4 throws, but one inside it that isn't between Rare and
    /// Legendary gives -1. Callers have to check for that before using the result as an id.
    /// </summary>
    static int IdFrom(ObjectRarity rarity, int rareId) =>
        CheckRange((int)rarity, 0, 4) is >= (int)ObjectRarity.Rare and <= (int)ObjectRarity.Legendary and var number
            ? number - (int)ObjectRarity.Rare + rareId : -1;

    /// <summary>
    /// Both limits are allowed. The value is returned so that the check can stand inside a
    /// calculation, and name receives the text of the caller's expression for the exception.
    /// </summary>
    static int CheckRange(int value, int min, int max, [CallerArgumentExpression(nameof(value))] string? name = null) =>
        value >= min && value <= max ? value : throw new ArgumentOutOfRangeException(name, value, null);
}
