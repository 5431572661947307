using Game.Characters;
using Game.Players;
using Game.StaticData.Economy;

namespace Game.Artifacts;

/// First whole sets, the recommended ones before others; then the best single piece for every place that is left.
public sealed class ArtifactAutoEquipManager(
    IPlayerArtifactsManager artifacts, IArtifactDataProvider artifactData, ArtifactRecommendationData recommendations, GameEconomyDataObject economy, ILocalPlayerProvider players)
    : IArtifactAutoEquipManager
{
    public void AutoEquip(ICharacter character)
    {
        foreach (var serialId in character.EquippedArtifacts.Reverse().ToList())
            if (artifacts.GetArtifact(serialId) is { } worn) artifacts.UnEquipArtifact(players.LocalPlayer!.GetCharacterBySerialId(worn.characterSerialId), worn);
            else character.Data.equippedArtifacts!.Remove(serialId);

        var wanted = recommendations.recommendations[character.Role] ?? new();
        var open = FindCandidates(character, wanted);
        var chosen = AssignCompleteSets(open, wanted);
        foreach (var (type, candidates) in open)
            if (candidates.Count > 0) chosen[type] = candidates.Values.Aggregate((best, next) => IsBetter(next, best, wanted[type].primaryStat) ? next : best);
        foreach (var artifact in chosen.Values) artifacts.EquipArtifact(character, artifact);
    }

    /// For each place that isn't locked, the best free piece of every set that the character may wear.
    SortedDictionary<ArtifactType, Dictionary<int, ArtifactInstanceData>> FindCandidates(ICharacter character, PerArtifactTypeData<ArtifactRecommendation> wanted)
    {
        var open = new SortedDictionary<ArtifactType, Dictionary<int, ArtifactInstanceData>>();
        foreach (var (type, lockData) in economy.artifactsData.slotLockLevels)
            if (!ArtifactUtils.IsLocked(lockData, character)) open[type] = [];
        foreach (var artifact in artifacts.Artifacts.Values)
        {
            if (artifact.characterSerialId != 0 || !open.TryGetValue(artifact.artifactType, out var candidates)
                || artifactData.GetSetData(artifact.artifactSetId) is not { } set || set.Faction is { } faction && faction != character.Faction) continue;
            if (!candidates.TryGetValue(set.Id, out var best) || IsBetter(artifact, best, wanted[artifact.artifactType].primaryStat)) candidates[set.Id] = artifact;
        }
        return open;
    }

    /// Takes their places out of the open ones.
    SortedDictionary<ArtifactType, ArtifactInstanceData> AssignCompleteSets(
        SortedDictionary<ArtifactType, Dictionary<int, ArtifactInstanceData>> open, PerArtifactTypeData<ArtifactRecommendation> wanted)
    {
        var chosen = new SortedDictionary<ArtifactType, ArtifactInstanceData>();
        while (BestCompletableSet() is { } set)
            foreach (var type in PlacesFor(set.Id).OrderByDescending(type => wanted[type].artifactSetId == set.Id).Take(set.PieceCount).ToList())
            {
                chosen[type] = open[type][set.Id];
                open.Remove(type);
            }
        return chosen;

        IEnumerable<ArtifactType> PlacesFor(int setId) => open.Keys.Where(type => open[type].ContainsKey(setId));

        // Ties go to the set that was seen first.
        ArtifactSetData? BestCompletableSet() => open.Values.SelectMany(candidates => candidates.Keys).CountBy(setId => setId)
            .Select(places => (Set: artifactData.GetSetData(places.Key)!, Count: places.Value))
            .Where(places => places.Set.PieceCount >= 1 && places.Count >= places.Set.PieceCount).Select(places => places.Set)
            .OrderByDescending(set => PlacesFor(set.Id).Count(type => wanted[type].artifactSetId == set.Id))
            .ThenByDescending(set => wanted.Count(place => place.Value.artifactSetId == set.Id))
            .ThenByDescending(set => set.Rarity.RarityIndex())
            .ThenByDescending(set => PlacesFor(set.Id).Sum(type => open[type][set.Id].rank * 1000 + open[type][set.Id].level))
            .FirstOrDefault();
    }

    static bool IsBetter(ArtifactInstanceData candidate, ArtifactInstanceData current, CharacterStatType recommendedStat)
    {
        if (candidate.rank != current.rank) return candidate.rank > current.rank;
        var isWanted = candidate.PrimaryStatType == recommendedStat;
        return isWanted != (current.PrimaryStatType == recommendedStat) ? isWanted : candidate.level > current.level;
    }
}
