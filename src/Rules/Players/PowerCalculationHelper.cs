using Game.Characters;

namespace Game.Players;

public static class PowerCalculationHelper
{
    public static int CalcPartyStrength(IEnumerable<ICharacter>? characters, ICharacter? dragon) =>
        CalcArmyStrength(characters, dragon == null ? [] : [dragon]);

    /// Waves wear a party down one after the other: together they count for more than the strongest, and for less than all at once.
    /// Whoever has as much usually wins, but hardly unhurt.
    public static int CalcWavesStrength(IEnumerable<IEnumerable<ICharacter>> waves, ICharacter? dragon) =>
        (int)Math.Sqrt(waves.Sum(wave => Math.Pow(CalcPartyStrength(wave, dragon), 2)));

    public static int CalcArmyStrength(IEnumerable<ICharacter>? characters, IEnumerable<ICharacter>? dragons) =>
        (characters ?? []).Concat(dragons ?? []).Sum(character => character.Power);
}
