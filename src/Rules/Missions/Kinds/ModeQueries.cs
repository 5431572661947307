/*
 * Missions that query the player's current standing in dungeons, arenas, guilds and exploration,
 * or whether a name was chosen. Most conditions give 1 when met and 0 otherwise; the accessory
 * dungeon and exploration missions return a count instead. Nothing is stored apart from the cached
 * SubdivisionId, so each call reflects what the managers report at that moment. Some managers are
 * optional, and without them the condition is simply not met.
 */
using System.Text.RegularExpressions;
using Game.Arena;
using Game.CloudSaves.Linking;
using Game.Dungeons;
using Game.Explore;
using Game.GuildBosses;
using Game.Identity;
using Game.Missions.Templates;
using Game.Players;
using Game.StaticData;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Missions.Kinds;

/// <summary>
/// Requires a number of accessory dungeons in which the player has reached a certain level.
/// </summary>
public sealed class QueryMissionReachAccessoryDungeonLevel(MissionDto definition, IRovuvodeProgressManager? dungeons = null)
    : Mission(definition), IQueryMission
{
    public override string SubdivisionId => field ??= $"{dto.level}-{FirstTarget}";

    protected override IEnumerable<PlaceholderValue> NameValues => [("Level", dto.level), ("Amount", FirstTarget), ("Difficulty", dto.difficulty.Translate())];

    /// <summary>
    /// Goes through all dungeon types and keeps those of the accessory category. GetRovuvodeLevel
    /// is one lower than the mission's numbering, so a required level of 10 is met by 9. The count
    /// is limited to the target.
    /// </summary>
    public int QueryCondition() => dungeons is null ? 0 : Math.Min(FirstTarget, Enum.GetValues<RovuvodeType>()
        .Count(type => type.ToCategory() == RovuvodeCategory.Accessories && dungeons.GetRovuvodeLevel(type, dto.difficulty) + 1 >= dto.level));
}

public sealed class QueryReachSpecificDungeonLevelMission(MissionDto definition, IRovuvodeProgressManager? dungeons = null, IDungeonNameProvider? names = null)
    : Mission(definition), IQueryMission, IRovuvodeTypeProvider
{
    public RovuvodeType RovuvodeType => dto.dungeonType;

    public override string SubdivisionId => field ??= $"{dto.level}-{RovuvodeType}";

    protected override IEnumerable<PlaceholderValue> NameValues => [("level", dto.level), ("dungeonName", names?.NameOf(RovuvodeType) ?? "")];

    /// <summary>
    /// The level is looked up on the enum's default difficulty, not on dto.difficulty. Without a
    /// progress manager the left side is null, and comparing null with &gt;= is false, so the
    /// result is 0.
    /// </summary>
    public int QueryCondition() => dungeons?.GetRovuvodeLevel(RovuvodeType, default) + 1 >= dto.level ? 1 : 0;
}

public sealed class QueryUnlockPhantomQuickBattle(MissionDto definition, IRovuvodeProgressManager? dungeons = null) : Mission(definition), IQueryMission
{
    public override string SubdivisionId => field ??= $"{dto.dungeonType}-{dto.minDungeonLevel}-{dto.difficulty}";

    protected override IEnumerable<PlaceholderValue> NameValues => [("Level", dto.minDungeonLevel)];

    /// <summary>
    /// minDungeonLevel is counted from 1 but the lookup expects an index from 0, hence the
    /// subtraction. Level 10 is looked up as 9.
    /// </summary>
    public int QueryCondition() => dungeons?.IsLevelBlitzed(dto.dungeonType, dto.minDungeonLevel - 1, dto.difficulty) == true ? 1 : 0;
}

public sealed class QueryMissionReachArenaTier(MissionDto definition, IRuzOriManager arena) : Mission(definition), IQueryMission
{
    /// <summary>
    /// Without a current tier the comparison yields null, which isn't equal to true, so the result
    /// is 0.
    /// </summary>
    public int QueryCondition() => arena.CurrentTier?.Type.IsAtLeast(dto.tierType) == true ? 1 : 0;
}

public sealed class QueryReachRaidsArenaTier(MissionDto definition, ITowersArenaStatsService arena) : Mission(definition), IQueryMission
{
    public override string SubdivisionId => $"{dto.tierType}";

