/*
 * Names entries of the colour library, so that code can refer to a colour without knowing its
 * value, unlike GameColors, which holds values. A key from here is meant for
 * IColorsLibrary.GetColor, which looks it up in the loaded table. A key without an entry is logged
 * as an error and answered with black, and the compiler can't notice the mismatch, so a key and
 * its entry must be renamed together. The other part of the class builds further keys from enum
 * values.
 */
namespace Game.StaticData.Colors;

/// The keys of colours that are used in code.
public static partial class ColorsLibraryConsts
{
    /// <summary>
    /// Being compile-time constants, these values are copied into the code that uses them, so
    /// another assembly keeps the old text until it is compiled again.
    /// </summary>
    public const string LOCKED_UI_COLOR = "base-locked";
    public const string SLATE_BASE_100 = "slate-base-100";
    public const string SLATE_BASE_200 = "slate-base-200";
    public const string SLATE_BASE_300 = "slate-base-300";
    public const string MY_PARTY_200 = "my-party-200";
    public const string ENEMY_PARTY_200 = "enemy-party-200";
    public const string ACTIVE_200 = "active-200";
    public const string GUILD_EVENT = "guild-event";
    public const string GUILD_EVENT_FOOTER = "guild-event-footer";
    public const string FULL_WHITE = "full-white";
    public const string FULL_BLACK = "full-black";
    public const string TEXT_PRIMARY = "text-primary";
    public const string TEXT_RED = "text-red";
    public const string TEXT_BLACK = "text-black";
    public const string TEXT_GRAY_FADED = "text-gray-faded";
    public const string TEXT_SHINY_BLUE = "text-shiny-blue";
    public const string TEXT_SHINY_GREEN = "text-shiny-green";
    public const string TEXT_SHINY_YELLOW = "text-shiny-yellow";
    public const string TEXT_GREEN = "text-green";
    /// <summary>
    /// The capital L belongs to the key. Key couldn't produce it, since that method writes names in
    /// lower case with hyphens, as in "text-green-on-light".
    /// </summary>
    public const string TEXT_GREEN_ON_LIGHT = "text-green-onLight";
    public const string TEXT_GUILD_TAG_CHAT = "text-guild-tag-chat";
    /// <summary>
    /// The value is a tooltip key, not a "text-" key, so changing this entry of the library affects
    /// whatever else uses "tooltip-damage-direct".
    /// </summary>
    public const string TEXT_DAMAGE = "tooltip-damage-direct";
    public const string ELITE_PASS_BACKGROUND_COLOR = "elite-pass-bg-color";
    /// <summary>
    /// The same key as Reward.PLAYER_XP. Change both together, or experience gets two colours
    /// depending on the constant used.
    /// </summary>
    public const string XP_COLOR = "reward-player-xp";

    public static partial class Reward
    {
        /// <summary>
        /// RewardBackgroundColorsObject returns this key for reward types without a colour of their
        /// own, so the library must have an entry for it. Otherwise the fallback would turn black
        /// as well.
        /// </summary>
        public const string DEFAULT = "reward-default";
        public const string GOLD = "reward-gold";
        public const string DIAMOND = "reward-diamond";
        public const string POTION_COURAGE = "reward-potion-courage";
        public const string HERO_SOUL = "reward-hero-soul";
        /// <summary>
        /// ColorKeyForRewardsBooster also returns this key, for the experience booster; other
        /// boosters get the background of a legendary scroll.
        /// </summary>
        public const string PLAYER_XP = "reward-player-xp";
        public const string MYSTERY_XP_TOME = "reward-bg-mystery-tome";
        public const string MEGA_XP_TOME = "reward-bg-mega-xp-tome";
        public const string MEGA_HERO_SOUL = "reward-bg-mega-hero-soul";
        /// <summary>
        /// ColorForPillarCurrency builds keys with the same prefix from the currency's enum value:
        /// one named Bronze gives exactly this key. If the prefix changes in the library, both
        /// places must follow.
        /// </summary>
        public const string PILLAR_BRONZE = "reward-bg-pillar-bronze";
        public const string PILLAR_SILVER = "reward-bg-pillar-silver";
        public const string PILLAR_GOLD = "reward-bg-pillar-gold";
        public const string BATTLE_PASS_MISSION_POINTS = "reward-bg-battle-pass-mission-points";
        public const string PREMIUM_BATTLE_PASS = "reward-bg-premium-battle-pass";
    }

    public static class XpBarUI
    {
        public const string BASE_FILL = "xp-slider-normal";
        public const string LIMIT_FILL = "xp-slider-limit";
        /// <summary>
        /// Written "levelup" in one word, whereas AltarsUI.AURA_LEVEL_UP has "level-up". The value
        /// must match the library, not the constant's name.
        /// </summary>
        public const string LEVEL_UP_TEXT = "xp-levelup-label";
    }

    public static class AltarsUI
    {
        public const string AURA_ABILITIES = "aura-abilities";
        public const string AURA_ASCEND = "aura-ascend";
        public const string AURA_LEVEL_UP = "aura-level-up";
        public const string AURA_RANK_UP = "aura-rank-up";
    }

    public static class RuzOriUI
    {
        public static class VictoriesProgressBar
        {
            /// <summary>
            /// The key names progress bars in general and not this screen, so a search for the game
            /// mode's name in the library doesn't find it.
            /// </summary>
            public const string COMPLETE_FILL_COLOR = "progress-bar-complete";
            public const string IN_PROGRESS_FILL_COLOR = "progress-bar-in-progress";
        }
    }

