/*
 * Asks the character's player for the bonuses that apply to it and combines them into one modifier
 * value.
 */
using Game.Arena;
using Game.Characters;

namespace Game.Players.Statuses;

/// What a character gains by belonging to its player.
sealed class PlayerStatSource : IStatSource
{
    public StatFilter Filter => StatFilter.Player;

    public float? GetModifierValue(ICharacter character, ModifierType type, StatFilter filter, ref float multiplier, ref int additive)
    {
        // Without a player, multiplier and additive stay unchanged.
        if (character.Player is not { } player) return null;
        var modifiers = new List<CharacterModifier>();
        // Exactly one of the two sources in the filter limits the bonuses to it; otherwise null
        // requests them all.
        player.AddValidStatuses(character, modifiers, (filter & StatFilter.Player) switch
        {
            StatFilter.PillarsOfPower => GlobalStatusType.PillarsOfPower,
            StatFilter.RuzOri => GlobalStatusType.RuzOri,
            _ => null,
        });
        return CharacterModifier.GetModifierValue(type, modifiers, CharacterModifier.MultiplyType.Product, ref multiplier, ref additive);
    }
}
