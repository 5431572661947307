using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;

/// The results of a hero or dragon against others.
sealed class DuelScore(CharacterBaseData contender)
{
    const int Deadlock = 100;

    /// Abilities that are used in a smaller percentage of battles are reported.
    const int SeldomUsed = 1;

    readonly Dictionary<CharacterAbilityBaseData, int> uses = [];

    public CharacterBaseData Contender => contender;
    public int Battles { get; private set; }
    public int Won { get; private set; }

    /// The number of battles that take too long to watch.
    public int Endless { get; private set; }

    public float PercentWon => Battles == 0 ? 50 : 100f * Won / Battles;

    /// The abilities that are hardly ever used. Permanent modifiers have no steps and aren't counted.
    public List<CharacterAbilityBaseData> Unused =>
        [.. contender.characterAbilities!.Concat(contender.characterTraits!).Where(skill => skill.Steps.Count > 0 && 100 * uses.GetValueOrDefault(skill) < SeldomUsed * Battles)];

    public string Complaint => Unused.Count == 0 ? "" : $" (seldom: {string.Join(", ", Unused.Select(skill => skill.DisplayName))})";

    /// True if the win rate is at most this many percentage points from 50, and all abilities are used.
    public bool IsWithin(int points) => Math.Abs(PercentWon - 50) <= points && Unused.Count == 0;

    public void Count(bool isWon, int turns, IEnumerable<ICharacter?> side)
    {
        Battles++;
        if (isWon) Won++;
        if (turns > Deadlock) Endless++;
        if (side.FirstOrDefault(character => character?.BaseId == contender.id) is not { } measured) return;
        foreach (var skill in measured.ContextData.CharacterAbilities.Concat(measured.ContextData.CharacterTraits))
            if (skill.Uses > 0) uses[skill.AbilityFixedData] = uses.GetValueOrDefault(skill.AbilityFixedData) + 1;
    }

    public override string ToString() => $"{contender.displayName} {PercentWon:0}{Complaint}";
}
