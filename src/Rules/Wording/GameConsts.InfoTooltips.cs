/*
 * Builds the titles and descriptions of tooltips for stats, classes, factions, roles, artifacts,
 * boss types and stage stars. Most methods choose a translation key, by a switch or by putting an
 * enum name into it, and fill in sprites, links and styled names. The sprite properties may be
 * null, so they are replaced by an empty string where they are passed as placeholders. The private
 * helpers at the end provide the stat sprites, numbers and class names that the public members
 * share.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Missions;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using static Game.Wording.EnumDisplayNameExtensions;
using static Game.Wording.GameConsts.InlineSprites;
using static Game.Wording.GenericInlineTextSpriteType;

namespace Game.Wording;

public static partial class GameConsts
{
    /// The texts of tooltips for keywords. Many of them contain links to further tooltips.
    public static partial class InfoTooltips
    {
        /// <summary>
        /// A fixed string that is not translated, unlike the titles below it.
        /// </summary>
        public const string SHIELD = "Shield";
        public static string HIGH_GROUND => "Battle.Tile.HighGroundTitle".Translate();
        public static string HIGH_GROUND_DESCRIPTION => "Battle.Tile.HighGroundDesc".Translate();
        public static string BLOCK_SIGHT => "Battle.Tile.BlocksSightTitle".Translate();
        public static string BLOCK_SIGHT_DESCRIPTION => "Battle.Tile.BlocksSightDesc".Translate();

        public static string? DamageSprite => Damage.ToInlineSprite();
        public static string? ShieldSprite => Shield.ToInlineSprite();
        public static string? DefenceSprite => Stat(CharacterStatType.Defense);
        public static string? PierceSprite => Stat(CharacterStatType.Pierce);
        public static string? AtkSprite => Stat(CharacterStatType.Attack);

        /// <summary>
        /// The sprite stands inside the link, so that it belongs to the clickable area together
        /// with the word. A null sprite simply adds nothing to the interpolated string.
        /// </summary>
        public static string DamageLink
            => $"<link=damage_direct>{DamageSprite}<style=TooltipLink><color=colorlib:tooltip-damage-direct>"
            + $"{"General.Damage".Translate()}</style></link></color>";

        /// <summary>
        /// Uses the kind "baseStat" with the stat itself as the target, and shows the translated
        /// name along with the stat's sprite.
        /// </summary>
        public static string ShieldEfficiencyLink => TooltipLink.To("baseStat", CharacterStatType.ShieldEfficiency,
            "HeroCard.Stat.ShieldEfficiency".Translate(), Stat(CharacterStatType.ShieldEfficiency));

        public static string YouHave => "Consumables.Tooltip.YouHave".Translate().With(':');

        /// <summary>
        /// Each of the four classes has its own placeholder, filled with sprite and styled name. A
        /// further class would need both a placeholder here and a change in the translations.
        /// </summary>
        public static string CLASS_DIAGRAM_DESCRIPTION => "HeroCard.ClassDiagramDescription".Translate(
            ("ATK", "HeroCard.ShortStat.Atk".Translate()), ("AtkSprite", AtkSprite ?? ""),
            ("ClassForce", Name(CharacterClasses.Force)), ("ClassWisdom", Name(CharacterClasses.Wisdom)),
            ("ClassFaith", Name(CharacterClasses.Faith)), ("ClassValor", Name(CharacterClasses.Valor)));

        public static string DAMAGE_DESCRIPTION
            => "HeroCard.DamageSecondaryTooltipDescription".Translate(("DamageSprite", DamageSprite ?? ""), ("DefenceSprite", DefenceSprite ?? ""));

        /// <summary>
        /// Contains two links, so this tooltip can lead on to those for direct damage and shield
        /// efficiency.
        /// </summary>
        public static string SHIELD_DESCRIPTION => "HeroCard.ShieldDescription".Translate(
            ("DamageLink", DamageLink), ("ShieldEfficiencyLink", ShieldEfficiencyLink), ("ShieldSprite", ShieldSprite ?? ""));

        /// <summary>
        /// The last arm serves shield efficiency but also catches every stat not listed. A new stat
        /// would therefore show that title without any error until it gets an arm of its own.
        /// </summary>
        public static string StatTooltipTitle(CharacterStatType stat) => (stat switch
        {
            CharacterStatType.Attack => "HeroCard.Stat.Attack",
            CharacterStatType.Defense => "HeroCard.Stat.Defense",
            CharacterStatType.MaxHealth => "HeroCard.Stat.Hp",
            CharacterStatType.CriticalDamage => "HeroCard.Stat.CriticalDamangeLong",
            CharacterStatType.CriticalRate => "HeroCard.Stat.CriticalRateLong",
            CharacterStatType.BlockDamage => "HeroCard.Stat.BlockDamageLong",
            CharacterStatType.BlockRate => "HeroCard.Stat.BlockRateLong",
            CharacterStatType.MovementRange => "HeroCard.Stat.Movement",
            CharacterStatType.SkillRange => "HeroCard.Stat.SkillRagne",
            CharacterStatType.Pierce => "HeroCard.Stat.Pierce",
            _ => "HeroCard.Stat.ShieldEfficiency",
        }).Translate();

        /// <summary>
        /// The damage link and the pierce sprite are passed for every stat, whichever description
        /// is chosen, so a translation may use them freely. The dragon flag changes only the text
        /// for attack. As with the titles, an unlisted stat falls back to shield efficiency.
        /// </summary>
        public static string StatTooltipDescription(CharacterStatType stat, bool isDragon = false) => (stat switch
        {
            CharacterStatType.Attack => isDragon ? "HeroCard.Dragon.AttackDescription" : "HeroCard.AttackDescription",
            CharacterStatType.Defense => "HeroCard.DefenseDescription",
            CharacterStatType.MaxHealth => "HeroCard.HealthDescription",
            CharacterStatType.CriticalDamage => "HeroCard.CriticalDamageDescription",
            CharacterStatType.CriticalRate => "HeroCard.CriticalRateDescription",
            CharacterStatType.BlockDamage => "HeroCard.BlockDamageDescription",
            CharacterStatType.BlockRate => "HeroCard.BlockRateDescription",
            CharacterStatType.MovementRange => "HeroCard.MovementDescription",
            CharacterStatType.SkillRange => "HeroCard.AbilityRangeDescription",
            CharacterStatType.Pierce => "HeroCard.PierceDescription",
            _ => "HeroCard.ShieldEfficiencyDescription",
        }).Translate(("DamageLink", DamageLink), ("PierceSprite", PierceSprite ?? ""));

        /// <summary>
        /// The maximum comes first in the parameters but second in the text: a call with 900 and
        /// 250 shows 250/900. Both are int, so swapped arguments would not be noticed by the
        /// compiler.
        /// </summary>
        public static string GetHealthDescription(int characterMaxHealth, int characterCurrHealth)
            => $"{Written(characterCurrHealth)}/{Written(characterMaxHealth)}\n\n{StatTooltipDescription(CharacterStatType.MaxHealth)}";

        /// <summary>
        /// The enum name becomes part of the key, so a new or renamed movement type needs a
        /// matching translation. The same holds for the role texts below.
        /// </summary>
        public static string GetMovementTypeDescription(CharacterMoveType movementType) => $"HeroCard.Stat.{Existing(movementType)}Range".Translate();
        public static string CHARACTER_ROLE_DESCRIPTION(CharacterRole role) => $"HeroCard.RoleDescription.{Existing(role)}".Translate();
        public static string PluralizeRole(CharacterRole role) => $"Role.Plural.{Existing(role)}".Translate();
        public static string ClassTooltipDescription(CharacterClasses characterClass)
            => $"HeroCard.Class.{characterClass}.Description".TranslateFor(characterClass);
        public static string FactionTooltipDescription(CharacterFaction faction) => $"HeroCard.Faction.{faction}.Description".TranslateFor(faction);

        public static string FactionGroupDescription(CharacterFaction faction) => "HeroCard.FactionTooltip.GroupDescription".Translate(
            ("faction", faction.Translate()), ("factionGroup", faction.ToFactionGroup().Translate()));

        /// <summary>
        /// The group paragraph is added only for factions of heroes; others get just their own
        /// description, with no trailing blank lines.
        /// </summary>
        public static string FactionDescriptionWithGroup(CharacterFaction faction)
            => FactionTooltipDescription(faction) + (faction.IsHeroesFaction() ? $"\n\n{FactionGroupDescription(faction)}" : "");

        /// <summary>
        /// Puts the class and role description first, then a sentence with the role and the pierce
        /// value. That value comes from the character's base data, so it is the base figure for the
        /// character.
        /// </summary>
        public static string CharacterClassDescriptionTooltip(ICharacter character)
            => $"{CHARACTER_CLASS_DESCRIPTION(character.ClassId, character.Role, character.IsDragon, character.Faction)}\n\n"
                + "HeroCard.CharacterDescTooltipFull".Translate(
                ("characterRole", RoleSpriteName(character.Role) + character.Role.Translate()),
                ("pierceRatio", $"{character.BaseData.Pierce}".InPercent()), ("pierceSprite", PierceSprite ?? ""));

        /// Describes the advantages of the class and the purpose of the role.
        public static string CHARACTER_CLASS_DESCRIPTION(CharacterClasses characterClass, CharacterRole role, bool isDragon, CharacterFaction faction)
        {
            // The two suffixes combine to four keys: a Valor dragon uses
            // HeroCard.ClassDescTooltipValorDragon, a Force hero plain HeroCard.ClassDescTooltip.
            // All four must exist in the translations.
            var key = $"HeroCard.ClassDescTooltip{(characterClass == CharacterClasses.Valor ? "Valor" : "")}{(isDragon ? "Dragon" : "")}";
            var classes = key.Translate(
                ("mainClass", Name(characterClass)),
                ("strongClass", Name(Related(characterClass, CharacterClassRelation.Advantage))),
                ("weakClass", Name(Related(characterClass, CharacterClassRelation.Disadvantage))));
            // The role matters only for characters that are not dragons. A dragon gets one of two
            // fixed texts, depending on whether it belongs to the Dragons faction or to another
            // one.
            var roleDescription = !isDragon ? CHARACTER_ROLE_DESCRIPTION(role)
                : (faction == CharacterFaction.Dragons ? "HeroCard.RoleDescription.Dragon" : "HeroCard.RoleDescription.DragonFriendly").Translate();
            return $"{classes}\n\n{roleDescription}";
        }

        public static string ARTIFACT_TYPE(ArtifactType artifactType) => "Consumables.ArtifactWithType".Translate(("artifactType", artifactType.Translate()));

        /// <summary>
        /// Relies on the order of the enum: Ring and all types after it count as accessories, those
        /// before it as artifacts. A new type must be inserted on the correct side of Ring.
        /// </summary>
        public static string ArtifactTypeTooltipDescription(ArtifactType artifactType) => "Consumables.ArtifactType.Desc".Translate(
            ("setType", (artifactType >= ArtifactType.Ring ? "Consumables.Accessories.Name" : "Consumables.Artifacts.Name").Translate()));

        /// <summary>
        /// Fewer than 2 pieces do not make a set, so 0 and 1 give an empty text.
        /// </summary>
        public static string SetOfCount(int pieceCount) => pieceCount < 2 ? "" : "HeroCard.Artifacts.SetOfCount".Translate(("pieceCount", pieceCount));
        public static string SetCountDescription(int setCount) => "HeroCard.Artifacts.SetsOfCountDescription".Translate(("setCount", setCount));

        /// The title and the text of the tooltip for a type of boss. Null for dragons, which need no explanation.
        public static (string Title, string Description)? BossTypeTooltipData(BossType bossType) => bossType switch
        {
            BossType.CampaignBosses => ("Quests.BossTypeTooltip.Regular.Title".Translate(), "Quests.BossTypeTooltip.Regular.Desc".Translate()),
            BossType.LargeSizedBosses => ("Quests.BossTypeTooltip.Large.Title".Translate(), "Quests.BossTypeTooltip.Large.Desc".Translate()),
            BossType.MysteryIsland => ("Quests.BossTypeTooltip.MysteryIsland.Title".Translate(), "Quests.BossTypeTooltip.MysteryIsland.Desc".Translate()),
            BossType.Dragons => null,
            _ => throw new ArgumentOutOfRangeException(nameof(bossType), bossType, null),
        };

        /// Describes how each star of a stage is earned. maxTurns is the number of turns within which the player must win for a blitz victory. Null if the
        /// stage has none.
        public static string BATTLE_STAGE_VICTORY_STARS_DESCRIPTION(int? maxTurns)
        {
            // The blank line belongs to the optional part, so a stage without a limit leaves no
            // gap in the text. A limit of 0 is not null and would still be shown.
            var turns = maxTurns is not { } most ? ""
                : "\n\n" + "Campaign.BattleStageMaxTurnsText".Translate(("maxTurns", most), ("ThreeBlitzStars", Blitz.THREE_BLITZ_STARS));
            return "Campaign.BattleStageVictoryStarsDescription".Translate(
                ("StarSprite", StarGold.ToInlineSprite(spacePrefix: false) ?? ""), ("MaxTurnsText", turns));
        }

        /// <summary>
        /// May return null, which is why callers that need a placeholder value add a fallback.
        /// </summary>
        static string? Stat(CharacterStatType stat) => InlineFormat(CharacterStatSpriteName(stat));
        static string Written(int number) => number.InFull();

        /// <summary>
        /// The style is looked up by the enum name, which stays the same in each language; only the
        /// visible name is translated and put into capitals.
        /// </summary>
        static string Name(CharacterClasses characterClass)
            => $"{ClassSpriteName(characterClass)}<style=\"{characterClass}\">{characterClass.Translate().InCapitals()}</style>";

        /// <summary>
        /// Returns the first class, in the order of VALUES, to which the given class stands in this
        /// relation. If none matches, FirstOrDefault gives the enum value 0 and not null, so a
        /// caller cannot tell that apart from a real match.
        /// </summary>
        static CharacterClasses Related(CharacterClasses characterClass, CharacterClassRelation relation)
            => CharacterClassesExtensions.VALUES.FirstOrDefault(other => characterClass.RelationTo(other) == relation);
    }
}
