/*
 * Measures outfits by putting them on the likeness, whose equipped artifacts are overwritten by
 * each TryOn. After Strengthen it wears the last outfit tried, which needn't be the returned one.
 */
using Game.Characters;

namespace Game.Artifacts;

/// Where a hero's likeness tries outfits on.
sealed class FittingRoom(ICharacter likeness)
{
    public Fit TryOn(IReadOnlyList<ArtifactInstanceData> outfit)
    {
        likeness.Data.equippedArtifacts = [.. outfit.Select(piece => piece.serialId)];
        // Without this, the stats read next could still be those of the previous outfit.
        likeness.ResetStatCache();
        return new(outfit, new(likeness.Power, Stat(CharacterStatType.Attack), Stat(CharacterStatType.MaxHealth)));
    }

    /// As long as one of the changes brings power.
    public Fit Strengthen(Fit fit, IReadOnlyList<ArtifactInstanceData[]> changes)
    {
        // Passes repeat because one accepted change can make another worthwhile. Requiring
        // strictly more power keeps equal outfits from alternating forever.
        for (var isDone = false; !isDone;)
        {
            isDone = true;
            foreach (var change in changes)
            {
                var tried = TryOn([.. fit.Pieces.Where(piece => change.All(other => other.artifactType != piece.artifactType)), .. change]);
                if (tried.Worth.Power > fit.Worth.Power) (fit, isDone) = (tried, false);
            }
        }
        return fit;
    }

    int Stat(CharacterStatType type) => (int)likeness.GetStatValueByType(type, StatFilter.PreContext);
}

readonly record struct Fit(IReadOnlyList<ArtifactInstanceData> Pieces, OutfitWorth Worth);
