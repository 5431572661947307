/*
 * Fixes the numbers of the items and gathers some of them into lists. Run builds a list from the
 * first and the last id of a series, so the ids between them belong to it without being named. The
 * conversion methods of this class calculate with the same first and last ids, where the position
 * in a series stands for a rank, rarity, class, colour or size. A new item therefore can't be
 * squeezed into a series or take a number inside one.
 */
namespace Game.Rewards.Items;

/// The part with the ids of items. They are saved and used by the server, so they must never change. In series with consecutive ids, only the first one has a
/// constant.
public static partial class ConsumableItemSystem
{
    public const int ENERGY_ITEM_PVE_ID = 800;
    public const int ENERGY_REFILL_PVE_ID = 801;

    /// <summary>
    /// Ids of other items lie between these, such as the hero souls from 934, so IsSummonCurrency
    /// asks SummonCurrencyInfo instead of testing a range.
    /// </summary>
    public const int ITEM_ID_COMMON_SUMMON_CURRENCY = 927;
    public const int ITEM_ID_UNCOMMON_SUMMON_CURRENCY = 928;
    public const int ITEM_ID_HALLOWEEN_SUMMON_CURRENCY = 932;
    public const int ITEM_ID_CHRISTMAS_SUMMON_CURRENCY = 933;
    public const int ITEM_ID_PREMIUM_SUMMON_CURRENCY = 956;
    public const int ITEM_ID_VALOR_SUMMON_CURRENCY = 960;
    public const int ITEM_ID_HERO_POOL_SUMMON_CURRENCY = 1087;

    public const int ITEM_ID_DRAGON_COMMON_SUMMON_CURRENCY = 1014;
    public const int ITEM_ID_DRAGON_FEATURED_SUMMON_CURRENCY = 1015;
    public const int ITEM_ID_DRAGON_HALLOWEEN_SUMMON_CURRENCY = 1065;
    public const int ITEM_ID_DRAGON_CHRISTMAS_SUMMON_CURRENCY = 1071;
    public const int ITEM_ID_DRAGON_ICE_SUMMON_CURRENCY = 1072;
    public const int ITEM_ID_DRAGON_EASTER_SUMMON_CURRENCY = 1082;
    public const int ITEM_ID_DRAGON_MAY_SUMMON_CURRENCY = 1083;
    public const int ITEM_ID_DRAGON_SOLAR_TOWER_SUMMON_CURRENCY = 1084;
    public const int ITEM_ID_DRAGON_OASIS_SUMMON_CURRENCY = 1085;
    public const int ITEM_ID_DRAGON_TAINTED_FALL_SUMMON_CURRENCY = 1086;
    public const int ITEM_ID_DRAGON_CHRISTMAS_2026_SUMMON_CURRENCY = 1088;

    public const int ITEM_ID_MULTI_BATTLE_CURRENCY = 1010;
    public const int ITEM_ID_VAZOVIDI_MAP_SCROLLS = 1012;
    public const int ITEM_ID_VAZOVIDI_BOSS_KEYS = 1013;
    public const int ITEM_ID_DRAGON_SHOP_CURRENCY = 1016;
    public const int ITEM_ID_DECK_CURRENCY = 1062;
    public const int ITEM_ID_SEASONAL_BOSS_CURRENCY = 1064;
    public const int ITEM_ID_GUILD_SHOP_CURRENCY = 1066;

    public const int ITEM_ID_PILLARS_CURRENCY_BRONZE = 953;
    public const int ITEM_ID_PILLARS_CURRENCY_SILVER = 954;
    public const int ITEM_ID_PILLARS_CURRENCY_GOLD = 955;

    /// <summary>
    /// Ranks 1 to 5 have the ids 934 to 938. The mega soul lies outside this series, so
    /// IsHeroSoulItem is false for it.
    /// </summary>
    public const int ITEM_ID_HERO_SOUL_1 = 934;
    public const int ITEM_ID_HERO_SOUL_5 = 938;
    public const int ITEM_ID_MEGA_HERO_SOUL = 989;
    /// <summary>
    /// This series starts at rank 3, so 1067 is rank 3 and 1070 is rank 6.
    /// </summary>
    public const int ITEM_ID_DRAGON_SOUL_3 = 1067;
    public const int ITEM_ID_DRAGON_SOUL_6 = 1070;

    /// <summary>
    /// The ids 940 to 951 are four classes with three types each. Courage has a separate series,
    /// 970 to 972, so every test for potions needs both ranges.
    /// </summary>
    public const int ITEM_ID_LESSER_WISDOM_POTION = 940;
    public const int ITEM_ID_SUPERIOR_VALOR_POTION = 951;
    public const int ITEM_ID_LESSER_COURAGE_POTION = 970;
    public const int ITEM_ID_SUPERIOR_COURAGE_POTION = 972;

    public const int ITEM_ID_ARENA_REWARD_BOX = 958;
    public const int ITEM_ID_BARREL_REWARD_BOX = 959;
    public const int ITEM_ID_TOWERS_ARENA_BARREL_REWARD_BOX = 961;
    public const int ITEM_ID_GUILD_BOSS_REWARD_BOX = 993;
    public const int ITEM_ID_BLITZ_REWARD_BOX = 994;
    public const int ITEM_ID_GUILD_ACTIVITY_REWARD_BOX = 1011;
    public const int ITEM_ID_DOF_BARREL_REWARD_BOX = 1063;
    public const int ITEM_ID_TOWERS_ARENA_CHEST_REWARD_BOX = 1084; // a dragon egg has the same id, so check the reward's type first

