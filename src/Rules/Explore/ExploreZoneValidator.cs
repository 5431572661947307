/*
 * Collects mistakes in the content as texts that name the place of each one. Mistakes joins four
 * groups of checks: the map and objects of each land, ids used in several lands, the missions of
 * sections in a land, and the stages that quests need. The object checks go through each chain of
 * behaviours by type and position, and are stricter for ids that missions ask for. The content is
 * only read.
 */
using Game.Explore.Behaviours;
using Game.Missions;
using Game.Missions.Templates;
using Game.StaticData;
using Infrastructure.Content;

namespace Game.Explore;

/// Checks the lands, the maps on which the player walks around: all quests there can be completed, rewards are given only once, and the player can't get
/// stuck.
sealed class ExploreZoneValidator(Rows<ExploreZoneData> zones, MissionConfigsContainer missions, IGameStaticDataContainer content) : IContentValidator
{
    /// <summary>
    /// The ids that missions ask for, including those of sections without a land. CheckGifts has
    /// extra rules for them.
    /// </summary>
    readonly HashSet<string> steps = [.. missions.exploreMissionSections.SelectMany(section => section.Missions).SelectMany(mission => mission.uniqueIds)];

    /// <summary>
    /// Ids are grouped over all lands because each land's dictionary keeps them unique only within
    /// itself. CheckSection takes a zone for granted, so it only gets sections with IsInLand.
    /// </summary>
    public IEnumerable<string> Mistakes() =>
    [
        .. zones.SelectMany(zone => CheckMap(zone.Value).Concat(zone.Value.Objects.SelectMany(one => CheckObject(zone.Value, one.Key, one.Value)))
            .Select(mistake => $"explore/zones: {zone.Key}: {mistake}")),
        .. from same in zones.SelectMany(zone => zone.Value.Objects.Keys).GroupBy(id => id)
           where same.Count() > 1
           select $"explore/zones: there are several \"{same.Key}\"",
        .. missions.exploreMissionSections.Where(section => section.IsInLand).SelectMany(CheckSection),
        .. CheckStages(),
    ];

    static IEnumerable<string> CheckMap(ExploreZoneData zone)
    {
        // An empty map passes here without reading row 0, and is reported below for its missing
        // entry. Since '@' counts as a place, a second one is reported as a duplicate.
        if (zone.Map.Any(row => row.Length != zone.Map[0].Length)) yield return "the rows of the map must be equally long";
        var signs = zone.Ground.Tiles.Where(tile => ExploreTileMap.IsPlace(tile.Sign)).GroupBy(tile => tile.Sign);
        foreach (var group in signs.Where(group => group.Count() > 1)) yield return $"several tiles are called '{group.Key}'";
        if (zone.Ground.Find(ExploreTileMap.Entry) is null) yield return "nobody can enter: '@' is missing";
    }

    IEnumerable<string> CheckObject(ExploreZoneData zone, string id, ExploreObjectData data)
    {
        // The length is tested first, so an empty text isn't indexed.
        if (data.At.Length != 1 || zone.Ground.Find(data.At[0]) is null) yield return $"{id}: the map has no '{data.At}'";
        if (data.stageId is { } stage && !content.Campaign.Stages.ContainsKey(stage)) yield return $"{id}: there is no stage \"{stage}\"";
        foreach (var chain in data.Chains)
        {
            if (chain is not [ExploreChainStartBehaviour, ..] || chain.Skip(1).OfType<ExploreChainStartBehaviour>().Any())
                yield return $"{id}: a chain waits for one thing, at its beginning";
            foreach (var named in chain.SelectMany(GetReferencedObjects).Where(named => !zone.Objects.ContainsKey(named)))
                yield return $"{id}: there is no \"{named}\"";
            foreach (var character in chain.OfType<ExploreFollowPathBehaviour>().SelectMany(walk => walk.path)
                .Where(character => zone.Ground.Find(character) is null))
                yield return $"{id}: the path leads to '{character}', which the map lacks";
            // A behaviour that names no object means the stage of this one. An unknown id counts
            // as an object without a stage, so it is reported here, too.
            if (chain.Any(behaviour => NeedsStage(behaviour, out var other) && (other is null ? data : zone.Objects.GetValueOrDefault(other))?.stageId is null))
                yield return $"{id}: which stage?";
            if (chain.Any(behaviour => behaviour is ExploreCollectRewardBehaviour && data.Reward is null || behaviour is ExploreRecruitBehaviour
                && data.Character is null))
                yield return $"{id}: what does it give?";
            if (chain.Any(behaviour => behaviour is ExploreRecruitBehaviour)
                && content.Campaign.Stages.Values.Any(known => known.RecruitCharacterId == data.Character?.id))
                yield return $"{id}: a stage of the campaign gives this hero";
            foreach (var mistake in CheckGifts(id, chain)) yield return $"{id}: {mistake}";
        }
    }

