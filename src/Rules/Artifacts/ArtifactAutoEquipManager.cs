using Game.Characters;
using Game.StaticData.Economy;

namespace Game.Artifacts;

/// First whole sets, the recommended ones before others; then the best single piece for every place that is left. That is only a proposal:
/// what counts is how well the hero fights in it.
public sealed class ArtifactAutoEquipManager(
    IPlayerArtifactsManager artifacts, IArtifactDataProvider artifactData, ArtifactRecommendationData recommendations, GameEconomyDataObject economy, ICharacterFactory characters)
    : IArtifactAutoEquipManager
{
    public OutfitProposal Propose(ICharacter character)
    {
        List<ArtifactInstanceData> worn = [];
        artifacts.PopulateEquippedArtifacts(character, worn);
        var advice = recommendations.recommendations[character.Role] ?? new();
        var open = FindCandidates(character, advice);
        var changes = ChangesWith(open, worn, advice).ToList();
        var chosen = Choose(open, advice);
        var likeness = characters.CreateCharacterFromExisting(character, replacedPlayer: null, shouldCacheStats: true);
        var room = new FittingRoom(artifacts, artifactData, likeness, chosen);

        var now = room.TryOn(worn);
        var filled = room.TryOn([.. worn, .. chosen.ExceptBy(worn.Select(piece => piece.artifactType), piece => piece.artifactType)]);
        var (changed, whole) = (Improve(filled), Improve(room.TryOn(chosen)));
        var best = IsWorthIt(whole, changed) ? whole : changed;
        List<ArtifactInstanceData> pieces = [.. best.Pieces.OrderBy(piece => piece.artifactType)];
        var takenOff = worn.Except(pieces).ToList();
        return new(pieces, pieces.Except(worn).Count(), takenOff.Count, takenOff.Count(piece => piece.level > 0), now.Worth, best.Worth);

        Fit Improve(Fit fit)
        {
            for (var isBetter = true; isBetter;)
            {
                isBetter = false;
                foreach (var change in changes)
                {
                    var tried = room.TryOn([.. fit.Pieces.Where(piece => change.All(other => other.artifactType != piece.artifactType)), .. change]);
                    if (IsWorthIt(tried, fit)) (fit, isBetter) = (tried, true);
                }
            }
            return fit;
        }

        // No proposal lowers the power that the player sees.
        bool IsWorthIt(Fit other, Fit fit) => other.Worth.Power >= now.Worth.Power && other.IsStrongerThan(fit);
    }

    public void AutoEquip(ICharacter character)
    {
        var outfit = Propose(character).Pieces;
        foreach (var serialId in character.EquippedArtifacts.ToList())
            if (artifacts.GetArtifact(serialId) is not { } worn) character.Data.equippedArtifacts!.Remove(serialId);
            else if (!outfit.Contains(worn)) artifacts.UnEquipArtifact(character, worn);
        foreach (var piece in outfit)
            if (!character.EquippedArtifacts.Contains(piece.serialId)) artifacts.EquipArtifact(character, piece);
    }

    /// What could be changed at once: whole sets, the best piece for each place, and the best of the set that is worn there.
    IEnumerable<ArtifactInstanceData[]> ChangesWith(Rack open, List<ArtifactInstanceData> worn, PerArtifactTypeData<ArtifactRecommendation> advice) =>
    [
        .. CompletableSets(open).Select(set => PlacesFor(set, open, advice).Select(type => open[type][set.Id]).ToArray()),
        .. open.Where(place => place.Value.Count > 0).Select(place => new[] { BestOf(place.Value.Values, advice[place.Key].primaryStat) }),
        .. from piece in worn
           where open.GetValueOrDefault(piece.artifactType)?.ContainsKey(piece.artifactSetId) == true
           select new[] { open[piece.artifactType][piece.artifactSetId] },
    ];

    List<ArtifactInstanceData> Choose(Rack open, PerArtifactTypeData<ArtifactRecommendation> advice)
    {
        var chosen = AssignCompleteSets(open, advice);
        foreach (var (type, candidates) in open)
            if (candidates.Count > 0) chosen[type] = BestOf(candidates.Values, advice[type].primaryStat);
        return [.. chosen.Values];
    }

    /// For each place that isn't locked, the best piece of every set that the character may wear, among the free ones and his own.
    Rack FindCandidates(ICharacter character, PerArtifactTypeData<ArtifactRecommendation> advice)
    {
        var open = new Rack();
        foreach (var (type, lockData) in economy.artifactsData.slotLockLevels)
            if (!ArtifactUtils.IsLocked(lockData, character)) open[type] = [];
        foreach (var artifact in artifacts.Artifacts.Values)
        {
            if (artifact.IsEquipped && artifact.characterSerialId != character.SerialId || !open.TryGetValue(artifact.artifactType, out var candidates)
                || artifactData.GetSetData(artifact.artifactSetId) is not { } set || set.Faction is { } faction && faction != character.Faction) continue;
            if (!candidates.TryGetValue(set.Id, out var best) || IsBetter(artifact, best, advice[artifact.artifactType].primaryStat))
                candidates[set.Id] = artifact;
        }
        return open;
    }

    /// Chooses complete sets, and takes their places out of the open ones.
    SortedDictionary<ArtifactType, ArtifactInstanceData> AssignCompleteSets(Rack open, PerArtifactTypeData<ArtifactRecommendation> advice)
    {
        var chosen = new SortedDictionary<ArtifactType, ArtifactInstanceData>();
        while (BestCompletableSet() is { } set)
            foreach (var type in PlacesFor(set, open, advice))
            {
                chosen[type] = open[type][set.Id];
                open.Remove(type);
            }
        return chosen;

        // Ties go to the set that was seen first.
        ArtifactSetData? BestCompletableSet() => CompletableSets(open)
            .OrderByDescending(set => open.Count(place => place.Value.ContainsKey(set.Id) && advice[place.Key].artifactSetId == set.Id))
            .ThenByDescending(set => advice.Count(place => place.Value.artifactSetId == set.Id))
            .ThenByDescending(set => set.Rarity.RarityIndex())
            .ThenByDescending(set => open.Values.Sum(candidates => candidates.TryGetValue(set.Id, out var piece) ? piece.rank * 1000 + piece.level : 0))
            .FirstOrDefault();
    }

    IEnumerable<ArtifactSetData> CompletableSets(Rack open) =>
        from places in open.Values.SelectMany(candidates => candidates.Keys).CountBy(setId => setId)
        let set = artifactData.GetSetData(places.Key)!
        where set.PieceCount >= 1 && places.Value >= set.PieceCount
        select set;

    /// As many places as the set has pieces, first those for which it is recommended.
    static List<ArtifactType> PlacesFor(ArtifactSetData set, Rack open, PerArtifactTypeData<ArtifactRecommendation> advice) =>
        [.. open.Keys.Where(type => open[type].ContainsKey(set.Id)).OrderByDescending(type => advice[type].artifactSetId == set.Id).Take(set.PieceCount)];

    static ArtifactInstanceData BestOf(IEnumerable<ArtifactInstanceData> candidates, CharacterStatType recommendedStat) =>
        candidates.Aggregate((best, next) => IsBetter(next, best, recommendedStat) ? next : best);

    static bool IsBetter(ArtifactInstanceData candidate, ArtifactInstanceData current, CharacterStatType recommendedStat)
    {
        if (candidate.rank != current.rank) return candidate.rank > current.rank;
        var isWanted = candidate.PrimaryStatType == recommendedStat;
        return isWanted != (current.PrimaryStatType == recommendedStat) ? isWanted : candidate.level > current.level;
    }

    /// The best free piece of each set, for each place that isn't filled yet.
    sealed class Rack : SortedDictionary<ArtifactType, Dictionary<int, ArtifactInstanceData>>;
}
