using Game.Characters;
using Game.StaticData.Economy;

namespace Game.Artifacts;

/// Finds the best free artifacts for a hero, by power. If that is equal, by recommendation: first complete sets, recommended ones first, then the best piece
/// for each remaining slot.
public sealed class ArtifactAutoEquipManager(
    IPlayerArtifactsManager artifacts, IArtifactDataProvider artifactData,
    ArtifactRecommendationData recommendations, GameEconomyDataObject economy, ICharacterFactory characters)
    : IArtifactAutoEquipManager
{
    public OutfitProposal Propose(ICharacter character)
    {
        List<ArtifactInstanceData> equippedArtifacts = [];
        artifacts.PopulateEquippedArtifacts(character, equippedArtifacts);
        var recommendation = recommendations.recommendations[character.Role] ?? new();
        var pieces = PiecesFor(character);
        var advised = Choose(FindCandidates(pieces, recommendation), recommendation);
        var simulator = new OutfitSimulator(characters.CreateCharacterFromExisting(character, replacedPlayer: null, shouldCacheStats: true));

        // Starts without artifacts, so that the result doesn't depend on what he wears now. Worn pieces are kept only if they are no worse.
        var (now, best) = (simulator.Evaluate(equippedArtifacts), Fill(simulator.Evaluate([])));
        if (equippedArtifacts.Count > 0 && Fill(now) is var kept && kept.Worth.Power >= best.Worth.Power) best = kept;
        List<ArtifactInstanceData> outfit = [.. best.Pieces.OrderBy(piece => piece.artifactType)];
        var takenOff = equippedArtifacts.Except(outfit).ToList();
        return new(outfit, outfit.Except(equippedArtifacts).Count(), takenOff.Count, takenOff.Count(piece => piece.level > 0), now.Worth, best.Worth);

        EvaluatedOutfit Fill(EvaluatedOutfit currentOutfit)
        {
            var free = pieces.Where(piece => currentOutfit.Pieces.All(other => other.artifactType != piece.artifactType)).ToList();
            if (free.Count == 0) return currentOutfit;
            var additions = Additions(free.OrderByDescending(piece => simulator.Evaluate([.. currentOutfit.Pieces, piece]).Worth.Power)
                .ThenByDescending(advised.Contains));
            EvaluatedOutfit[] candidates = [Complete(simulator.Improve(currentOutfit, additions)), simulator.Improve(Complete(currentOutfit), additions)];
            return candidates.MaxBy(way => way.Worth.Power);
        }

        EvaluatedOutfit Complete(EvaluatedOutfit currentOutfit) => simulator.Evaluate(
            [.. currentOutfit.Pieces, .. advised.ExceptBy(currentOutfit.Pieces.Select(piece => piece.artifactType), piece => piece.artifactType)]);
    }

    public void AutoEquip(ICharacter character)
    {
        var outfit = Propose(character).Pieces;
        foreach (var serialId in character.EquippedArtifacts.ToList())
            if (artifacts.GetArtifact(serialId) is not { } equipped) character.Data.equippedArtifacts!.Remove(serialId);
            else if (!outfit.Contains(equipped)) artifacts.UnEquipArtifact(character, equipped);
        foreach (var piece in outfit)
            if (!character.EquippedArtifacts.Contains(piece.serialId)) artifacts.EquipArtifact(character, piece);
    }

    /// Possible improvements of a hero's artifacts: the strongest piece for each slot, and pieces that complete a set with a stat bonus.
    List<ArtifactInstanceData[]> Additions(IEnumerable<ArtifactInstanceData> strongestFirst)
    {
        var strongest = strongestFirst.DistinctBy(piece => (piece.artifactType, piece.artifactSetId)).ToList();
        return
        [
            .. strongest.DistinctBy(piece => piece.artifactType).Select(piece => new[] { piece }),
            .. from alike in strongest.GroupBy(piece => piece.artifactSetId)
               let set = artifactData.GetSetData(alike.Key)!
               where set.PieceCount > 1 && set.BonusStatus.Modifiers.Count > 0
               from together in Subsets([.. alike], set.PieceCount)
               select together,
        ];

        static IEnumerable<ArtifactInstanceData[]> Subsets(ArtifactInstanceData[] from, int count) => count == 0 ? [[]]
            : from.SelectMany((first, index) => Subsets(from[(index + 1)..], count - 1).Select(others => (ArtifactInstanceData[])[first, .. others]));
    }

    List<ArtifactInstanceData> Choose(Rack open, PerArtifactTypeData<ArtifactRecommendation> recommendation)
    {
        var chosen = AssignCompleteSets(open, recommendation);
        foreach (var (type, candidates) in open) chosen[type] = BestOf(candidates.Values, recommendation[type].primaryStat);
        return [.. chosen.Values];
    }

    /// The artifacts that the character could wear in his unlocked slots: his own, and those that nobody wears.
    List<ArtifactInstanceData> PiecesFor(ICharacter character)
    {
        var locks = economy.artifactsData.slotLockLevels;
        return
        [
            .. from piece in artifacts.Artifacts.Values
               where (!piece.IsEquipped || piece.characterSerialId == character.SerialId) && !ArtifactUtils.IsLocked(locks[piece.artifactType], character)
               where artifactData.GetSetData(piece.artifactSetId) is { } set && (set.Faction is not { } faction || faction == character.Faction)
               select piece,
        ];
    }

    /// For each equipment slot, the best artifact of each set. The best one is determined by the main stat that is recommended for the hero.
    static Rack FindCandidates(List<ArtifactInstanceData> pieces, PerArtifactTypeData<ArtifactRecommendation> recommendation)
    {
        var open = new Rack();
        foreach (var group in pieces.GroupBy(piece => (piece.artifactType, piece.artifactSetId)))
        {
            var (type, setId) = group.Key;
            if (!open.TryGetValue(type, out var candidates)) open[type] = candidates = [];
            candidates[setId] = BestOf(group, recommendation[type].primaryStat);
        }
        return open;
    }

    /// Chooses complete artifact sets for a hero. `open` contains the candidates for the slots that are still to be filled; the slots of the chosen sets are
    /// removed from it. `recommendation` contains the recommended set and main stat for each slot.
    SortedDictionary<ArtifactType, ArtifactInstanceData> AssignCompleteSets(Rack open, PerArtifactTypeData<ArtifactRecommendation> recommendation)
    {
        var chosen = new SortedDictionary<ArtifactType, ArtifactInstanceData>();
        while (BestCompletableSet() is { } set)
            foreach (var type in PlacesFor(set, open, recommendation))
            {
                chosen[type] = open[type][set.Id];
                open.Remove(type);
            }
        return chosen;

        // The best set that can be completed. With equal scores, the one that was found first.
        ArtifactSetData? BestCompletableSet() => CompletableSets(open)
            .OrderByDescending(set => open.Count(place => place.Value.ContainsKey(set.Id) && recommendation[place.Key].artifactSetId == set.Id))
            .ThenByDescending(set => recommendation.Count(place => place.Value.artifactSetId == set.Id))
            .ThenByDescending(set => set.Rarity.RarityIndex())
            .ThenByDescending(set => open.Values.Sum(candidates => candidates.TryGetValue(set.Id, out var piece) ? piece.rank * 1000 + piece.level : 0))
            .FirstOrDefault();
    }

    IEnumerable<ArtifactSetData> CompletableSets(Rack open) =>
        from places in open.Values.SelectMany(candidates => candidates.Keys).CountBy(setId => setId)
        let set = artifactData.GetSetData(places.Key)!
        where set.PieceCount >= 1 && places.Value >= set.PieceCount
        select set;

    /// The artifact slots in which a hero will wear the pieces of a set, those for which the set is recommended first. `open` contains the free slots with
    /// the best available artifact of each set.
    static List<ArtifactType> PlacesFor(ArtifactSetData set, Rack open, PerArtifactTypeData<ArtifactRecommendation> recommendation) =>
        [.. open.Keys.Where(type => open[type].ContainsKey(set.Id)).OrderByDescending(type => recommendation[type].artifactSetId == set.Id)
            .Take(set.PieceCount)];

    static ArtifactInstanceData BestOf(IEnumerable<ArtifactInstanceData> candidates, CharacterStatType recommendedStat) =>
        candidates.Aggregate((best, next) => IsBetter(next, best, recommendedStat) ? next : best);

    static bool IsBetter(ArtifactInstanceData candidate, ArtifactInstanceData current, CharacterStatType recommendedStat)
    {
        if (candidate.rank != current.rank) return candidate.rank > current.rank;
        var isWanted = candidate.PrimaryStatType == recommendedStat;
        return isWanted != (current.PrimaryStatType == recommendedStat) ? isWanted : candidate.level > current.level;
    }

    /// When a hero is equipped automatically: the best available artifact of each set, for each of his slots that isn't filled yet.
    sealed class Rack : SortedDictionary<ArtifactType, Dictionary<int, ArtifactInstanceData>>;
}
