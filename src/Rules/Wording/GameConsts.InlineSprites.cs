/*
 * Turns game concepts such as stats, roles, factions and aura game modes into sprite markup that
 * can stand inside a text. The methods work out a sprite name from a table, a switch or a name
 * pattern and pass it to InlineFormat, which asks Drawing whether an icon exists before it builds
 * the tag. A missing icon is logged and gives null, so callers must cope with a text that has no
 * icon. Some members return just the name, which still has to go through InlineFormat.
 */
using Game.Battles.Auras;
using Game.Characters;
using Game.Characters.Statuses;
using Game.Rewards.Items;
using Game.StaticData;
using Game.StaticData.Colors;
using Game.StaticData.Tables;
using Infrastructure.Content;
using Infrastructure.Logging;

namespace Game.Wording;

public static partial class GameConsts
{
    /// Icons within texts.
    public static class InlineSprites
    {
        /// <summary>
        /// Maps a sprite name to its icon where the two names differ. Names without an entry follow
        /// the suffix rule in Drawing.
        /// </summary>
        static readonly IReadOnlyDictionary<string, string> drawings = ContentFileReader.Named<string>("looks/inline-sprites");
        /// <summary>
        /// The icons that exist, as a set because each InlineFormat call looks one up. The
        /// comparison is case-sensitive, so names in the tables below must match the content
        /// exactly.
        /// </summary>
        static readonly HashSet<string> icons = [.. ContentFileReader.Names("drawings/icons")];

        /// <summary>
        /// CharacterStatSpriteName reads this table with no fallback of its own, so a new stat
        /// needs an entry here.
        /// </summary>
        static readonly PerCharacterStatTypeData<string> stats = new()
        {
            { CharacterStatType.Attack, "Icon_Stats_attack" },
            { CharacterStatType.Defense, "Icon_Stats_Defence" },
            { CharacterStatType.CriticalDamage, "Icon_Stats_critical_damage" },
            { CharacterStatType.CriticalRate, "Icon_Stats_Critical_rate" },
            { CharacterStatType.BlockDamage, "Icon_Stats_Block_Damage" },
            { CharacterStatType.BlockRate, "Icon_Stats_Block_Rate" },
            { CharacterStatType.MovementRange, "Icon_Stats_Movement_Walk" },
            { CharacterStatType.SkillRange, "Icon_Stats_Attack_range" },
            { CharacterStatType.MaxHealth, "Icon_Stats_Health" },
            { CharacterStatType.Pierce, "Icon_Stats_Pierce" },
            { CharacterStatType.ShieldEfficiency, "Icon_Stats_Shield_Efficiency" },
        };

        /// <summary>
        /// The values are nullable because a mode may have no icon. AuraGameModeSprite then returns
        /// null without calling InlineFormat, so nothing is logged.
        /// </summary>
        static readonly PerAuraGameModeData<string?> auraGameModes = new()
        {
            { AuraGameModeCondition.Campaign, "TabBar-Icon-Battle" },
            { AuraGameModeCondition.Dungeons, "icon-Dungeons" },
            { AuraGameModeCondition.PhantomPortal, "Icon-Portal" },
            { AuraGameModeCondition.GuildBoss, "TabBar-Icon-Guild" },
            { AuraGameModeCondition.Vazovidi, "GetMore-Icon-MysteryIsland" },
            { AuraGameModeCondition.ArenaDef, "Icon-Arena-Defend" },
            { AuraGameModeCondition.ArenaAtk, "Icon-Arena-Attack" },
            { AuraGameModeCondition.ArenaAll, "Icon-Arena-All" },
        };

        public static string? HealingIcon => InlineFormat("Icon_Stats_Healing");
        /// <summary>
        /// Gives the complete markup in spite of its name, so the result must not be passed to
        /// InlineFormat again.
        /// </summary>
        public static string? HammerSpriteName => InlineFormat("Artifacts-Icon-Hammer");

        /// The markup for an icon within a text. Null if there is no such icon.
        public static string? InlineFormat(string spriteName, bool spacePrefix = true, string? colorString = null)
        {
            // The tag carries the name as it was passed in, not the icon name that Drawing found:
            // a name ending in "-Buff" keeps its ending. The leading space is part of the result
            // unless spacePrefix is false, so the icon can be appended directly to a word.
            if (Drawing(spriteName) is not null)
                return $"{(spacePrefix ? " " : "")}<sprite name=\"{spriteName}\"{(colorString is null ? "" : $" color={colorString}")}>";
            // The second text contains the sprite name too, so that different missing sprites are
            // told apart.
            VududuzLogger.LogReportedErrorOnce($"Inline sprite not found: {spriteName}", $"InlineSprites.InlineFormat - {spriteName}");
            return null;
        }

        /// Finds the icon of an inline sprite. The buff and the debuff variant of a status use the same icon. Null if there is no such icon.
        public static string? Drawing(string spriteName)
        {
            // An explicit mapping wins. Otherwise the suffix is removed, so "Poison-Debuff"
            // becomes "Poison". The order of the two replacements doesn't matter, since "-Debuff"
            // doesn't contain "-Buff".
            var name = drawings.GetValueOrDefault(spriteName) ?? spriteName.Replace("-Buff", "").Replace("-Debuff", "");
            // Mapped names are checked as well, so an entry in drawings that points to a missing
            // icon also gives null.
            return icons.Contains(name) ? name : null;
        }