    public int QueryCondition() => arena.CurrentTier?.Type.IsAtLeast(dto.tierType) == true ? 1 : 0;
}

/// Completed when the player has won a guild boss's best chest once, which unlocks instant battles against this boss.
public sealed class QueryGuildBossQuickBattleUnlocked(MissionDto definition, ILocalPlayerProvider localPlayerProvider, GuildBossesDataObject bosses)
    : Mission(definition), IQueryMission
{
    public override string SubdivisionId => field ??= $"{dto.guildBossCategory}-{dto.guildBossType}-{dto.guildBossDifficulty}";

    protected override IEnumerable<PlaceholderValue> NameValues => [];

    /// <summary>
    /// Only the last entry of the reward list matters, and its required damage must be above 0. An
    /// empty or missing list doesn't match the pattern and gives 0. If the last reward needs 5000
    /// damage, a best hit of 4999 gives 0 and 5000 gives 1. Without a local player the comparison
    /// is with null and therefore false.
    /// </summary>
    public int QueryCondition() =>
        bosses.bossesData[dto.guildBossType]?.difficultyData[dto.guildBossDifficulty]?.rewards is [.., { requiredDamage: > 0 and var damage }]
        && localPlayerProvider.LocalPlayer?.data.GetMaxDamageForGuildDifficulty(dto.guildBossCategory,
            dto.guildBossType, dto.guildBossDifficulty) >= damage ? 1 : 0;
}

public sealed class QueryMissionJoinOrCreateGuild(MissionDto definition, ILocalArenaPlayerProvider arenaPlayers) : Mission(definition), IQueryMission
{
    public int QueryCondition() => arenaPlayers.LocalArenaPlayer?.HasGuild == true ? 1 : 0;
}

/// Completed when the player has chosen a name. The default name consists of a hero's name and a number.
public sealed class QueryMissionChangeUserName(MissionDto definition,
    ILocalPlayerProvider localPlayerProvider, ICloudLinkProvider link, IGameStaticDataContainer content)
    : Mission(definition), IQueryMission
{
    /// <summary>
    /// Any one of three signs is enough: a recorded name change, enabled cloud sync, or a non-empty
    /// name that doesn't look generated. The name test comes last, so the search through all heroes
    /// only runs if the first two fail. Without a local player the result is 0.
    /// </summary>
    public int QueryCondition() => localPlayerProvider.LocalPlayer?.data is { } data
        && (data.nameChanges > 0 || link.IsCloudSyncEnabled || data.name is { Length: > 0 } name && !IsGenerated(name)) ? 1 : 0;

    /// <summary>
    /// For a hero displayed as "Mira", "Mira 42" is recognized as generated, but "Mira" alone
    /// isn't, because a space and a digit must follow. Escaping keeps characters with a special
    /// meaning in patterns literal.
    /// </summary>
    bool IsGenerated(string name) =>
        content.CharactersBaseData.InitializedCharactersBaseDatas.Any(hero => Regex.IsMatch(name, $@"{Regex.Escape(hero.displayName)} \d+"));
}

public sealed class QueryMissionExploreGeneric(MissionDto definition, IExploreMissionManager? steps = null) : Mission(definition), IQueryMission
{
    /// <summary>
    /// Doesn't affect QueryCondition, which counts completed steps in whatever order they were
    /// done.
    /// </summary>
    public bool ShouldBeDoneByOrder => dto.flag;

    public override string SubdivisionId => field ??= string.Join(",", dto.uniqueIds);

    /// <summary>
    /// Progress is the number of listed steps that are completed: with four ids of which three are
    /// done, it is 3.
    /// </summary>
    public int QueryCondition() => dto.uniqueIds.Count(IsDone);

    public bool IsContainingUniqueId(string id) => dto.uniqueIds.Contains(id);

    /// The id of the first step of this mission that isn't completed yet. Null if all are completed.
    public string? GetPrimaryUniqueId() => dto.uniqueIds.FirstOrDefault(id => !IsDone(id));

    /// <summary>
    /// Without a step manager no step counts as done, so GetPrimaryUniqueId then returns the first
    /// id.
    /// </summary>
    bool IsDone(string id) => steps?.HasCompletedStep(id) == true;
}
