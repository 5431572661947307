/*
 * Holds the numeric limits of artifacts and builds the translated texts for their dialogs, filters
 * and tooltips. The nested classes group the texts by the place where they appear. Their members
 * choose a localization key, fill its named placeholders and return the finished string, with One,
 * Many and Named supplying shared words. Nothing is cached, so each call translates anew. Keys and
 * placeholder names must match the localization content, so they can't be renamed here alone.
 */
using Game.Artifacts;
using Game.Characters;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using static Game.Artifacts.Picking.ArtifactPickerViewModel;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class Artifacts
    {
        /// <summary>
        /// Being constants, these are compiled into the code that uses them, so assemblies that
        /// refer to them must be rebuilt after a change. MAX_LEVEL holds 16 / 4 = 4 steps of
        /// LEVELS_FOR_SUB_MOD_UPGRADE.
        /// </summary>
        public const int UNIQUE_SUB_MODIFIERS_MAX_COUNT = 4, LEVELS_FOR_SUB_MOD_UPGRADE = 4, MAX_EXTRA_SUB_MODIFIERS = 4;
        /// <summary>
        /// Both ends of the rank range are inclusive, which gives six ranks.
        /// </summary>
        public const int MIN_RANK = 1, MAX_RANK = 6, MAX_LEVEL = 16;

        /// <summary>
        /// Names of accessory sets come back unchanged, without a lookup.
        /// </summary>
        public static string AddSetPostfix(string name, ArtifactSetType setType)
            => setType == ArtifactSetType.Accessories ? name : "HeroCard.Artifacts.Tooltips.Set".Translate(("set", name));

        /// <summary>
        /// The order of icon, amount and word is fixed here, so a translation can change the word
        /// but not its position.
        /// </summary>
        public static string GoldSpent(long goldSpent)
            => $"{GenericInlineTextSpriteType.GoldCoin.ToInlineSprite()}{goldSpent.ToGameString()} {"HeroCard.Artifacts.Spent".Translate()}";

        /// <summary>
        /// Translated before it is inserted, since the surrounding sentence receives the finished
        /// word for its placeholder.
        /// </summary>
        static string One(bool isArtifact) => (isArtifact ? "HeroCard.Artifact" : "HeroCard.Accessory").Translate();
        static string Many(bool isArtifact) => (isArtifact ? "HeroCard.Artifacts" : "HeroCard.Accessories").Translate();
        /// <summary>
        /// Texts that use this must call their placeholder artifactType. It carries the name of the
        /// specific type, whereas One and Many just tell artifacts from accessories.
        /// </summary>
        static PlaceholderValue Named(ArtifactType type) => ("artifactType", type.Translate());

        public static class RemoveDialog
        {
            public static string TITLE(bool isArtifact) => "HeroCard.ArtifactRemoveDialog.Title".Translate(("type", One(isArtifact)));
            public static string MESSAGE_TEXT(bool isArtifact) => "HeroCard.Artifacts.RemoveDialog.MessageText".Translate(("type", One(isArtifact)));
        }

        public static class RemoveForSellDialog
        {
            /// <summary>
            /// Passes both forms of the noun, so that the sentence can speak of the single piece
            /// and of the kind in general.
            /// </summary>
            public static string MESSAGE_TEXT(bool isArtifact)
                => "HeroCard.Artifacts.RemoveForSelDialog.MessageText".Translate(("singular", One(isArtifact)), ("plural", Many(isArtifact)));
        }

        public static class RemoveForEquipDialog
        {
            /// <summary>
            /// The placeholders are called currHero and newHero here, but currCharacter and
            /// newCharacter in ReplaceDialog, so the two texts can't share a translation.
            /// </summary>
            public static string FREE_TEXT(ICharacter currHero, ICharacter newHero, bool isArtifact) => "HeroCard.ArtifactsRemoveForEquipDialogText"
                .Translate(("type", One(isArtifact)), ("currHero", currHero.DisplayName), ("newHero", newHero.DisplayName));
        }

        public static class DestroyDialog
        {
            public static string TITLE(bool isArtifact) => "HeroCard.Artifacts.DestroyDialog.Title".Translate(("type", One(isArtifact)));
            public static string FREE_TEXT(bool isArtifact) => "HeroCard.Artifacts.DestroyDialogFreeText".Translate(("type", One(isArtifact)));
        }

        public static class ReplaceDialog
        {
            /// <summary>
            /// Takes the plural, unlike the titles for removing and destroying.
            /// </summary>
            public static string TITLE(bool isArtifact) => "HeroCard.Artifacts.ReplaceDialog.Title".Translate(("type", Many(isArtifact)));
            public static string GetFreeText(ArtifactType artifactType) => "HeroCard.Artifacts.ReplaceDialog.FreeText".Translate(Named(artifactType));

            public static string GetFreeTextWhenEquipped(ArtifactType artifactType, ICharacter currCharacter, ICharacter newCharacter)
                => "HeroCard.Artifacts.ReplaceDialog.FreeTextWhenEquipped"
                    .Translate(Named(artifactType), ("currCharacter", currCharacter.DisplayName), ("newCharacter", newCharacter.DisplayName));
        }

        public static class SellConfirm
        {
            /// <summary>
            /// A count of 0 or 1 gives the singular title.
            /// </summary>
            public static string GetArtifactTitle(int count)
                => (count > 1 ? "HeroCard.Artifacts.SellArtifacts" : "HeroCard.Artifacts.SellArtifact").Translate();
            public static string GetAccessoryTitle(int count)
                => (count > 1 ? "HeroCard.Accessories.SellAccessories" : "HeroCard.Accessories.SellAccessory").Translate();
            /// <summary>
            /// One key serves every count, so the translation itself has to read well for 1 as well
            /// as for 20.
            /// </summary>
            public static string GetArtifactMainText(int count) => "HeroCard.Artifacts.SellArtifactMainText".Translate(("count", count));
            public static string GetAccessoryMainText(int count) => "HeroCard.Accessories.SellAccessoryMainText".Translate(("count", count));
        }

        public static class BuyBack
        {
            /// <summary>
            /// InfoText inserts RETENTION_DAYS, so the explanation to the player follows a change
            /// of this number.
            /// </summary>
            public const int RETENTION_DAYS = 7, MAX_ENTRIES = 10000;
            public const float PRICE_MULTIPLIER = 1.1f;
            public const string GOLD_SINK = "BuyBackArtifact";

            public static string Title => "HeroCard.BuyBack".Translate();
            public static string EmptyText => "HeroCard.BuyBackEmptyText".Translate();
            public static string InfoTitle => "HeroCard.BuyBackInfoTitle".Translate();
            /// <summary>
            /// The premium is derived from the price multiplier: 1.1 gives (1.1 - 1) * 100, about
            /// 10. Rounding comes before the cast because floats are inexact: 1.15 would give
            /// slightly less than 15, which a bare cast would cut to 14.
            /// </summary>
            public static string InfoText
                => "HeroCard.BuyBackInfoText".Translate(("days", RETENTION_DAYS), ("premium", (int)MathF.Round((PRICE_MULTIPLIER - 1) * 100)));

            public static string GetMainText(int count) => "HeroCard.BuyBackConfirmText".Translate(("count", count));
        }

        public static class Selection
        {
            /// <summary>
            /// Builds the key from a prefix and the word for the filter: Rank gives
            /// HeroCard.Artifacts.Filter.AllRanks, ArtifactType gives AllTypes at the end, and
            /// Status gives AnyStatus.
            /// </summary>
            public static string GetAllNameForFilterType(FilterType filterType)
                => $"HeroCard.Artifacts.Filter.{(filterType == FilterType.Status ? "Any" : "All")}{Word(filterType)}".Translate();

            /// <summary>
            /// The same key without the prefix, such as HeroCard.Artifacts.Filter.Ranks.
            /// </summary>
            public static string GetAllNameForFilterTypeCollapsed(FilterType filterType) => $"HeroCard.Artifacts.Filter.{Word(filterType)}".Translate();

            /// <summary>
            /// Several words come straight from the enum member's name, so renaming a member
            /// changes the key that is looked up. A new filter type throws until it has a case
            /// here.
            /// </summary>
            static string Word(FilterType filterType) => filterType switch
            {
                FilterType.Set or FilterType.Rank or FilterType.PrimaryStat or FilterType.SubStat => $"{filterType}s",
                FilterType.Status or FilterType.Hammers => $"{filterType}",
                FilterType.Rarity => "Rarities",
                FilterType.ArtifactType => "Types",
                FilterType.SetFaction => "Factions",
                _ => throw new ArgumentOutOfRangeException(nameof(filterType), filterType, null),
            };
        }

        public static class EquipDialog
        {
            public static string GetNotEquippedText(ArtifactType artifactType) => "HeroCard.EquipDialog.NotEquippedText".Translate(Named(artifactType));
            public static string GetLockTitle(ArtifactType artifactType) => "HeroCard.EquipDialog.LockTitle".Translate(Named(artifactType));
            /// <summary>
            /// Has no key of its own: the title is just the name of the type, and
            /// GetFactionMismatchText gives the reason.
            /// </summary>
            public static string GetFactionMismatchTitle(ArtifactType artifactType) => artifactType.Translate();
            public static string GetSelectedText(int count) => "HeroCard.EquipDialog.SelectedText".Translate(("count", count));

            /// <summary>
            /// Shares its placeholders with GetRankLockText but not its key, so the caller must
            /// know which of the two requirements is unmet.
            /// </summary>
            public static string GetAscensionLockText(ArtifactType artifactType, int lockLevel)
                => "HeroCard.EquipDialog.AscensionLockText".Translate(Named(artifactType), ("lockLevel", lockLevel));

            public static string GetRankLockText(ArtifactType artifactType, int lockLevel)
                => "HeroCard.EquipDialog.RankLockText".Translate(Named(artifactType), ("lockLevel", lockLevel));

            /// <summary>
            /// The faction is translated first, as the placeholder would otherwise not receive a
            /// localized name.
            /// </summary>
            public static string GetFactionMismatchText(CharacterFaction faction, ArtifactType artifactType)
                => "HeroCard.EquipDialog.FactionMismatchText".Translate(("faction", faction.Translate()), Named(artifactType));
        }

        public static class UpgradeDialog
        {
            /// <summary>
            /// Takes the number from MAX_LEVEL, so the text reads 16 now and follows a change of
            /// the limit.
            /// </summary>
            public static string MaxLevelExtraText => GetMaxValueExtraText($"{MAX_LEVEL}");

            /// <summary>
            /// Accepts text instead of a number, so the caller decides how the maximum is
            /// formatted.
            /// </summary>
            public static string GetMaxValueExtraText(string maxValue) => "HeroCard.UpgradeDialog.MaxValueExtraText".Translate(("maxValue", maxValue));
            public static string GetTitle(ArtifactType artifactType) => "HeroCard.UpgradeDialog.Title".Translate(Named(artifactType));
            public static string LevelUnlockTitle(int nextUpgradeLevel)
                => "HeroCard.UpgradeDialog.LevelUnlockTitle".Translate(("nextUpgradeLevel", nextUpgradeLevel));
            public static string LevelUpgradeTitle(int nextUpgradeLevel)
                => "HeroCard.UpgradeDialog.LevelUpgradeTitle".Translate(("nextUpgradeLevel", nextUpgradeLevel));
        }

        public static class SetsList
        {
            /// <summary>
            /// Borrows the wording of the info tooltips, so a change there shows in the list of
            /// sets too.
            /// </summary>
            public static string DescPrefix(int pieceCount) => InfoTooltips.SetOfCount(pieceCount);
        }

        public static class Tooltips
        {
            /// <summary>
            /// Empty for sets without a piece count, such as accessories without a group, which
            /// ArtifactsValidator requires to have 0 pieces.
            /// </summary>
            public static string Footer(int pieceCount) => pieceCount < 1 ? "" : "HeroCard.Artifacts.Tooltips.Footer".Translate(("pieceCount", pieceCount));

            /// <summary>
            /// The ranks arrive as finished text and are inserted as they are.
            /// </summary>
            public static string PossibleSetsTitle(string rankOptions, bool isAccessories)
                => (isAccessories ? "HeroCard.Artifacts.Tooltips.PossibleAccessorySetsTitle" : "HeroCard.Artifacts.Tooltips.PossibleSetsTitle")
                    .Translate(("rankOptions", rankOptions));

            /// <summary>
            /// Lists the localized names in the order in which the sets are passed, so sorting is
            /// up to the caller.
            /// </summary>
            public static string PossibleSetsContent(IEnumerable<ArtifactSetData> sets, bool isAccessories)
                => (isAccessories ? "HeroCard.Artifacts.Tooltips.PossibleAccessorySetsContent" : "HeroCard.Artifacts.Tooltips.PossibleSetsContent")
                    .Translate(("setNames", GeneralStrings.Commas(sets.Select(set => set.LocalizedName))));

            /// <summary>
            /// Formats the limit as a game number before inserting it, unlike the plain counts in
            /// the selling texts.
            /// </summary>
            public static string InventoryDescriptionText(int maxArtifacts)
                => "HeroCard.Artifacts.Tooltips.InventoryDescriptionText".Translate(("maxArtifacts", maxArtifacts.ToGameString()));
        }

        public static class AutoUpgrade
        {
            public static string AutoUpgradeLevelTitle(int level) => "HeroCard.Artifacts.AutoUpgradeLevelTitle".Translate(("level", level));
        }
    }
}
