/*
 * Builds keys of the colour library from enum values, so that a new value needs a new entry in the
 * library but no new constant. The methods pass a prefix and the value to Key, which uses the name
 * of the enum member. Renaming such a member therefore changes the key, and GetColor answers an
 * unknown key with black.
 */
using System.Text.Json;
using Game.Characters;
using Game.Rewards.Items;
using Infrastructure.Enums;

namespace Game.StaticData.Colors;

partial class ColorsLibraryConsts
{
    public static class Character
    {
        public static string ColorKeyForRarity(ObjectRarity rarity) => Key("rarity", rarity);
        public static string ColorKeyForClass(CharacterClasses characterClass) => Key("class", characterClass);

        /// <summary>
        /// The general rule would give "faction-mystery-island", but this faction's key is shorter.
        /// </summary>
        public static string ColorKeyForFaction(CharacterFaction characterFaction) =>
            characterFaction == CharacterFaction.MysteryIsland ? "faction-mystery" : Key("faction", characterFaction);
    }

    partial class Reward
    {
        const int XP_BOOSTER = 991;

        /// <summary>
        /// Uncommon gives "rarity-uncommon", the plain colour of the rarity, while Legendary gives
        /// "reward-bg-legendary-scroll".
        /// </summary>
        public static string ColorKeyForScrollRarity(ObjectRarity rarity) => rarity is ObjectRarity.Uncommon or ObjectRarity.Common
            ? Character.ColorKeyForRarity(rarity)
            : $"{Key("reward-bg", rarity)}-scroll";

        public static string ColorKeyForTalentItemCategory(CharacterRoleCategory category) => Key("reward-bg-talent-item", Known(category));
        public static string ColorKeyForTalentRuneCategory(CharacterRoleCategory category) => Key("talent-rune", Known(category));
        public static string ColorKeyForTalentRuneTintCategory(CharacterRoleCategory category) => Key("talent-rune-tint", Known(category));
        public static string ColorForPillarCurrency(PillarsCurrencyType pillarCurrencyType) => Key("reward-bg-pillar", pillarCurrencyType);

        public static string ColorKeyForRewardsBooster(int boosterId) =>
            boosterId == XP_BOOSTER ? PLAYER_XP : ColorKeyForScrollRarity(ObjectRarity.Legendary);

        /// <summary>
        /// An undefined number has no name, so Key would put the number itself into the key, such
        /// as "talent-rune-99".
        /// </summary>
        static CharacterRoleCategory Known(CharacterRoleCategory category) =>
            Enum.IsDefined(category) ? category : SwitchCaseUtils.UnhandledEnumValue(category, CharacterRoleCategory.Melee);
    }

    /// Converts an enum value to its key in the colour library: the kind, followed by the value's name, in which "ArmsReach" becomes "arms-reach".
    static string Key<T>(string kind, T value) where T : struct, Enum => $"{kind}-{JsonNamingPolicy.KebabCaseLower.ConvertName(value.ToString())}";
}
