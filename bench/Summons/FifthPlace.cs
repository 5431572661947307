using Game.Artifacts;
using Game.Characters;
using Game.Characters.Definitions;
using Tests.Artifacts;

/// Measures somebody as the fifth of a party in the campaign. Beside everybody, the same four meet the same enemies: one for each
/// part in a party, so that each finds company that has a use for him.
sealed class FifthPlace(IReadOnlyList<CharacterBaseData> heroes)
{
    /// Of all lands and difficulties from where heroes wear gear, at the strength that each stage is made for.
    readonly Trial[] trials = [.. Trial.All().Where(trial => trial is { IsForItsOwnHeroes: false, Outfit: not null })];

    readonly ILookup<CharacterRoleCategory?, CharacterBaseData> companions =
        heroes.Where(hero => hero.charValue == ObjectRarity.Rare).ToLookup(hero => hero.Role.ToCategory());

    /// The battles have numbers: the same ones are the same for everybody.
    public float PercentWon(CharacterBaseData hero, int battles, int first) =>
        100f * Enumerable.Range(first, battles).Count(battle => IsWon(hero, battle)) / battles;

    bool IsWon(CharacterBaseData hero, int battle)
    {
        var random = new Random(battle);
        return IsWon(hero, trials[random.Next(trials.Length)], battle, random);
    }

    /// On stages where the others wear such an outfit.
    public bool IsWon(CharacterBaseData hero, IReadOnlyList<ArtifactInstanceData> pieces, Outfit usual, int battle)
    {
        var (random, alike) = (new Random(battle), trials.Where(trial => trial.Outfit == usual).ToArray());
        return IsWon(hero, alike[random.Next(alike.Length)], battle, random, usual with { Exception = (hero.id, pieces) });
    }

    bool IsWon(CharacterBaseData hero, Trial trial, int battle, Random random, Outfit? outfit = null)
    {
        var party = companions.Select(alike => Draw([.. alike], hero, random)).Append(hero);
        return trial.Fight(party.OrderBy(member => member.AbilityRange > 1), seed: battle, outfit).IsWon;
    }

    public IReadOnlyList<Trial> Trials => trials;

    /// In his own place stands the next.
    static CharacterBaseData Draw(CharacterBaseData[] alike, CharacterBaseData measured, Random random)
    {
        var index = random.Next(alike.Length);
        return alike[index] == measured ? alike[(index + 1) % alike.Length] : alike[index];
    }
}
