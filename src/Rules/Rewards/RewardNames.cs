/*
 * Builds the translated names of rewards, with or without their amount. NameWithoutQuantity
 * selects a text by reward type and looks up items, characters, chests or artifact sets where the
 * name depends on them. DisplayName adds the amount where it is a count, and falls back to
 * NameWithoutQuantity for the remaining types. GetRewardsString joins these display names for a
 * whole list, while Times and Counted put the amount and the name into a translated pattern.
 * Analytics uses RewardAnalyticsNames instead, because the texts here change with the language.
 */
using Game.Artifacts;
using Game.Empire;
using Game.Passes;
using Game.Players.Boosts;
using Game.Rewards.Chances;
using Game.Rewards.Progressive;
using Game.StaticData;
using Game.Stickers;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Rewards;

/// <summary>
/// The texts are put together on each call and not kept here. A null or empty list of rewards gives
/// "-" instead of an empty text, and an item with an id of 1 or less has an empty DisplayName.
/// </summary>
public static class RewardNames
{
    /// The names of all rewards, separated by commas.
    public static string GetRewardsString(IReadOnlyList<PlayerReward>? rewards)
        => rewards is [_, ..] ? string.Join(", ", rewards.Select(reward => reward.DisplayName)) : "-";

    /// Formats an amount with a name, such as "5 x Iron".
    public static string Times(int amount, string name) => "Consumables.CountedItem".Translate(("amount", amount.ToGameString()), ("name", name));

    /// <summary>
    /// The order of the cases matters: those with a condition must stay above the general case of
    /// the same type, such as an artifact with a known set above one without. DisplayName leaves
    /// out the amount of heroes and artifacts, since it encodes rank and level for heroes and is
    /// the rank for artifacts. An EmpireBuilder reward is timed if its amount is positive and
    /// permanent if it equals the indicator constant. With another amount it gets the generic name,
    /// as does a GlobalBonus for a pass other than the two listed.
    /// </summary>
    extension(PlayerReward reward)
    {
        /// The reward's name without an amount, for titles.
        public string NameWithoutQuantity => reward.rewardType switch
        {
            RewardType.gold => "Consumables.Gold.Name".Translate(),
            RewardType.xp => "Consumables.Xp.Name".Translate(),
            RewardType.diamond => "Consumables.Diamonds.Name".Translate(),
            RewardType.item => reward.itemData?.LocalizedName ?? GenericRewardName,
            RewardType.hero or RewardType.npc => reward.AsCharacterBaseData?.LocalizedName ?? GenericRewardName,
            RewardType.dailyPack => "Consumables.DailyPack.Name".Translate(),
            RewardType.energy => GameConsts.Energy.EnergyTypeForItemId(reward.itemId) is { } energy
                ? GameConsts.Energy.FullEnergyNameFromType(energy) : "Energy.Energy".Translate(),
            RewardType.Artifact when reward.ArtifactSet is { } set =>
                "Consumables.ArtifactSet.Name".Translate(("setName", set.LocalizedName), ("artifactType", reward.ArtifactType.Translate())),
            RewardType.Artifact => "Consumables.ArtifactWithType".Translate(("artifactType", reward.ArtifactType.Translate())),
            RewardType.XpBoost => "Consumables.XpBoost.Name".Translate(),
            RewardType.Shard => ShardKey(reward).Translate(("characterName", reward.AsCharacterBaseData?.LocalizedName ?? "")),
            RewardType.Anvil => "Consumables.AnvilWithRarity".Translate(("anvilRarity", reward.AnvilRarity.Translate())),
            RewardType.ChanceReward => DataLoader.Table<ChestDefinitions>().Find(reward)?.DisplayNameLocalized ?? GenericRewardName,
            RewardType.ProgressiveReward => DataLoader.Table<ProgressiveRewardDefinitionsObject>()
                .GetDefinition(reward.itemId)?.DisplayNameLocalized ?? GenericRewardName,
            RewardType.PremiumPass => "Consumables.PremiumPass.Name".Translate(("passName", reward.PassType.Translate())),
            RewardType.ElitePass => "Consumables.ElitePass.Name".Translate(("passName", reward.PassType.Translate())),
            RewardType.Glyph => GlyphTypeNames.GlyphFullName(reward.GlyphType, reward.GlyphRank),
            RewardType.StickerPack => "Stickers.PackName".Translate(("Rarity", reward.StickerPackRarity.Translate())),
            RewardType.StickerJoker => "Stickers.JokerName".Translate(),
            RewardType.StickerCard => (reward.StickerCardData?.NameLocKey ?? "Stickers.CardRewardName").Translate(),
            RewardType.StickerStarDust => "Stickers.StarDustName".Translate(),
            _ => GenericRewardName,
        };

