using Game.Artifacts;
using Game.Characters;
using Game.Players;
using Game.StaticData;

namespace Tests.Artifacts;

/// Six artifacts of one rank and level for each hero, as recommended for his role. They contain nothing random.
public sealed record Outfit(int Rank, int Level)
{
    const int LEVELS_PER_SUB_STAT = 4;

    static readonly ArtifactDataProvider data =
        new(DataLoader.gamesStaticData, DataLoader.Table<ArtifactSetsIndex>(), DataLoader.Table<ArtifactCreationDataObject>());

    /// Different artifacts for a single hero.
    public (int BaseId, IReadOnlyList<ArtifactInstanceData> Pieces)? Exception { get; init; }

    /// Gives the artifacts to the hero and his owner. With a set, as many of them belong to it as complete it, and the others to none.
    public void PutOn(ICharacter hero, IPlayer owner, ArtifactSetData? set = null)
    {
        foreach (var piece in hero.BaseId == Exception?.BaseId ? Exception.Value.Pieces : PiecesFor(hero.Role, set, owner.data.artifacts.Count + 1))
        {
            owner.data.artifacts[piece.serialId] = piece;
            (hero.Data.equippedArtifacts ??= []).Add(piece.serialId);
        }
    }

    public IReadOnlyList<ArtifactInstanceData> PiecesFor(CharacterRole role, ArtifactSetData? set = null, int firstSerialId = 1) =>
    [
        .. ArtifactTypeExtensions.AllValidArtifactValues.Select((type, index) =>
        {
            var piece = Make(type, role);
            (piece.artifactSetId, piece.serialId) = ((int)type < set?.PieceCount ? set.Id : 0, firstSerialId + index);
            return piece;
        }),
    ];

    ArtifactInstanceData Make(ArtifactType type, CharacterRole role)
    {
        var (creation, recommendation) = (data.GetArtifactCreationData(type), DataLoader.Table<ArtifactRecommendationData>().recommendations[role]);
        var wanted = recommendation == null ? default : recommendation[type].primaryStat.ToModifierType();
        var main = creation.possiblePrimaryModifiers.OrderByDescending(modifier => modifier.ToCharacterModifierType() == wanted).First();
        return new()
        {
            artifactType = type,
            rank = Rank,
            level = Level,
            primaryModifier = Modifier(main, data.GetPrimaryValue(main, Rank, Level)),
            subModifiers = [.. creation.possibleSubModifiers.Take(Level / LEVELS_PER_SUB_STAT).Select(sub => Modifier(sub, data.GetSubValue(sub, Rank)))],
        };
    }

    static CharacterModifier Modifier(ArtifactModifier artifactModifier, float value) => new(artifactModifier.ToCharacterModifierType(), artifactModifier.ToCharacterModifierOperationType(), value);
}