    public static class Battle
    {
        public const string STATUS_BUFF_200 = "battle-status-buff-200";
        public const string STATUS_DEBUFF_200 = "battle-status-debuff-200";
        public const string STATUS_PREFIX_BUFF_200 = "battle-status-prefix-buff-200";
        public const string STATUS_PREFIX_DEBUFF_200 = "battle-status-prefix-debuff-200";
        public const string ARTIFACT = "battle-artifact";
        public const string GAIN_SHIELD_ICON_COLOR = "battle-gain-shield-icon-color";
        public const string LOSE_SHIELD_ICON_COLOR = "battle-lose-shield-icon-color";
        public const string BATTLE_CLASS_ADVANTAGE = "battle-class-advantage";
        public const string BATTLE_CLASS_DISADVANTAGE = "battle-class-disadvantage";
        public const string BATTLE_CLASS_NEUTRAL = "battle-class-neutral";
        public const string DEFAULT_SHIELD_COLOR = "battle-ui-shields";
        public const string BATTLE_ACTIVE_ABILITY_STROKE = "battle-ui-active-ability-stroke";
        public const string BATTLE_INACTIVE_ABILITY_STROKE = "battle-ui-inactive-ability-stroke";

        public static class Labels
        {
            public const string ATTACK = "battle-label-attack";
            public const string BLOCKED = "battle-label-blocked";
            /// <summary>
            /// Written "cantact" without a hyphen inside, so the key can't be derived from the
            /// constant's name.
            /// </summary>
            public const string CANT_ACT = "battle-label-cantact";
            public const string CRITICAL = "battle-label-critical";
            /// <summary>
            /// Differs from Reward.DEFAULT in spite of the same name: "battle-label-default" here,
            /// "reward-default" there.
            /// </summary>
            public const string DEFAULT = "battle-label-default";
            public const string HEAL = "battle-label-heal";
            public const string SHIELD_ADDED = "battle-label-shield-added";
            public const string SHIELD_REMOVED = "battle-label-shield-removed";
            public const string NO_ACTIONS_LEFT = "battle-label-no-actions-left";
            public const string NOTHING_TO_DO = "battle-label-nothing-to-do";
            public const string EXTRA_TURN = "battle-label-extra-turn";
            /// <summary>
            /// A tooltip key like that of TEXT_DAMAGE, so a search for "battle-label-" misses it.
            /// </summary>
            public const string DAMAGE_MAGIC = "tooltip-damage-magic";
            public const string TERRIFIED = "battle-label-terrified";
            public const string STATUSES_REMOVED = "battle-label-statuses-removed";
            public const string DEBUFFS_REMOVED = "battle-label-debuffs-removed";
            public const string BUFFS_REMOVED = "battle-label-buffs-removed";
            public const string RESET_ABILITIES_COOLDOWN = "battle-label-reset-abilities-cooldown";
            public const string MAX_ABILITIES_COOLDOWN = "battle-label-max-abilities-cooldown";
            public const string FORCE_DEFAULT_ATTACK = "battle-label-force-default-attack";
            public const string REVIVE = "battle-label-revive";
            public const string BUFF_OVERSHADOWED = "battle-label-buff-overshadowed";
            public const string DEBUFF_OVERSHADOWED = "battle-label-debuff-overshadowed";
            public const string REFLECT_DAMAGE = "battle-label-reflect-damage";
            public const string CANNOT_BE_KILLED = "battle-label-cannot-be-killed";
            public const string REVIVE_BLOCKED = "battle-label-revive-blocked";
            public const string BUFF_EXTENDED = "battle-label-buff-extended";
            public const string DAMAGE_IMMUNITY = "battle-label-damage-immunity";
            public const string INCREASE_DURATION = "battle-label-increase-duration";
            public const string DECREASE_DURATION = "battle-label-decrease-duration";
            public const string REFLECT_DEBUFF = "battle-label-reflect-debuff";
            /// <summary>
            /// The key also contains "abilities", which the constant's name leaves out. Search for
            /// the value when the entry is renamed.
            /// </summary>
            public const string EXTENDED_COOLDOWN = "battle-label-extended-abilities-cooldown";
        }

        public static class HpBar
        {
            public const string BASE_ALLY = "battle-bar-hp-ally";
            public const string BASE_ENEMY = "battle-bar-hp-enemy";
            public const string PREDICT_GUARANTEED = "battle-bar-hp-predict-guaranteed";
            public const string PREDICT_POTENTIAL = "battle-bar-hp-predict-potential";
        }
    }

    /// <summary>
    /// The keys name the colour instead of the rating: LOW is red, MEDIUM yellow and HIGH green.
    /// The spelling "raiting" is part of them and has to match the library's entries, or the rating
    /// would appear in black.
    /// </summary>
    public static class Ratings
    {
        public const string NONE = "hero-raiting-none";
        public const string LOW = "hero-raiting-red";
        public const string MEDIUM = "hero-raiting-yellow";
        public const string HIGH = "hero-raiting-green";
    }

    public static class KingdomScene
    {
        public const string DEFAULT_STRUCTURE_BUBBLE_COLOR = "kingdom-collect-bubble-default";
        public const string SUMMON_SALE_EVENT_BANNER_COLOR = "kingdom-summon-sale-banner-color";
    }
}
