/*
 * Finds the name and description that a tooltip shows for a reward. NameAndDescription picks both
 * by reward type: passes share one set of placeholders in OfPass, while other rewards mostly take
 * their name from the reward and their text from Describe. TitleAndDescriptionForReward then
 * adjusts the title for hero souls and capitals, whereas NameOf returns the plain name. A reward
 * with no description gets an empty string, not an error.
 */
using Game.Artifacts;
using Game.Passes;
using Game.Players.Boosts;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Stickers;
using Infrastructure.Localization;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Wording;

public static partial class GameConsts
{
    public static partial class InfoTooltips
    {
        public static (string Title, string Description) TitleAndDescriptionForReward(PlayerReward reward)
        {
            var (name, description) = NameAndDescription(reward);
            // Hero souls get a title made of the general name and the rank found from the item id.
            // This replaces the name from NameAndDescription and must come before the capitals
            // step, which applies to hero souls too.
            if (reward.IsItemOf(PurchaseableItemTypes.HeroSoul)) name = $"{"Consumables.HeroSoul.Name".Translate()} {RankForHeroSoulItemId(reward.itemId)}";
            return (IsWrittenInCapitals(reward) ? name.InCapitals() : name, description);
        }

        /// <summary>
        /// Skips both title adjustments, so a hero soul is named here without the rank added above,
        /// and capitals are not applied.
        /// </summary>
        public static string NameOf(PlayerReward reward) => NameAndDescription(reward).Name;

        /// <summary>
        /// For items, any one of three tests is enough: a mystery tome, one of three summon
        /// currencies by id, or a listed item type. An item without data fails the type test and
        /// may still pass the others.
        /// </summary>
        static bool IsWrittenInCapitals(PlayerReward reward) => reward.rewardType switch
        {
            RewardType.gold or RewardType.diamond or RewardType.XpBoost => true,
            RewardType.item => reward.IsMysteryXpTome
                || reward.itemId is ITEM_ID_UNCOMMON_SUMMON_CURRENCY or ITEM_ID_PREMIUM_SUMMON_CURRENCY or ITEM_ID_VALOR_SUMMON_CURRENCY
                || reward.itemData?.type is PurchaseableItemTypes.TalentItem or PurchaseableItemTypes.HeroSoul or PurchaseableItemTypes.Potion
                    or PurchaseableItemTypes.XpTome or PurchaseableItemTypes.PillarsCurrency,
            _ => false,
        };

        /// <summary>
        /// A global bonus uses the pass texts only for the two pass types named; with another type
        /// it falls to the last arm, as other rewards do. The keys for it contain the enum name, so
        /// renaming a pass type changes the key that is looked up.
        /// </summary>
        static (string Name, string Description) NameAndDescription(PlayerReward reward) => reward.rewardType switch
        {
            RewardType.PassPoints => OfPass(reward, "Pass.MissionPoints.Tooltip.Title", "Pass.MissionPoints.Tooltip.Desc"),
            RewardType.PremiumPass => OfPass(reward, "Pass.PremiumPass.Tooltip.Title", "Pass.PremiumPass.Tooltip.Desc"),
            RewardType.ElitePass => OfPass(reward, "Pass.ElitePass.Tooltip.Title", "Pass.ElitePass.Tooltip.Desc"),
            RewardType.GlobalBonus when reward.PassType is PassType.BattlePass or PassType.DragonPass
                => OfPass(reward, $"Consumables.GlobalBonus.{reward.PassType}.Tooltip.Title", $"Consumables.GlobalBonus.{reward.PassType}.Tooltip.Description"),
            RewardType.LiveEventPremiumPass => ("LiveEvent.BoostReward.Tooltip.Title".Translate(), "LiveEvent.BoostReward.Tooltip.Description".Translate()),
            RewardType.EmpireBuilder or RewardType.dailyPack or RewardType.XpBoost => (reward.DisplayName, Describe(reward)),
            _ => (reward.NameWithoutQuantity, Describe(reward)),
        };

        /// <summary>
        /// Title and description receive the same two values, so either may use the pass name or
        /// the percentage. The amount of the reward serves as that percentage.
        /// </summary>
        static (string, string) OfPass(PlayerReward reward, string title, string description)
        {
            PlaceholderValue[] values = [("passName", reward.PassType.Translate()), ("bonusPercentage", reward.amount)];
            return (title.Translate(values), description.Translate(values));
        }

        /// <summary>
        /// The order of the two builder arms matters: the permanent marker is tested before the
        /// check for a positive amount, so it cannot be formatted as a duration. An amount of 0
        /// gives an empty text. A shard also ends there if its character data is null, because the
        /// pattern then does not match.
        /// </summary>
        static string Describe(PlayerReward reward) => reward.rewardType switch
        {
            RewardType.gold => "Consumables.Gold.Desc".Translate(),
            RewardType.xp => "Consumables.Xp.Desc".Translate(),
            RewardType.diamond => "Consumables.Diamonds.Desc".Translate(),
            RewardType.item => reward.itemData?.LocalizedDescription ?? "",
            RewardType.energy => Energy.ENERGY_DESCRIPTION(Energy.ItemIdToEnergyType(reward.itemId)) ?? "",
            RewardType.Shard when reward.AsCharacterBaseData is { } character
                => (character.IsDragon ? "Consumables.DragonShard.Desc" : "Consumables.CharacterShard.Desc").Translate(
                    ("characterName", character.LocalizedName)),
            RewardType.XpBoost => "Consumables.XpBoost.Desc".Translate(("xpDuration", reward.XpBoostType.DurationString())),
            RewardType.Anvil => "Consumables.Anvil.Desc".Translate(("rarity", $"<style={reward.AnvilRarity}>{reward.AnvilRarity.Translate()}</style>")),
            RewardType.EmpireBuilder when reward.amount == Empire.PERMANENT_BUILDER_REWARD_AMOUNT_INDICATOR =>
                "Empire.ExtraBuilder.Permanent.Description".Translate(),
            RewardType.EmpireBuilder when reward.amount > 0
                => "Empire.ExtraBuilder.Timed.Description".Translate(("duration", Empire.FormatHiredBuilderDuration(reward.amount, shorten: false))),
            RewardType.Glyph => GlyphTypeNames.GlyphDescription(reward.GlyphType),
            RewardType.StickerPack => OfPack(reward.StickerAlbum?.GetPack(reward.StickerPackRarity)),
            RewardType.StickerJoker => "Stickers.JokerDescription".Translate(
                ("Max", reward.StickerAlbum?.MaxHeldJokers ?? StickerAlbumConfigObject.DEFAULT_MAX_HELD_JOKERS)),
            RewardType.StickerCard => "Stickers.CardRewardDescription".Translate(),
            RewardType.StickerStarDust => "Stickers.StarDustDescription".Translate(),
            _ => "",
        };

        /// <summary>
        /// A null pack is allowed, as when the reward has no album. The comparison with MAX is then
        /// false, so the normal description is used, with a count of 0 and the lowest number of
        /// stars.
        /// </summary>
        static string OfPack(StickerPackData? pack)
            => (pack?.GuaranteedMinStars == StickerStars.MAX ? "Stickers.PackDescriptionMaxStars" : "Stickers.PackDescription")
            .Translate(("Count", pack?.StickerCount ?? 0), ("Stars", pack?.GuaranteedMinStars ?? StickerStars.MIN));
    }
}
