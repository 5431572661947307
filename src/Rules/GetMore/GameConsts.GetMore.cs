/*
 * Builds translated texts for getting and exchanging items by looking up a key and filling its
 * named placeholders. Values such as rarities, classes and artifact types are turned into display
 * text here, so callers pass the value itself, whereas names given as strings are inserted as they
 * are. GetMoreViewModelFactory takes several of its titles and descriptions from here. Nothing is
 * cached: each call or property read looks the text up again.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Rewards.Items;
using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    /// Texts about where the player can get an item.
    public static class GetMore
    {
        /// <summary>
        /// The factory's Accessories method passes the translated title as the name, followed by
        /// the faction in parentheses if one was requested.
        /// </summary>
        public static string ACCESSORIES_DESCRIPTION(string accessoryName) => "GetMore.AccessoriesDescription".Translate(("accessoryName", accessoryName));
        public static string ARTIFACTS_BY_SET_DESCRIPTION(string setName) => "GetMore.ArtifactsBySetDescription".Translate(("setName", setName));
        public static string ARTIFACTS_BY_TYPE_TITLE(ArtifactType artifactType) => "GetMore.ArtifactsByTypeTitle".Translate(PluralType(artifactType));
        public static string ARTIFACTS_BY_TYPE_DESCRIPTION(ArtifactType artifactType)
            => "GetMore.ArtifactsByTypeDescription".Translate(PluralType(artifactType));
        public static string SPECIFIC_ARTIFACT_TITLE(ArtifactType artifactType) => "GetMore.SpecificArtifactTitle".Translate(PluralType(artifactType));

        /// <summary>
        /// Needs the set's name twice: the localized one is shown, the other one finds the inline
        /// sprite. If there is no sprite, the placeholder becomes empty. The type is singular here,
        /// unlike in the title.
        /// </summary>
        public static string SPECIFIC_ARTIFACT_DESCRIPTION(string setNameLocalized, string? setName, ArtifactType artifactType)
            => "GetMore.SpecificArtifactDescription"
            .Translate(("setName", setNameLocalized), ("artifactType", artifactType.Translate()),
                ("sprite", InlineSprites.ArtifactSetSpriteName(setName) ?? ""));

        public static string XP_DESCRIPTION(CharacterClasses characterClass)
            => "GetMore.XpDescription".Translate(("characterClass", characterClass.Translate()));
        public static string SKILL_SCROLL_TITLE(ObjectRarity rarity) => "GetMore.SkillScrollTitle".Translate(("rarity", rarity.Translate()));
        public static string SKILL_SCROLL_DESCRIPTION(ObjectRarity rarity) => "GetMore.SkillScrollDescription".Translate(("rarity", rarity.Translate()));
        public static string EPISODE_TITLE(int episodeNumber) => "GetMore.EpisodeTitle".Translate(("episodeNumber", episodeNumber));
        public static string SHARDS_DESCRIPTION(string characterName) => "GetMore.ShardsDescription".Translate(("characterName", characterName));
        /// <summary>
        /// Meant for one specific rank; for a rank below 1, Souls uses a different key without a
        /// placeholder.
        /// </summary>
        public static string GetHeroSoulsDescription(int rank) => "GetMore.HeroSoulsDescription".Translate(("rank", rank));
        public static string GetRewardBoostersDescription(RewardsBoosterType type)
            => "GetMore.RewardBoostersDescription".Translate(("multiplier", type.Multiplier()));

        public static string GET_MORE_POTIONS_DESCRIPTION_TEXT(PotionClass potionClass)
            => "GetMore.PotionsDescription".Translate(("potionClass", potionClass.Translate()));

        public static string GET_MORE_TALENT_ITEMS_DESCRIPTION(CharacterRoleCategory category)
            => "GetMore.TalentItemsDescription".Translate(("category", category.Translate()));

        /// <summary>
        /// Keeps the placeholder's name and the plural form the same in the texts that share it.
        /// </summary>
        static PlaceholderValue PluralType(ArtifactType type) => ("artifactType", type.PluralDisplayName());
    }

    public static class ExchangeMixer
    {
        public static class Potions
        {
            public static string ExchangePotionsDialogTitle => "HeroCard.PotionsMixer.MixPotions".Translate();
            public static string ExchangePotionsInstructions => "HeroCard.PotionsMixer.ExchangeDesc".Translate().With(':');
            public static string ExchangePotionsButtonText => "HeroCard.PotionsMixer.Mix".Translate();

            /// <summary>
            /// Only joins its arguments, so both names must already be translated. A rate of 3
            /// gives "3 x A = 1 x B".
            /// </summary>
            public static string ExchangePotionsRate(int exchangeRate, string sourceType, string targetType)
                => $"{exchangeRate} x {sourceType} = 1 x {targetType}";
        }
    }
}