    /// <summary>
    /// Compares the positions in the chain at which the object gives something, reports its step
    /// and is used up. A position is -1 if there is no such behaviour.
    /// </summary>
    IEnumerable<string> CheckGifts(string id, IReadOnlyList<ExploreBehaviour> chain)
    {
        var gift = IndexOf(chain, behaviour => behaviour is ExploreCollectRewardBehaviour or ExploreRecruitBehaviour);
        var report = IndexOf(chain, behaviour => behaviour is ExploreNotifyQuestStepCompletedBehaviour);
        // A walk that lists no characters counts as a walk of the object itself.
        var walksAway = IndexOf(chain,
            behaviour => behaviour is ExploreFollowPathBehaviour { shouldDestroyAtEnd: true, charactersToMove: var who }
                && (who.Count == 0 || who.Contains(id)));
        // Where the object is used up: at its walk away, else at its destruction, else after the
        // whole chain if the last behaviour has destroyIfLast. With -1 it stays.
        var end = walksAway >= 0 ? walksAway
            : IndexOf(chain, behaviour => behaviour is ExploreDestroyObjectsBehaviour gone && gone.objectsToDestroy.Contains(id)) is >= 0 and var gone ? gone
            : chain[^1].destroyIfLast ? chain.Count : -1;
        // An end of -1 is below any gift, so an object that stays is reported, too. The end itself
        // isn't tested for async behaviours: with the gift at 1 and the end at 3, only 1 and 2
        // are.
        if (gift >= 0 && (end < gift || chain.Take(end).Skip(gift).Any(behaviour => behaviour is ExploreAsyncBehaviour)))
            yield return "after a gift the object must be used up at once, or it gives again";
        if (!steps.Contains(id)) yield break;
        if (end >= 0 && !chain.Any(behaviour => behaviour is ExploreIfQuestActiveBehaviour { continueIfTrue: true }))
            yield return "an errand may ask for it later: it may be used up only while it does (IfQuestActive)";
        // A missing report is -1 and passes, since CheckSection looks for it.
        if (walksAway >= 0 && report > walksAway) yield return "its step must be reported before it walks away";
    }

    static IEnumerable<string> CheckSection(MissionConfigsDataObject section)
    {
        // The tiles that can be reached from the entry. Without an entry the set stays empty, and
        // no object counts as reachable.
        var (zone, known) = (section.Zone!, new HashSet<(int, int)>());
        if (zone.Ground.Find(ExploreTileMap.Entry) is { } entry) Walk(zone.Ground, ((int)entry.X, (int)entry.Y), known);
        foreach (var mission in section.Missions)
        {
            var place = $"missions/missions.json: {mission.subdivisionId}";
            if (mission.missionType != MissionType.QueryExploreGeneric) yield return $"{place}: in a land only its objects can be asked for";
            // There must be exactly one goal: a mission with three ids needs a single goal with
            // the target 3.
            if (mission.goals is not [{ target: var target }] || target != mission.uniqueIds.Count)
                yield return $"{place}: its target is the number of its objects";
            // Reports at most one mistake for each id.
            foreach (var id in mission.uniqueIds)
                if (!zone.Objects.TryGetValue(id, out var data)) yield return $"{place}: {zone.Name} has no \"{id}\"";
                else if (!data.Chains.Any(chain => chain.Any(behaviour => behaviour is ExploreNotifyQuestStepCompletedBehaviour)))
                    yield return $"{place}: {id} never tells that it is done";
                else if (zone.Ground.Find(data.At[0]) is { } at && !known.Contains(((int)at.X, (int)at.Y))) yield return $"{place}: nobody can walk to {id}";
        }
    }

