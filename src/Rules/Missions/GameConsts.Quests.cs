/*
 * Builds English mission sentences from amounts, levels, enums and optional filters. The public
 * methods each return one finished sentence and keep no state. They share private helpers that
 * choose between article and number, describe rank ranges, and wrap game terms in rich text with
 * sprites and links. Optional parts mostly bring their own spaces, so a part that is left out must
 * be an empty string and a changed part must keep its spacing.
 */
using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.GuildBosses;
using Game.Rewards;
using Infrastructure.Formatting;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class Quests
    {
        /// The English names of missions, for content authors. Players see the localized titles.
        public static class Progress
        {
            public const string CHANGE_USER_NAME = "Change your in game name", JOIN_OR_CREATE_GUILD = "Join or Create a Guild";
            public const string ANALYTICS_COMPLETED_GAME_SOURCE = "MissionCompleted", ANALYTICS_TOP_HUD_MISSION_COMPLETED_GAME_SOURCE = "TopHudMissionComplete";
            /// <summary>
            /// WIN_REWARD_TYPE_FROM_DUNGEONS compares its minimum level with this: 19 reads "Level
            /// 19 or higher", 20 just "Level 20".
            /// </summary>
            public const int MAX_DUNGEON_LEVEL = 20;

            const string OR_HIGHER = " or higher";

            /// <summary>
            /// The difficulty is printed by its enum member name, here and in the other sentences,
            /// so renaming a member changes the text.
            /// </summary>
            public static string CLEAR_STAGE_NAME(string stage, SagaDifficulty difficulty) => $"Clear Stage {stage} on {difficulty}";
            public static string EARN_3_STARS_ON_EPISODE(int episodeNumber, SagaDifficulty difficulty)
                => $"Earn 3 Stars on every Stage of Episode {episodeNumber} on {difficulty}";
            public static string EARN_STARS_IN_CAMPAIGN(int starsAmount, SagaDifficulty difficulty)
                => $"Earn {starsAmount} Stars in the Campaign on {difficulty}";
            public static string EARN_GOLD_IN_CAMPAIGN(int count) => $"Earn {count.ToGameString(From10K)} Gold in the Campaign";
            public static string COUNT_XP_TOMES_USED_NAME(int count) => $"Use {count} XP Tomes in the Altar of Souls";
            public static string COUNT_DEFEAT_ENEMIES_IN_THE_ARENA_NAME(int count) => $"Defeat {count} Enemies in the Arena";
            public static string COUNT_OPEN_ARENA_BARRELS_NAME(int count) => $"Open {count} {"Arena Barrel".FormatWithPluralS(count)}";
            public static string FIGHT_IN_THE_ARENA_NAME(int count) => $"Fight in the Arena {count} times";
            public static string REACH_ARENA_TIER(string romanNumeral) => $"Reach Arena Tier {romanNumeral}";
            public static string SUMMON_HERO_NAME(int count) => $"Summon {count} Heroes";
            /// <summary>
            /// For 1 hero of rank 5 this gives "Get a Rank 5 Hero", for 3 heroes "Get 3 Rank 5
            /// Heroes".
            /// </summary>
            public static string GET_HEROES_IN_RANK(int heroesAmount, int rank)
                => $"Get {Counted(heroesAmount, "a")} Rank {rank} {heroesAmount.Pluralize("Hero", "es")}";
            public static string COUNT_UPGRADE_ARTIFACT_TO_LEVEL(int amount, int level)
                => $"Upgrade {Counted(amount, "an")} {amount.Pluralize("Artifact")} to Level {level}";

            public static string UNLOCK_TALENT_TIER(int tier, int heroesAmount)
                => $"Unlock Tier {tier} Talent for {Counted(heroesAmount, "a")} {"Hero".FormatWithPluralS(heroesAmount, "es")}";

            public static string UPGRADE_ANY_PILLARS_OF_POWER_BONUS_TO_LEVEL(int level, int amount)
                => $"Upgrade {Counted(amount, "a")} Pillars of Power {amount.Pluralize("Bonus", "es")} to Level {level}";

            /// <summary>
            /// An amount of 1 means that any one dungeon will do; a larger amount, such as 3, asks
            /// for "3 different Accessories Dungeons".
            /// </summary>
            public static string REACH_ACCESSORIES_DUNGEONS_LEVEL(int dungeonAmount, int level)
                => $"Reach Level {level} in {(dungeonAmount == 1 ? "any Accessories Dungeon" : $"{dungeonAmount} different Accessories Dungeons")}";

            public static string UPGRADE_HEROES_TO_LEVEL(int heroesAmount, int level, ObjectRarity? rarity = null, CharacterRole? heroType = null)
            {
                // Each filter that is present ends with a space and a missing one adds nothing, so
                // 3 heroes to level 40 without filters gives "Upgrade 3 Heroes to Level 40".
                var kind = (rarity is null ? "" : $"{rarity} ") + (heroType is { } role ? $"{AddHeroType(role)} " : "");
                // The article follows the rarity, the first word after it when one is given, and
                // appears only for a single hero.
                return $"Upgrade {Counted(heroesAmount, AnOrAn($"{rarity}"))} {kind}{heroesAmount.Pluralize("Hero", "es")} to Level {level}";
            }

            public static string ASCEND_HERO_NAME(int heroesAmount, int ascensionLevel, CharacterClasses? characterClass = null)
            {
                // Here the space comes first, as the class stands directly after the amount. The
                // class name goes through Translate, unlike the sentence around it.
                var kind = characterClass is { } wanted ? $" {InlineSprites.ClassSpriteName(wanted)}{wanted.Translate()}" : "";
                return $"Ascend {Counted(heroesAmount, "a")}{kind} {"Hero".FormatWithPluralS(heroesAmount, "es")} to Ascension Level {ascensionLevel}";
            }

            /// <summary>
            /// The number of types decides the wording: with two or more, "one of each type of"
            /// precedes the linked names, which are joined by commas. The same number sets the
            /// plural of "Artifact".
            /// </summary>
            public static string WIN_ARTIFACT_SET_FROM_EPISODE(
                string? artifactSetName, int artifactSetId, IReadOnlyList<ArtifactType> artifactTypes, string stage, SagaDifficulty difficulty)
                => $"Win {(artifactTypes.Count > 1 ? "one of each type of " : "")}{string.Join(", ", artifactTypes.Select(AddArtifactType))} "
                    + $"{AddArtifactSetName(artifactSetName, artifactSetId)} "
                    + $"{"Artifact".FormatWithPluralS(artifactTypes.Count)} from clearing Stage {stage} on {difficulty}";

            /// <summary>
            /// Only the first type is named and later entries are ignored; an empty list leaves the
            /// type open.
            /// </summary>
            public static string WIN_ARTIFACT_WITH_STAT_FROM_STAGE(IReadOnlyList<ArtifactType> artifactTypes, CharacterStatType statType, string stage)
                => $"Win {(artifactTypes is [var first, ..] ? AddArtifactType(first) : " an")} "
                + $"Artifact with {AddPrimaryStat(statType)} as the Primary Stat from Stage {stage}";

            /// <summary>
            /// Works in two modes. With a reward, its name is used and the artifact type and ranks
            /// are ignored; without one, they describe the prize. For example, amount 3, no reward,
            /// set type Artifacts, minimum level 10 and no other filter gives "Win 3 Artifacts from
            /// Level 10 or higher of any Artifact Dungeon".
            /// </summary>
            public static string WIN_REWARD_TYPE_FROM_DUNGEONS(int amount, PlayerReward? reward, string? dungeonName, int? minLevel,
                ArtifactSetType artifactSetType, ArtifactType? artifactType = null, int? minRank = null, int? maxRank = null)
            {
                // The amount is printed separately in the final sentence, so other rewards use
                // their name without quantity. Each branch starts with a space because the prize
                // follows the amount directly.
                var prize = reward switch
                {
                    { rewardType: RewardType.Artifact } => " Artifact".FormatWithPluralS(amount),
                    { } other => $" {other.NameWithoutQuantity}",
                    null =>
                        $"{Ranks(minRank, maxRank)}{(artifactType is { } type ? $" {type.Translate()}" : "")} "
                            + $"{ArtifactTypeNameWithPlural(amount, artifactSetType)}",
                };
                var level = minLevel is null ? "" : $"Level {minLevel}{(minLevel < MAX_DUNGEON_LEVEL ? OR_HIGHER : "")} of ";
                // Serves only when no dungeon name is given. A reward leaves the kind of dungeon
                // open, while an artifact goal names the kind that fits its set type.
                var any = reward is not null ? "any Dungeon" : $"any {ArtifactTypeNameWithPlural(1, artifactSetType)} Dungeon";
                return $"Win {amount}{prize} from {level}{(string.IsNullOrEmpty(dungeonName) ? any : dungeonName)}";
            }

            /// <summary>
            /// The difficulty is ignored unless the flag is set. UltraNightmare gets no "or
            /// higher", the other difficulties do.
            /// </summary>
            public static string COUNT_GUILD_BOSS_DAMAGE(long damage, bool shouldIncludeDifficulty, GuildBossDifficulty difficulty)
                => $"Deal {damage.ToGameString()} damage to the Guild Boss"
                    + (shouldIncludeDifficulty ? $" on {difficulty}{(difficulty == GuildBossDifficulty.UltraNightmare ? "" : OR_HIGHER)} difficulty" : "");

            /// <summary>
            /// Only 1 becomes the article; other amounts, 0 included, are printed as digits.
            /// </summary>
            static string Counted(int amount, string article) => amount == 1 ? article : $"{amount}";

            /// <summary>
            /// The order of the cases matters: the last one can rely on max being present. A
            /// missing minimum then counts as 1, so (null, 4) gives "Rank 1-4", while (null, 1) and
            /// (1, 1) both give "Rank 1". A minimum alone reads "or higher" unless it has reached
            /// the highest rank.
            /// </summary>
            static string Ranks(int? min, int? max) => (min, max) switch
            {
                (null, null) => "",
                (_, null) => $" Rank {min}{(min < Artifacts.MAX_RANK ? OR_HIGHER : "")}",
                _ => (min ?? 1) == max ? $" Rank {max}" : $" Rank {min ?? 1}-{max}",
            };

            /// <summary>
            /// Any set type other than Artifacts is worded as an accessory, so a new enum member
            /// would be too.
            /// </summary>
            static string ArtifactTypeNameWithPlural(int amount, ArtifactSetType setType)
                => setType == ArtifactSetType.Artifacts ? amount.Pluralize("Artifact") : amount == 1 ? "Accessory" : "Accessories";

            static string AddUnderline(string text) => $"<u>{text}</u>";
            /// <summary>
            /// The link id joins kind and number: kind "artifactSet" with value 7 gives
            /// "artifactSet_7". Callers pass enum values as numbers, so renumbering an enum changes
            /// the ids.
            /// </summary>
            static string Link(string kind, int value, string text) => $"<link={kind}_{value}>{AddUnderline(text)}</link>";
            /// <summary>
            /// The sprite stays outside the link, so only the role's name is underlined.
            /// </summary>
            static string AddHeroType(CharacterRole role) => InlineSprites.RoleSpriteName(role) + Link("characterRole", (int)role, $"{role}");
            static string AddArtifactType(ArtifactType type) => Link("artifactType", (int)type, $"{type}");

            /// <summary>
            /// Without a name there is no text at all. An id below 1 leaves the name underlined but
            /// unlinked. The non-breaking space keeps the sprite and the first word of the name on
            /// the same line.
            /// </summary>
            static string AddArtifactSetName(string? name, int id) => string.IsNullOrEmpty(name)
                ? ""
                : $" {InlineSprites.ArtifactSetSpriteName(name)}\u00A0{(id < 1 ? AddUnderline($"{name} Set") : Link("artifactSet", id, $"{name} Set"))}";

            /// <summary>
            /// Shows the stat's short name, while the link carries its enum number.
            /// </summary>
            static string AddPrimaryStat(CharacterStatType stat)
                => InlineSprites.InlineFormat(InlineSprites.CharacterStatSpriteName(stat))
                    + Link("baseStat", (int)stat, Characters.CharacterCard.StatToShortString(stat));
        }
    }
}
