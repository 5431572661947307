/*
 * Checks the authored missions against the campaign, the kingdom, the texts and the icons, and
 * describes each mistake in a line of text. Mistakes runs CheckMission on each definition by
 * itself, then CheckList on the lists of quests and CheckTrack on the Path and the errands,
 * because a mission can be right alone but wrong beside its neighbours. The flags in
 * MissionTypeRegistry decide which types belong in a list, which on a track, and which must have a
 * target of 1.
 */
using Game.Characters;
using Game.Characters.Definitions;
using Game.Empire.Catalogue;
using Game.Missions.Templates;
using Game.StaticData;
using Infrastructure.Content;
using Infrastructure.Localization;
using static Game.Missions.MissionType;
using Options = Game.Missions.Kinds.Options;

namespace Game.Missions;

/// Finds mistakes in the definitions of missions that would otherwise go unnoticed in the game.
sealed class MissionValidator(ContentValueCollection<MissionDto> authoredValues, MissionConfigsContainer missions,
    IGameStaticDataContainer content, KingdomConfig config,
    SpriteForQuestIdDataAsset icons, ContentReader reader) : IContentValidator
{
    readonly LocalizedTextCatalog texts = new(GameLanguages.English, Path.Combine(reader.Folder, "texts", GameLanguages.English.GetLanguageCode()));
    readonly EmpireConfigHolder kingdom = new(config);
    readonly CharacterBaseData[] bosses =
        [.. content.CharactersBaseData.InitializedCharactersBaseDatas.Where(character => character.type == CharacterTypes.CharacterTypeBoss)];
    /// <summary>
    /// CheckList and CheckTrack look up the place of each mission here, and the lookup throws for
    /// an unknown key. Lists and tracks may therefore hold only definitions from authoredValues.
    /// </summary>
    readonly Dictionary<MissionDto, string> places = authoredValues.ToDictionary(mission => mission.Value, mission => mission.Place);

    /// <summary>
    /// The collection expression runs all the checks at once, so the caller gets a finished list,
    /// not checks that run while it reads.
    /// </summary>
    public IEnumerable<string> Mistakes() =>
    [
        .. authoredValues.SelectMany(mission => CheckMission(mission.Value).Select(mistake => $"{mission.Place}: {mistake}")),
        .. Lists.SelectMany(list => CheckList(list.Name, list.Missions, list.Type)),
        .. CheckTrack("the Path", [.. missions.progressMissionBatches.SelectMany(batch => batch.Sections)], mostRewards: 1),
        .. CheckTrack("the errands", missions.exploreMissionSections, mostRewards: 0),
        .. from same in icons.spriteForQuestIds.GroupBy(icon => icon.questId)
           where same.Count() > 1
           select $"missions/icons.json: {same.Key} has several icons",
    ];

    /// <summary>
    /// GuildActivity is added to the types in ALL_QUESTS_TYPES. Types without a configuration are
    /// left out, which is why the result can be used without a null check in the last line.
    /// </summary>
    IEnumerable<(string Name, IReadOnlyList<MissionDto> Missions, SideQuestType Type)> Lists =>
        from type in (SideQuestType[])[.. SideQuestData.ALL_QUESTS_TYPES, SideQuestType.GuildActivity]
        where missions.GetMissionsConfig(type, 0) is not null
        select ($"{type}", missions.GetMissionsConfig(type, 0)!.Missions, type);

    IEnumerable<string> CheckMission(MissionDto mission)
    {
        // Only the default name, made from the mission type, is looked up. A mission with another
        // name passes without this check.
        if (mission.name == $"Missions.{mission.missionType}" && texts.Find(mission.name) is null) yield return $"there is no text {mission.name}";
        if (mission.goals.Any(goal => goal.rewards?.Count > 2)) yield return "a row shows at most two rewards";
        if (mission.stageId is { } stage && !content.Campaign.Stages.ContainsKey(stage)) yield return $"there is no stage \"{stage}\"";
        if (mission.structureInstance is { } id && kingdom.GetStructureInstance(id) is null) yield return $"there is no place \"{id}\" in the kingdom";
        if (mission.missionType == RankUpHero && mission.heroRank < 2) yield return "it needs a heroRank, or nobody can do it";
        if (mission.missionType == CountDefeatBosses && !bosses.Any(boss => mission.bossType.Includes(boss.faction, boss.IsBigCharacter, isInCampaign: true)))
            yield return $"nobody is a boss of the kind {mission.bossType}";
        if (MissionTypeRegistry.Of(mission.missionType).IsYesOrNo && mission.goals.Any(goal => goal.target != 1))
            yield return "this is done or not, so its target is 1";
        if (mission.optionalCharacterClass.Count > 0 && mission.optionalCharacterFaction.Count > 0) yield return "class or faction, not both";
        // Types whose name begins with Query are exempt here, but not from the rule for enemies
        // below.
        if (IsFought(mission) && Options.OfHeroes(mission).Count > 1)
            yield return "only one thing can be asked of the heroes";
        if (Options.OfEnemies(mission).Count > 1)
            yield return "only one thing can be asked of the enemies";
        if (mission.unlockCondition is { dailyAvailability: not DailyAvailability.EveryDay } availability && !QuestAvailabilityFilter.IsFiltered(availability))
            yield return "even and odd days need a condition beside them";
    }

    IEnumerable<string> CheckList(string name, IReadOnlyList<MissionDto> list, SideQuestType type)
    {
        // If each quest had a condition, there might be none that the player meets. GuildActivity
        // is exempt.
        if (type != SideQuestType.GuildActivity && !list.Any(mission => mission.unlockCondition is null))
            yield return $"missions/missions.json: {name} may be empty; one quest must have no condition";
        foreach (var mission in list)
        {
            var place = places[mission];
            // IsForLists must be true here and false in CheckTrack, so one type can't serve both a
            // list and a track. An action needed in both has two types.
            if (!MissionTypeRegistry.Of(mission.missionType).IsForLists) yield return $"{place}: {name} doesn't hear of {mission.missionType}";
            if (mission.goals.Count != 1) yield return $"{place}: a quest of {name} has one goal";
            if (mission.missionType == Login && mission.goals[0].target != 1) yield return $"{place}: every start of the program counts, so the target is 1";
            // Compares two yes-or-no values, so it reports both an AscendHero without a
            // subdivisionId and another type that has one.
            if (mission.missionType == AscendHero != !string.IsNullOrEmpty(mission.subdivisionId))
                yield return $"{place}: only AscendHero has a subdivisionId, the level";
            if (mission.unlockCondition?.shouldAlwaysShow == true && type != SideQuestType.MonthlyTemplate)
                yield return $"{place}: a locked quest would bar the great prize of {name}";
            // Only earlier quests are compared, so a clash is reported at the later one. Quests of
            // the same type are allowed if their days or levels can't overlap. The ends of the
            // ranges count: levels 1 to 10 and 10 to 20 can meet, but 1 to 9 and 10 to 20 can't.
            if (list.TakeWhile(other => other != mission)
                .Any(other => other.missionType == mission.missionType && CanMeet(other.unlockCondition, mission.unlockCondition)))
                yield return $"{place}: {name} can hold {mission.missionType} twice";
        }
    }

    IEnumerable<string> CheckTrack(string name, IReadOnlyList<MissionConfigsDataObject> sections, int mostRewards)
    {
        // Shared by all sections, so an id must be unique in the whole track.
        var ids = new HashSet<string>();
        // The last two missions. They carry over into the next section, so a run of three is also
        // found across its border.
        MissionDto? before = null, beforeThat = null;
        foreach (var section in sections)
        {
            // A section without this configuration counts as having no rewards.
            if ((section.CompleteAllMissionsConfig?.Rewards.Count ?? 0) > mostRewards)
                yield return $"missions/missions.json: nobody gives the further rewards at the end of a section of {name}";
            foreach (var mission in section.Missions)
            {
                var place = places[mission];
                if (MissionTypeRegistry.Of(mission.missionType).IsForLists) yield return $"{place}: {name} doesn't hear of {mission.missionType}";
                if (mission.description is null && texts.Find($"{mission.name}.How") is null) yield return $"{place}: there is no text {mission.name}.How";
                if (mission.goals.Count != 1) yield return $"{place}: a step of {name} has one goal";
                // Add returns false for an id that is already known, so the second use is
                // reported. An empty id is reported without being added.
                if (string.IsNullOrEmpty(mission.subdivisionId) || !ids.Add(mission.subdivisionId))
                    yield return $"{place}: a step of {name} needs a subdivisionId of its own";
                // The errands pass 0 for mostRewards, which turns this rule off for them. Four of
                // a kind give two reports, at the third and the fourth.
                if (mostRewards > 0 && mission.missionType == before?.missionType && mission.missionType == beforeThat?.missionType)
                    yield return $"{place}: three of a kind in a row";
                (beforeThat, before) = (before, mission);
            }
        }
    }

    /// True for missions that are done in battles. They can set only one requirement for the heroes, such as a class. Missions that check which heroes the
    /// player owns can combine several.
    static bool IsFought(MissionDto mission) => !$"{mission.missionType}".StartsWith("Query");

    /// True if both quests could be offered on the same day.
    static bool CanMeet(QuestAvailability? a, QuestAvailability? b) =>
        (a is null || b is null || a.dailyAvailability == b.dailyAvailability
            || a.dailyAvailability == DailyAvailability.EveryDay || b.dailyAvailability == DailyAvailability.EveryDay)
        && (a?.levelsRange is not { } first || b?.levelsRange is not { } second || first.Min <= second.Max && second.Min <= first.Max);
}
