using Game.Characters;

namespace Game.Artifacts;

/// Calculates a hero's stats with other artifacts, on a copy of him.
sealed class OutfitSimulator(ICharacter simulatedCharacter)
{
    public EvaluatedOutfit Evaluate(IReadOnlyList<ArtifactInstanceData> outfit)
    {
        simulatedCharacter.Data.equippedArtifacts = [.. outfit.Select(piece => piece.serialId)];
        simulatedCharacter.ResetStatCache();
        return new(outfit, new(simulatedCharacter.Power, Stat(CharacterStatType.Attack), Stat(CharacterStatType.MaxHealth)));
    }

    /// Applies changes of artifacts as long as one of them increases the hero's power.
    public EvaluatedOutfit Improve(EvaluatedOutfit evaluatedOutfit, IReadOnlyList<ArtifactInstanceData[]> changes)
    {
        for (var isDone = false; !isDone;)
        {
            isDone = true;
            foreach (var change in changes)
            {
                var tried = Evaluate([.. evaluatedOutfit.Pieces.Where(piece => change.All(other => other.artifactType != piece.artifactType)), .. change]);
                if (tried.Worth.Power > evaluatedOutfit.Worth.Power) (evaluatedOutfit, isDone) = (tried, false);
            }
        }
        return evaluatedOutfit;
    }

    int Stat(CharacterStatType type) => (int)simulatedCharacter.GetStatValueByType(type, StatFilter.PreContext);
}

readonly record struct EvaluatedOutfit(IReadOnlyList<ArtifactInstanceData> Pieces, OutfitStats Worth);
