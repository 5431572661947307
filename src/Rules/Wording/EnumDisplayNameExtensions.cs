/*
 * Gives the display names of enum values, mostly by building a localization key from the member's
 * name, so a renamed member needs a renamed key. Undefined values are treated in three ways:
 * Existing throws, TranslateFor reports them and returns a substitute, and the remaining methods
 * look up the key unchecked. Some names can also get an icon, a tooltip link or both, which is off
 * by default; for factions, classes and roles this goes through Name.
 */
using System.Runtime.CompilerServices;
using Game.Artifacts;
using Game.Battles.Auras;
using Game.Campaign;
using Game.Characters;
using Game.Characters.Statuses;
using Game.Dungeons;
using Game.GuildBosses;
using Game.Missions;
using Game.Passes;
using Game.Players.Energy;
using Game.Rewards.Items;
using Game.StaticData;
using Game.StaticData.Colors;
using Game.Summons;
using Infrastructure.Enums;
using Infrastructure.Localization;
using Sprites = Game.Wording.GameConsts.InlineSprites;

namespace Game.Wording;

/// <summary>
/// An undefined enum value is formatted as its number, so without a check it would silently end up
/// in a key, for example as "Difficulty.99".
/// </summary>
public static class EnumDisplayNameExtensions
{
    /// <summary>
    /// Throws for an undefined difficulty before any key is looked up.
    /// </summary>
    public static string Translate(this SagaDifficulty difficulty) => $"Difficulty.{Existing(difficulty)}".Translate();
    /// <summary>
    /// Shares the "Difficulty." prefix with the saga difficulties, so members with equal names
    /// share one text. An undefined value gives an empty string instead of an exception.
    /// </summary>
    public static string Translate(this GuildBossDifficulty difficulty) => $"Difficulty.{difficulty}".TranslateFor(difficulty);
    /// <summary>
    /// Every value except the daily one selects the weekly key, even an undefined one, but
    /// TranslateFor checks the value itself and then doesn't use that key.
    /// </summary>
    public static string Translate(this GuildBossCategory category)
        => (category == GuildBossCategory.DailyGuildBoss ? "GuildBoss.Daily" : "GuildBoss.Weekly").TranslateFor(category);
    public static string Translate(this FactionGroup group) => $"FactionGroup.{group}.Name".Translate();
    /// <summary>
    /// An unknown pass is shown under the general battle pass name. That substitute is translated
    /// on each call, even when it isn't needed.
    /// </summary>
    public static string Translate(this PassType pass) => $"{pass}.Name".TranslateFor(pass, instead: "BattlePass.Name".Translate());
    public static string Translate(this DragonFoodColor color) => $"DragonFood.Color.{color}".Translate();
    /// <summary>
    /// Shown as a level, not by a name of its own. The enum's number is raised by one, so the value
    /// 0 reads as level 1.
    /// </summary>
    public static string Translate(this DragonFoodSize size) => $"{"LevelShort".Translate()} {(int)size + 1}";
    public static string Translate(this PotionClass potionClass) => $"PotionClass.{potionClass}".Translate();
    public static string Translate(this PotionType potionType) => $"Quests.PotionType.{potionType}".TranslateFor(potionType);
    /// <summary>
    /// There is no dot between "Category" and the member's name in this key, unlike in most others.
    /// </summary>
    public static string Translate(this RovuvodeCategory category) => $"RovuvodeScreen.Category{Existing(category)}".Translate();
    public static string Translate(this TalentItemType talentType) => $"Consumables.TalentType.{Existing(talentType)}".Translate();
    /// <summary>
    /// Ability texts also use this name in lower case in the middle of a sentence, see
    /// AbilityDesc.Action.
    /// </summary>
    public static string Translate(this CharacterStatusBaseData.StatusEffectType effectType) => $"Abilities.{effectType}".TranslateFor(effectType);
    public static string TranslateWithThisPrefix(this DayOfWeek dayOfWeek) => $"ThisDay.{Existing(dayOfWeek)}".Translate();

    /// <summary>
    /// The link identifies the type by its number, so renumbering the enum changes the link
    /// targets.
    /// </summary>
    public static string Translate(this BossType bossType, bool wrapWithLink = false)
    {
        var name = $"Quests.BossType.{bossType}".TranslateFor(bossType);
        return wrapWithLink ? TooltipLink.To("bossType", (int)bossType, name) : name;
    }

