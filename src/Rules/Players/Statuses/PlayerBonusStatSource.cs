using Game.Arena;
using Game.Characters;

namespace Game.Players.Statuses;

/// Adds the bonuses that a player has for all his characters to their stats: those from the pillars of power and from the arena.
public sealed class PlayerBonusStatSource : IStatSource
{
    /// The list in which the player's global bonuses for a character are collected. Reused, with one list per thread, since battles are simulated in
    /// parallel.
    [ThreadStatic] static List<CharacterModifier>? modifiers;

    public StatFilter Filter => StatFilter.Player;

    public float? GetModifierValue(ICharacter character, ModifierType type, StatFilter filter, ref float multiplier, ref int additive)
    {
        if (character.Player is not { } player) return null;
        (modifiers ??= []).Clear();
        player.AddValidStatuses(character, modifiers, (filter & StatFilter.Player) switch
        {
            StatFilter.PillarsOfPower => GlobalStatusType.PillarsOfPower,
            StatFilter.RuzOri => GlobalStatusType.RuzOri,
            _ => null,
        });
        return CharacterModifier.GetModifierValue(type, modifiers, CharacterModifier.MultiplyType.Sum, ref multiplier, ref additive);
    }
}