        /// The reward's name with the amount, for lists.
        public string DisplayName => reward.rewardType switch
        {
            RewardType.gold => "Consumables.Gold.Count".Translate(("amount", reward.amount.InFull())),
            RewardType.diamond => "Consumables.Diamonds.Count".Translate(("amount", reward.amount.InFull())),
            RewardType.item when reward.itemId <= 1 => "",
            RewardType.item => Times(reward.amount, reward.NameWithoutQuantity),
            RewardType.xp => "Completion.Chances.Xp".Translate(("amount", reward.amount.ToGameString())),
            RewardType.energy when GameConsts.Energy.EnergyTypeForItemId(reward.itemId) is { } energy =>
                Counted(reward.amount, GameConsts.Energy.EnergyNameFromType(energy, reward.amount)),
            RewardType.energy or RewardType.Shard or RewardType.ProgressiveReward => Counted(reward.amount, reward.NameWithoutQuantity),
            RewardType.dailyPack => DataLoader.GetRewardsPackBySerialId(reward.itemId)?.displayName ?? reward.NameWithoutQuantity,
            RewardType.XpBoost => reward.XpBoostType.DisplayName(),
            RewardType.PassPoints => "Consumables.PassPointsCount".Translate(("passName", reward.PassType.Translate()),
                ("amount", reward.amount.ToGameString())),
            RewardType.GlobalBonus when reward.PassType is PassType.BattlePass or PassType.DragonPass =>
                $"Consumables.GlobalBonus.{reward.PassType}.Name".Translate(("bonusPercentage", reward.amount)),
            RewardType.LiveEventPremiumPass => "Consumables.EventBooster.Name".Translate(),
            RewardType.EmpireBuilder when reward.amount is > 0 or GameConsts.Empire.PERMANENT_BUILDER_REWARD_AMOUNT_INDICATOR =>
                (reward.amount > 0 ? "Empire.ExtraBuilder.Timed.Name" : "Empire.ExtraBuilder.Permanent.Name").Translate(),
            _ => reward.NameWithoutQuantity,
        };
    }

    /// Formats an amount with its noun, such as "5 Arena Tickets". In languages with several plural forms, the amount is separated from the noun.
    static string Counted(int amount, string name) => "Consumables.Counted".Translate(("amount", amount.ToGameString()), ("name", name));

    /// <summary>
    /// The last resort for types without a name of their own, and for rewards whose item,
    /// character, chest or definition isn't found.
    /// </summary>
    static string GenericRewardName => "Consumables.GeneralReward.Name".Translate();

    /// <summary>
    /// Selects the key by character kind and by singular or plural, where an amount of 0 or 1
    /// counts as singular. One dragon shard gives "Consumables.DragonShard", five give
    /// "Consumables.DragonShards". If the character is unknown, IsDragon is null and the reward is
    /// treated like hero shards.
    /// </summary>
    static string ShardKey(PlayerReward reward) => (reward.AsCharacterBaseData?.IsDragon, reward.amount > 1) switch
    {
        (true, false) => "Consumables.DragonShard",
        (true, true) => "Consumables.DragonShards",
        (_, false) => "Consumable.CharacterShard",
        _ => "Consumables.CharacterShards",
    };
}