    /// <summary>
    /// Only 980 to 983 belong to a character class. The ids 984, 985 and 990 are outside the range
    /// that IsXpTomeItem accepts.
    /// </summary>
    public const int ITEM_ID_XP_TOME_FAITH = 980;
    public const int ITEM_ID_XP_TOME_FORCE = 981;
    public const int ITEM_ID_XP_TOME_WISDOM = 982;
    public const int ITEM_ID_XP_TOME_VALOR = 983;
    public const int PLAYER_XP_ITEM_ID = 984;
    public const int ITEM_ID_XP_TOME_MYSTERY = 985;
    public const int ITEM_ID_MEGA_XP_TOME = 990;

    public const int ITEM_ID_SKILL_SCROLL_RARE = 986;
    public const int ITEM_ID_SKILL_SCROLL_EPIC = 987;
    public const int ITEM_ID_SKILL_SCROLL_LEGENDARY = 988;
    public const int ITEM_ID_DRAGON_SKILL_ITEM_RARE = 1029;
    public const int ITEM_ID_DRAGON_SKILL_ITEM_EPIC = 1030;
    public const int ITEM_ID_DRAGON_SKILL_ITEM_LEGENDARY = 1031;

    public const int ITEM_ID_REWARDS_BOOSTER_2X = 991;
    public const int ITEM_ID_REWARDS_BOOSTER_5X = 992;

    /// <summary>
    /// Twelve ids, with three item types in a row for each of four role categories.
    /// </summary>
    public const int ITEM_ID_MELEE_BASIC_ITEM = 995;
    public const int ITEM_ID_SUPPORT_EXPERT_ITEM = 1006;

    /// <summary>
    /// Twenty ids, with five sizes in a row for each of four colours. The random foods 1060 and
    /// 1061 come right after them but have no colour yet, so they must stay out of this range.
    /// </summary>
    public const int ITEM_ID_TINY_RED_DRAGON_FOOD = 1040;
    public const int ITEM_ID_HUGE_PURPLE_DRAGON_FOOD = 1059;
    public const int ITEM_ID_RANDOM_LARGE_DRAGON_FOOD = 1060;
    public const int ITEM_ID_RANDOM_HUGE_DRAGON_FOOD = 1061;

    public const int WOOD_ITEM_ID = 1073;
    public const int IRON_ITEM_ID = 1074;
    public const int ITEM_ID_CONSTRUCTION_SPEEDUP_1_MIN = 1075;
    public const int ITEM_ID_CONSTRUCTION_SPEEDUP_5_MIN = 1076;
    public const int ITEM_ID_CONSTRUCTION_SPEEDUP_1_HOUR = 1077;
    public const int ITEM_ID_CONSTRUCTION_SPEEDUP_3_HOURS = 1078;
    public const int ITEM_ID_CONSTRUCTION_SPEEDUP_1_DAY = 1079;

    /// <summary>
    /// The two ids must stay adjacent, with epic first, because the rarity is calculated from their
    /// distance.
    /// </summary>
    public const int EPIC_DRAGON_JOKER_SHARDS_ID = 1080;
    public const int LEGENDARY_DRAGON_JOKER_SHARDS_ID = 1081;

    public static readonly IReadOnlyList<int> ALL_HERO_SOULS_IDS = Run(ITEM_ID_HERO_SOUL_1, ITEM_ID_HERO_SOUL_5);
    public static readonly IReadOnlyList<int> ALL_DRAGON_SOULS_IDS = Run(ITEM_ID_DRAGON_SOUL_3, ITEM_ID_DRAGON_SOUL_6);
    /// <summary>
    /// A single run from 940 to 972 would also take in the pillar currencies and several reward
    /// boxes.
    /// </summary>
    public static readonly IReadOnlyList<int> ALL_POTIONS =
        [.. Run(ITEM_ID_LESSER_WISDOM_POTION, ITEM_ID_SUPERIOR_VALOR_POTION), .. Run(ITEM_ID_LESSER_COURAGE_POTION, ITEM_ID_SUPERIOR_COURAGE_POTION)];
    public static readonly IReadOnlyList<int> ALL_XP_TOMES = Run(ITEM_ID_XP_TOME_FAITH, ITEM_ID_XP_TOME_VALOR);
    public static readonly IReadOnlyList<int> ALL_SKILL_SCROLLS = Run(ITEM_ID_SKILL_SCROLL_RARE, ITEM_ID_SKILL_SCROLL_LEGENDARY);
    public static readonly IReadOnlyList<int> ALL_REWARDS_BOOSTERS = [ITEM_ID_REWARDS_BOOSTER_2X, ITEM_ID_REWARDS_BOOSTER_5X];
    public static readonly IReadOnlyList<int> VAZOVIDI_CURRENCIES = [ITEM_ID_VAZOVIDI_MAP_SCROLLS, ITEM_ID_VAZOVIDI_BOSS_KEYS];
    public static readonly IReadOnlyList<int> ALL_DRAGON_FOOD_ITEMS = Run(ITEM_ID_TINY_RED_DRAGON_FOOD, ITEM_ID_HUGE_PURPLE_DRAGON_FOOD);
    public static readonly IReadOnlyList<int> ALL_CONSTRUCTION_SPEEDUP_ITEMS = Run(ITEM_ID_CONSTRUCTION_SPEEDUP_1_MIN, ITEM_ID_CONSTRUCTION_SPEEDUP_1_DAY);
    public static readonly IReadOnlyList<int> ALL_DRAGON_JOKER_SHARD_IDS = [EPIC_DRAGON_JOKER_SHARDS_ID, LEGENDARY_DRAGON_JOKER_SHARDS_ID];

    /// <summary>
    /// Both ends are included: 934 and 938 give 938 - 934 + 1 = 5 ids. Swapped ends can make the
    /// count negative, and the exception would then stop the whole class from initializing.
    /// </summary>
    static int[] Run(int first, int last) => [.. Enumerable.Range(first, last - first + 1)];
}
