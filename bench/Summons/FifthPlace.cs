using Game.Artifacts;
using Game.Characters;
using Game.Characters.Definitions;
using Tests.Artifacts;

/// Measures a hero as the fifth of a party in the campaign. The other four are the same for all heroes, one for each category of roles, so that each hero has
/// useful companions.
sealed class FifthPlace(IReadOnlyList<CharacterBaseData> heroes)
{
    /// All stages for which heroes have artifacts, except those of the highest difficulty.
    readonly Trial[] trials = [.. Trial.All().Where(trial => trial is { IsForItsOwnHeroes: false, Outfit: not null })];

    readonly ILookup<CharacterRoleCategory?, CharacterBaseData> companions =
        heroes.Where(hero => hero.charValue == ObjectRarity.Rare).ToLookup(hero => hero.Role.ToCategory());

    /// The same numbers are the same battles for all heroes.
    public float PercentWon(CharacterBaseData hero, int battles, int first) =>
        100f * Enumerable.Range(first, battles).Count(battle => IsWon(hero, battle)) / battles;

    bool IsWon(CharacterBaseData hero, int battle)
    {
        var random = new Random(battle);
        return IsWon(hero, trials[random.Next(trials.Length)], battle, random);
    }

    /// True if he wins with these artifacts. Only stages are used for which the others have artifacts like `usual`.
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

    /// If the selected companion is the measured hero, the next one is used.
    static CharacterBaseData Draw(CharacterBaseData[] alike, CharacterBaseData measured, Random random)
    {
        var index = random.Next(alike.Length);
        return alike[index] == measured ? alike[(index + 1) % alike.Length] : alike[index];
    }
}