    /// Checks that quests in a land only require stages that can be fought there, since the campaign is closed while the land has open quests.
    IEnumerable<string> CheckStages()
    {
        // The order of the keys is taken as the order of the campaign, so the stages are compared
        // by index.
        List<string> stages = [.. content.Campaign.Stages.Keys];
        var open = 0;
        foreach (var section in missions.exploreMissionSections)
            foreach (var mission in section.Missions)
            {
                var stageIds = section.Zone is { } zone ? mission.uniqueIds.Select(id => zone.Objects.GetValueOrDefault(id)?.stageId).OfType<string>() : [];
                foreach (var stage in stageIds.Select(id => stages.IndexOf(id)))
                {
                    // All stages up to the index in open can be fought. At 0, stage 0 is allowed
                    // and raises it to 1. If stage 2 follows, it is reported and raises it to 3,
                    // so later missions aren't blamed for the same gap. An unknown stage has the
                    // index -1 and changes nothing.
                    if (stage > open) yield return $"missions/missions.json: {mission.subdivisionId}: the campaign hasn't come to {stages[stage]} yet";
                    open = Math.Max(open, stage + 1);
                }
                if (mission is { missionType: MissionType.QueryClearCampaignStage, stageId: { } won }) open = Math.Max(open, stages.IndexOf(won) + 1);
            }
    }

    /// <summary>
    /// Adds all open tiles that are connected with the start. A tile can be queued several times,
    /// but Add lets it spread only once. Positions outside of the map aren't open, which ends the
    /// search at the edges.
    /// </summary>
    static void Walk(ExploreTileMap ground, (int X, int Y) from, HashSet<(int, int)> known)
    {
        var next = new Queue<(int X, int Y)>([from]);
        while (next.TryDequeue(out var tile))
            if (ground.IsOpen(tile.X, tile.Y) && known.Add(tile))
                foreach (var (x, y) in ((int, int)[])[(1, 0), (-1, 0), (0, 1), (0, -1)]) next.Enqueue((tile.X + x, tile.Y + y));
    }

    /// <summary>
    /// The ids in a behaviour that must exist in the same land. A stage behaviour without an id
    /// means its own object and gives none.
    /// </summary>
    static IEnumerable<string> GetReferencedObjects(ExploreBehaviour behaviour) => behaviour switch
    {
        ExploreDestroyObjectsBehaviour all => all.objectsToDestroy,
        ExploreEnableObjectBehaviour all => all.objects.Select(change => change.obj),
        ExploreEnableCollidersBehaviour all => all.colliderChanges.Select(change => change.collider),
        ExploreFollowPathBehaviour all => all.charactersToMove,
        ExploreSetColliderTriggerByQuestState { collider: { } other } => [other],
        _ when NeedsStage(behaviour, out var other) && other is not null => [other],
        _ => [],
    };

    /// <summary>
    /// True if the behaviour works with a stage. Then other is the object that has the stage, or
    /// null for the object that owns the chain.
    /// </summary>
    static bool NeedsStage(ExploreBehaviour behaviour, out string? other)
    {
        (var needs, other) = behaviour switch
        {
            ExploreOnStageCompletedBehaviour stage => (true, stage.exploreStageObject),
            ExploreIfCampaignStageCompletedBehaviour stage => (true, stage.exploreStageObject),
            ExploreStartStageBehaviour stage => (true, stage.exploreStageObject),
            _ => (false, null),
        };
        return needs;
    }

    /// <summary>
    /// Returns -1 if nothing matches, which CheckGifts relies on in its comparisons.
    /// </summary>
    static int IndexOf(IReadOnlyList<ExploreBehaviour> chain, Predicate<ExploreBehaviour> test) => chain.ToList().FindIndex(test);
}
