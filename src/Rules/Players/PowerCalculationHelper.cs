using Game.Characters;

namespace Game.Players;

public static class PowerCalculationHelper
{
    public static int CalcPartyStrength(IEnumerable<ICharacter>? characters, ICharacter? dragon) =>
        CalcArmyStrength(characters, dragon == null ? [] : [dragon]);

    /// The combined strength of several waves: more than that of the strongest wave, but less than their sum, since the opponent fights them one after
    /// another. A party with the same strength usually wins, but with losses.
    public static int CalcWavesStrength(IEnumerable<IEnumerable<ICharacter>> waves, ICharacter? dragon) =>
        (int)Math.Sqrt(waves.Sum(wave => Math.Pow(CalcPartyStrength(wave, dragon), 2)));

    public static int CalcArmyStrength(IEnumerable<ICharacter>? characters, IEnumerable<ICharacter>? dragons) =>
        (characters ?? []).Concat(dragons ?? []).Sum(character => character.Power);
}
