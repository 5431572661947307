using Game.Arena;
using Game.Characters;

namespace Game.Players.Statuses;

/// Adds the player's global bonuses to his characters' stats.
public sealed class PlayerBonusStatSource : IStatSource
{
    /// A reused list of modifiers. One per thread, since battles are simulated in parallel.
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
