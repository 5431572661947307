/*
 * Builds icon names for joker shards, such as "joker-shard-" and the rarity.
 */
using Game.Characters;
using Game.Rewards.Items;
using Infrastructure.Enums;

namespace Game.StaticData.Icons;

public static class JokerShardsSprites
{
    /// <summary>
    /// A rarity without a joker shard goes to UnhandledEnumValue, so check first.
    /// </summary>
    public static string? GetByRarity(ObjectRarity rarity) => ConsumableItemSystem.IsDragonRarityHasJokerShard(rarity)
        ? $"joker-shard-{IconNameConverter.FromEnum(rarity)}"
        : SwitchCaseUtils.UnhandledEnumValue<ObjectRarity, string?>(rarity);
}
