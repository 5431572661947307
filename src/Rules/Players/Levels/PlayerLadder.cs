/*
 * Builds a table of 100 level configurations once. Step computes each entry from the level number
 * alone, and Gifts supplies both its normal and its prestige rewards.
 */
using Game.Rewards;
using Game.Rewards.Items;

namespace Game.Players.Levels;

/// The hundred levels of the player. Each brings something, every fifth a guest.
public static class PlayerLadder
{
    public const int MAX_LEVEL = 100;

    public static IReadOnlyList<PlayerPerLevelConfig> Levels { get; } = [.. Enumerable.Range(1, MAX_LEVEL).Select(Step)];

    /// <summary>
    /// Integer division rounds down: level 10 needs 8 + 40 + 25 = 73 experience. The energy cap
    /// runs from 60 at level 1 to exactly 220 at level 100.
    /// </summary>
    static PlayerPerLevelConfig Step(int level) => new(level, 8 + 4 * level + level * level / 4, new()
    {
        EnergyCap = 60 + (level - 1) * 160 / (MAX_LEVEL - 1),
        Rewards = [.. Gifts(level)],
        prestigeRewards = [new(RewardType.diamond, 20), .. Gifts(level)],
    });

    static IEnumerable<PlayerReward> Gifts(int level)
    {
        // Level 25 gives 6250 gold and both summon items but no diamonds; level 26 gives 6500 gold
        // and 7 diamonds.
        yield return new(RewardType.gold, 250 * level);
        if (level % 5 == 0) yield return Item(ConsumableItemSystem.ITEM_ID_UNCOMMON_SUMMON_CURRENCY, PurchaseableItemTypes.Collectible);
        else yield return new(RewardType.diamond, 5 + level / 10);
        if (level % 25 == 0) yield return Item(ConsumableItemSystem.ITEM_ID_PREMIUM_SUMMON_CURRENCY, PurchaseableItemTypes.Collectible);
    }

    static PlayerReward Item(int itemId, PurchaseableItemTypes type) => new(RewardType.item, 1, itemId, type);
}
