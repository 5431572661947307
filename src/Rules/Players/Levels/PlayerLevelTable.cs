using Game.Campaign;
using Game.Characters;
using Game.Rewards;
using Game.Rewards.Items;

namespace Game.Players.Levels;

/// The configuration of the 100 player levels: experience, energy cap, unlocked features and rewards.
public static class PlayerLevelTable
{
    public const int MAX_LEVEL = 100;

    /// The player level at which each feature is unlocked. Also documented in docs/economy.md.
    static readonly (int Level, UnlockItemType Feature)[] features =
    [
        (8, UnlockItemType.DailyDiamondsStructure),
        (9, UnlockItemType.PromotedOffersBubble),
        (10, UnlockItemType.MultiBattle),
        (12, UnlockItemType.PartyPresetsPicker),
        (13, UnlockItemType.Rovuvode),
        (14, UnlockItemType.RateHeroes),
        (15, UnlockItemType.BattlePass),
        (17, UnlockItemType.RuzOriArena),
        (18, UnlockItemType.BoostedSummons),
        (19, UnlockItemType.Dragons),
        (21, UnlockItemType.ArtifactMaxAutoUpgrade),
        (22, UnlockItemType.LiveEvents),
        (24, UnlockItemType.PhantomTrials),
        (25, UnlockItemType.Vazovidi),
        (26, UnlockItemType.ArtifactInstantAutoUpgrade),
        (28, UnlockItemType.ForgePass),
        (30, UnlockItemType.Glyphs),
        (33, UnlockItemType.AccessoriesRovuvode),
        (36, UnlockItemType.WeeklyGuildBoss),
        (40, UnlockItemType.TowersArena),
    ];

    public static IReadOnlyList<PlayerPerLevelConfig> Levels { get; } = [.. Enumerable.Range(1, MAX_LEVEL).Select(Step)];

    /// The player level that unlocks this feature. 0 for features that aren't unlocked by the player's level.
    public static int LevelOf(UnlockItemType feature) => features.FirstOrDefault(entry => entry.Feature == feature).Level;

    static PlayerPerLevelConfig Step(int level) => new(level, Experience(level), new()
    {
        EnergyCap = Math.Min(220, 60 + 2 * (level - 1)),
        UnlockedFeatures = [.. features.Where(entry => entry.Level == level).Select(entry => entry.Feature)],
        Rewards = [.. Gifts(level)],
        prestigeRewards = [.. Gifts(level), new(RewardType.diamond, 20)],
    });

    /// The experience that the player needs for his next level. Balanced so that the first ten levels take a day, and all levels about a year.
    static int Experience(int level)
    {
        var beyond = Math.Max(0, level - 10);
        return 8 + 4 * level + level * level / 4 + 16 * beyond * beyond;
    }

    /// The rewards for reaching a player level, the most valuable first. Early levels give rewards that are useful immediately.
    static IEnumerable<PlayerReward> Gifts(int level)
    {
        if (level is 2 or 6 or 9) yield return Brew(ConsumableItemSystem.ITEM_ID_COMMON_SUMMON_CURRENCY);
        if (level is 3 or 7) yield return Runes(level == 3 ? CharacterRoleCategory.Melee : CharacterRoleCategory.Tank);
        if (level is 4 or 8) yield return new(RewardType.item, 3, ConsumableItemSystem.ITEM_ID_XP_TOME_FORCE, PurchaseableItemTypes.XpTome);
        if (level % 25 == 0) yield return Brew(ConsumableItemSystem.ITEM_ID_PREMIUM_SUMMON_CURRENCY);
        yield return level % 5 == 0 ? Brew(ConsumableItemSystem.ITEM_ID_UNCOMMON_SUMMON_CURRENCY) : new(RewardType.diamond, 5 + level / 10);
        yield return new(RewardType.gold, 250 * level);
    }

    /// A reward for a player level: talent runes, enough for the first talent of heroes of this role category.
    static PlayerReward Runes(CharacterRoleCategory category) =>
        new(RewardType.item, 3, ConsumableItemSystem.RoleCategoryAndTypeToItemId(TalentItemType.Basic, category), PurchaseableItemTypes.TalentItem);

    static PlayerReward Brew(int itemId) => new(RewardType.item, 1, itemId, PurchaseableItemTypes.Collectible);
}
