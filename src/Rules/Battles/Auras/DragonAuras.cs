using Game.Characters;

namespace Game.Battles.Auras;

/// A dragon makes its side stronger, the more so the more of its own faction are in the party.
public sealed class DragonAuras(IAurasConfig config) : IStatSource
{
    public StatFilter Filter => StatFilter.Auras;

    public float? GetModifierValue(ICharacter character, ModifierType type, StatFilter filter, ref float multiplier, ref int additive)
    {
        if (character.ContextData.Battle is not { } battle || character.Player is not { Dragon: { } dragon } player) return null;
        var weight = dragon.AuraModifier * config.GetFactionMultiplier(player.Party.Count(member => member.Faction == dragon.Faction));
        foreach (var aura in dragon.ContextData.CharacterAuras)
            if (aura.Condition?.IsValid(character, battle.BattleInfo) != false
                && CharacterModifier.GetModifierValue(type, aura.Modifier, CharacterModifier.MultiplyType.Sum, ref multiplier, ref additive, weight) is { } set) return set;
        return null;
    }
}
