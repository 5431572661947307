using Game.Characters;

namespace Game.Artifacts;

/// Where a hero's likeness tries outfits on. Power, by which everybody compares heroes, doesn't tell how well one fights in them: pierce seldom
/// matters, defence and critical hits do more than it says, and it knows nothing of what sets do in battle.
sealed class FittingRoom
{
    /// How much defence and blocks add to how long a hero lasts. Each further point adds more than the one before.
    const float WORTH_OF_GUARD = 4;

    readonly IPlayerArtifactsManager artifacts;
    readonly IArtifactDataProvider sets;
    readonly ICharacter likeness;
    readonly float usualPower;

    /// Enemies are about as strong as he is in his usual outfit.
    public FittingRoom(IPlayerArtifactsManager artifacts, IArtifactDataProvider sets, ICharacter likeness, IReadOnlyList<ArtifactInstanceData> usual)
    {
        (this.artifacts, this.sets, this.likeness) = (artifacts, sets, likeness);
        PutOn(usual);
        usualPower = Character.CalcStatsPower(
            Stat(CharacterStatType.MaxHealth), Stat(CharacterStatType.Attack), Stat(CharacterStatType.Pierce), Stat(CharacterStatType.Defense),
            Stat(CharacterStatType.BlockRate), Stat(CharacterStatType.BlockDamage),
            Stat(CharacterStatType.CriticalRate), Stat(CharacterStatType.CriticalDamage));
    }

    public Fit TryOn(IReadOnlyList<ArtifactInstanceData> outfit)
    {
        PutOn(outfit);
        var blow = Stat(CharacterStatType.Attack) + Chance(CharacterStatType.CriticalRate) * Stat(CharacterStatType.CriticalDamage);
        var guard = Stat(CharacterStatType.Defense) + Chance(CharacterStatType.BlockRate) * Stat(CharacterStatType.BlockDamage);
        return new(outfit, new(likeness.Power, (int)Stat(CharacterStatType.Attack), (int)Stat(CharacterStatType.MaxHealth)),
            blow, Stat(CharacterStatType.MaxHealth) * MathF.Exp(WORTH_OF_GUARD * guard / usualPower), SetsHelp());
    }

    /// As long as one of the changes makes it better.
    public Fit Change(Fit fit, IReadOnlyList<ArtifactInstanceData[]> changes, Func<Fit, Fit, bool> isBetter)
    {
        for (var isDone = false; !isDone;)
        {
            isDone = true;
            foreach (var change in changes)
            {
                var tried = TryOn([.. fit.Pieces.Where(piece => change.All(other => other.artifactType != piece.artifactType)), .. change]);
                if (isBetter(tried, fit)) (fit, isDone) = (tried, false);
            }
        }
        return fit;
    }

    void PutOn(IReadOnlyList<ArtifactInstanceData> outfit)
    {
        likeness.Data.equippedArtifacts = [.. outfit.Select(piece => piece.serialId)];
        likeness.ResetStatCache();
    }

    float Stat(CharacterStatType type) => likeness.GetStatValueByType(type, StatFilter.PreContext);
    float Chance(CharacterStatType type) => Math.Min(Stat(type) / 100, 1);

    int SetsHelp()
    {
        List<(int SetId, int Count)> complete = [];
        ArtifactUtils.GetArtifactSets(likeness, sets, artifacts, isForDisplay: false, complete);
        return likeness.Role.ToCategory() is { } category ? complete.Sum(set => set.Count * sets.GetSetData(set.SetId)!.Help[category]) : 0;
    }
}

/// How hard its wearer strikes, for how many blows he stands, and by how many per cent his sets help him beside.
readonly record struct Fit(IReadOnlyList<ArtifactInstanceData> Pieces, OutfitWorth Worth, float Blow, float Stamina, int SetsHelp)
{
    /// Some heroes live by their blows, others by how long they last. An outfit has to help both, so the less important side counts with this share.
    const float LEAST_SHARE = .35f;

    /// What sets do in battle helps some heroes more than others. So an outfit with other sets has to be better by this much.
    const float LEAST_GAIN = .1f;

    public bool IsStrongerThan(Fit other)
    {
        var (blow, stamina) = (MathF.Log(Blow / other.Blow), MathF.Log(Stamina / other.Stamina));
        var help = MathF.Log((100f + SetsHelp) / (100 + other.SetsHelp));
        return Math.Min(float.Lerp(blow, stamina, LEAST_SHARE), float.Lerp(stamina, blow, LEAST_SHARE)) + help > (help == 0 ? 0 : LEAST_GAIN);
    }
}
