using Game.Arena;
using Game.Characters;

namespace Game.Players.Statuses;

/// What the glory of a player gives to its characters.
public sealed class PlayerBonusStatSource : IStatSource
{
    /// One list for each thread, since battles run side by side.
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