        /// <summary>
        /// A null status or one without an icon name gives null and logs nothing. Otherwise the
        /// effect type becomes the suffix that Drawing removes again if the full name has no
        /// mapping.
        /// </summary>
        public static string? StatusSpriteName(CharacterStatusBaseData? status)
            => string.IsNullOrEmpty(status?.iconName) ? null : InlineFormat($"{status.iconName}-{status.EffectType}");

        /// <summary>
        /// The sprite name has the category before the type, the reverse of the tuple's order.
        /// </summary>
        public static string? SpriteForTalentItem((TalentItemType Type, CharacterRoleCategory Category) item, bool spacePrefix = true)
            => InlineFormat($"Talent-Item-{item.Category}-{item.Type}", spacePrefix);

        /// <summary>
        /// The enum member's name is part of the sprite name here and in the similar methods below,
        /// so renaming a member breaks its icon.
        /// </summary>
        public static string? FactionSpriteName(CharacterFaction faction) => InlineFormat($"CharacterInfo-Icon-Accessories-{faction}");
        public static string? ClassSpriteName(CharacterClasses characterClass) => InlineFormat($"CharacterInfo-Icon-Type-{characterClass}");
        public static string? RoleSpriteName(CharacterRole role)
            => InlineFormat(RoleSprite(role));

        /// The name of a role's icon, for use with InlineFormat.
        public static string RoleSprite(CharacterRole role)
            => role.ToCategory() is { } category ? $"CharacterInfo-Icon-{category}-{role}" : "CharacterInfo-Icon-Tank-Dragons";
        public static string? RoleCategorySpriteName(CharacterRoleCategory category) => InlineFormat($"CharacterInfo-Icon-{category}");
        /// <summary>
        /// Finds the set by its exact name. An unknown set gives null without a log entry, while a
        /// known set whose sprite has no icon is logged by InlineFormat.
        /// </summary>
        public static string? ArtifactSetSpriteName(string? setName)
            => DataLoader.gamesStaticData.ArtifactSets.FirstOrDefault(set => set.Name == setName) is { } set ? InlineFormat(set.Sprite) : null;
        /// <summary>
        /// Tints one white icon through the tag's color attribute, so no separate drawing per
        /// colour is needed.
        /// </summary>
        public static string? HeroIconSpriteName(string color) => InlineFormat("Icon-Hero-White", colorString: color);
        /// <summary>
        /// Cuts the last two characters off the colour's text: "11223344" would become "112233". A
        /// text of fewer than two characters would throw.
        /// </summary>
        public static string? HeroRarityIcon(ObjectRarity rarity, IColorsLibrary colors)
            => HeroIconSpriteName(colors.ColorForRarity(rarity).ToString()[..^2]);

        public static string? AuraGameModeSprite(AuraGameModeCondition gameMode) => AuraGameModeSpriteName(gameMode) is { } name ? InlineFormat(name) : null;

        /// The name of the icon for the game mode in which an aura works, for use with InlineFormat. An aura is a bonus for the party. Null if it works in
        /// all battles.
        public static string? AuraGameModeSpriteName(AuraGameModeCondition gameMode) => auraGameModes[gameMode];

        /// The name of an icon within texts, for use with InlineFormat.
        public static string SpriteName(GenericInlineTextSpriteType type) => type switch
        {
            GenericInlineTextSpriteType.Power => "Icon_Stats_Power",
            GenericInlineTextSpriteType.Xp => "Icon_Stats_XP",
            GenericInlineTextSpriteType.Damage => "Icon_Stats_DirectDamage",
            GenericInlineTextSpriteType.Shield => "Battle-Shield-Icons-Yellow",
            GenericInlineTextSpriteType.StarGold => "Icon-Star-Gold",
            GenericInlineTextSpriteType.StarPurple => "Icon-Star-Purple",
            GenericInlineTextSpriteType.StarBlitz => "Icon-Star-Blitz",
            GenericInlineTextSpriteType.GoldCoin => "icon_gold_coin",
            GenericInlineTextSpriteType.Wood => "icon_wood",
            _ => "icon_iron",
        };

        /// The name of the icon for a character stat, for use with InlineFormat. Null if the modifier isn't a character stat.
        public static string? BaseStatSpriteName(ModifierType modifier) => modifier.ToStatType() is { } stat ? CharacterStatSpriteName(stat) : null;

        /// <summary>
        /// Gives the bare name without checking that the icon exists. That happens when the name
        /// reaches InlineFormat.
        /// </summary>
        public static string CharacterStatSpriteName(CharacterStatType stat) => stats[stat];
    }

    /// <summary>
    /// Null if the icon is missing, which adds nothing when the result is interpolated or
    /// concatenated into a text.
    /// </summary>
    public static string? ToInlineSprite(this GenericInlineTextSpriteType type, bool spacePrefix = true)
        => InlineSprites.InlineFormat(InlineSprites.SpriteName(type), spacePrefix);
}
