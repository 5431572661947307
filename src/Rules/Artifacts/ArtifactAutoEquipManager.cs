using Game.Characters;
using Game.StaticData.Economy;

namespace Game.Artifacts;

/// First whole sets, the recommended ones before others; then the best single piece for every place that is left.
/// Where the hero is stronger in what he wears, only those pieces change that help him by themselves.
public sealed class ArtifactAutoEquipManager(
    IPlayerArtifactsManager artifacts, IArtifactDataProvider artifactData, ArtifactRecommendationData recommendations, GameEconomyDataObject economy, ICharacterFactory characters)
    : IArtifactAutoEquipManager
{
    public OutfitProposal Propose(ICharacter character)
    {
        var mirror = characters.CreateCharacterFromExisting(character, replacedPlayer: null, shouldCacheStats: false);
        List<ArtifactInstanceData> worn = [];
        artifacts.PopulateEquippedArtifacts(character, worn);
        var (chosen, changed) = (Choose(character), worn.ToList());
        var (now, whole) = (PowerIn(worn), PowerIn(chosen));
        var then = ImproveByPieces();
        var best = whole > then ? chosen : changed;
        return new(best, best.Except(worn).Count(), worn.Except(best).Count(), now, Math.Max(whole, then));

        int PowerIn(IReadOnlyList<ArtifactInstanceData> outfit)
        {
            mirror.Data.equippedArtifacts = [.. outfit.Select(piece => piece.serialId)];
            return mirror.Power;
        }

        // An empty place is always filled, and no complete set is torn apart.
        int ImproveByPieces()
        {
            var power = now;
            for (var isBetter = true; isBetter;)
            {
                isBetter = false;
                foreach (var piece in chosen.Except(changed).ToList())
                {
                    List<ArtifactInstanceData> tried = [.. changed.Where(other => other.artifactType != piece.artifactType), piece];
                    var (isFilling, triedPower) = (tried.Count > changed.Count, PowerIn(tried));
                    if (!isFilling && (triedPower <= power || CompleteSets(tried) < CompleteSets(changed))) continue;
                    (changed, power, isBetter) = (tried, triedPower, true);
                }
            }
            return power;
        }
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

    int CompleteSets(List<ArtifactInstanceData> outfit) => outfit.CountBy(piece => piece.artifactSetId)
        .Sum(pieces => artifactData.GetSetData(pieces.Key) is { PieceCount: > 1 and var needed } ? pieces.Value / needed : 0);

    List<ArtifactInstanceData> Choose(ICharacter character)
    {
        var wanted = recommendations.recommendations[character.Role] ?? new();
        var open = FindCandidates(character, wanted);
        var chosen = AssignCompleteSets(open, wanted);
        foreach (var (type, candidates) in open)
            if (candidates.Count > 0) chosen[type] = candidates.Values.Aggregate((best, next) => IsBetter(next, best, wanted[type].primaryStat) ? next : best);
        return [.. chosen.Values];
    }

    /// For each place that isn't locked, the best piece of every set that the character may wear, among the free ones and his own.
    SortedDictionary<ArtifactType, Dictionary<int, ArtifactInstanceData>> FindCandidates(ICharacter character, PerArtifactTypeData<ArtifactRecommendation> wanted)
    {
        var open = new SortedDictionary<ArtifactType, Dictionary<int, ArtifactInstanceData>>();
        foreach (var (type, lockData) in economy.artifactsData.slotLockLevels)
            if (!ArtifactUtils.IsLocked(lockData, character)) open[type] = [];
        foreach (var artifact in artifacts.Artifacts.Values)
        {
            if (artifact.IsEquipped && artifact.characterSerialId != character.SerialId || !open.TryGetValue(artifact.artifactType, out var candidates)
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