    public static string Translate(this ArtifactType artifactType, bool wrapWithLink = false)
    {
        // The check comes before the link is made, so an undefined type throws with or without the
        // link.
        var name = $"ArtifactType.{Existing(artifactType)}".Translate();
        return wrapWithLink ? TooltipLink.To("artifactType", (int)artifactType, name) : name;
    }

    /// The plural of the type's name. Boots and gauntlets are already plural.
    public static string PluralDisplayName(this ArtifactType type)
        => type is ArtifactType.Gauntlets or ArtifactType.Boots or ArtifactType.RandomArtifact ? type.Translate() : $"ArtifactType.{type}s".Translate();

    /// <summary>
    /// The icon function is handed over uncalled, so Name can skip it when a plain name is wanted.
    /// </summary>
    public static string Translate(this CharacterFaction faction, bool wrapWithIconAndLink = false)
        => Name($"Faction.{faction}".Translate(), faction, wrapWithIconAndLink, "faction", Sprites.FactionSpriteName);

    public static string Translate(this CharacterClasses characterClass, bool wrapWithIconAndLink = false)
        => Name($"Class.{characterClass}".Translate(), characterClass, wrapWithIconAndLink, "class", Sprites.ClassSpriteName);

    /// <summary>
    /// The link kind is "characterRole", the same as in TranslateGroup, so both names lead to the
    /// same kind of tooltip.
    /// </summary>
    public static string Translate(this CharacterRole role, bool wrapWithIconAndLink = false)
        => Name($"Role.{role}".Translate(), role, wrapWithIconAndLink, "characterRole", Sprites.RoleSpriteName);

    /// The name for all characters with this role. In English, it is the same as that of the role.
    public static string TranslateGroup(this CharacterRole role, bool wrapWithIconAndLink = false) => Name(
        Texts.Language == GameLanguages.English ? role.Translate() : GameConsts.InfoTooltips.PluralizeRole(role),
        role, wrapWithIconAndLink, "characterRole", Sprites.RoleSpriteName);

    /// <summary>
    /// Without the icon the left side is null, which string concatenation treats as empty.
    /// </summary>
    public static string Translate(this CharacterRoleCategory category, bool prefixWithIcon = false)
        => (prefixWithIcon ? Sprites.RoleCategorySpriteName(category) : null) + $"CharacterRoleCategory.{category}".Translate();

    /// The localized name of a rarity. With iconColors, an icon in the colour of the rarity precedes it.
    public static string Translate(this ObjectRarity rarity, IColorsLibrary? iconColors = null)
        => (iconColors is null ? null : Sprites.HeroRarityIcon(rarity, iconColors)) + $"Rarity.{rarity}".Translate();

    /// <summary>
    /// Adds at most an icon, no link.
    /// </summary>
    public static string Translate(this AuraGameModeCondition gameMode, bool prefixWithIcon = false)
        => (prefixWithIcon ? Sprites.AuraGameModeSprite(gameMode) : null) + $"AuraGameModeCondition.{gameMode}".Translate();

    /// <summary>
    /// An undefined type is reported and gives an empty name.
    /// </summary>
    public static string Translate(this IPlayerEnergyManager.EnergyType energyType) => $"EnergyType.{energyType}".TranslateFor(energyType);

    /// The name of the item with which the player pays for a summon. The seasonal currency has no item and gets a general name.
    public static string Translate(this SummonCurrency currency)
        => DataLoader.GetAnyInventoryItemData(PurchaseableItemTypes.Collectible, Existing(currency).ToItemId())?.LocalizedName
            ?? "SummonCurrency.Seasonal".Translate();

    /// Translates an enum value that may be invalid, for example from a server. Invalid values are reported and replaced by `instead`.
    internal static string TranslateFor<T>(this string key, T value, string instead = "") where T : struct, Enum
        => Enum.IsDefined(value) ? key.Translate() : SwitchCaseUtils.UnhandledEnumValue(value, instead);

    /// Returns the enum value, or throws if it isn't defined.
    internal static T Existing<T>(T value, [CallerArgumentExpression(nameof(value))] string? name = null) where T : struct, Enum
        => Enum.IsDefined(value) ? value : throw new ArgumentOutOfRangeException(name, value, null);

    /// <summary>
    /// The unwrapped name is returned as it is, without calling `icon`. An icon function may return
    /// null, in which case the link stands alone. The link receives the enum value itself, not its
    /// number as for boss and artifact types.
    /// </summary>
    static string Name<T>(string name, T value, bool isWrapped, string kind, Func<T, string?> icon) where T : struct, Enum
        => isWrapped ? icon(value) + TooltipLink.To(kind, value, name) : name;
}
