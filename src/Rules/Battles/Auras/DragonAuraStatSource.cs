/*
 * Feeds the auras of a side's dragon into the stats of that side's characters during a battle.
 * GetModifierValue passes each matching aura, weighted by CalculateAura, to CharacterModifier,
 * which works on the caller's multiplier and additive.
 */
using Game.Characters;
using Game.Players;

namespace Game.Battles.Auras;

/// Adds the stat bonuses of a side's dragon. They increase with the number of party members of its faction.
public sealed class DragonAuraStatSource(IAurasConfig config) : IStatSource
{
    public StatFilter Filter => StatFilter.Auras;

    /// <summary>
    /// The lock depends on the dragon's rank, the condition on the receiving character. A non-null
    /// result for one aura ends the loop, so the remaining auras are skipped.
    /// </summary>
    public float? GetModifierValue(ICharacter character, ModifierType type, StatFilter filter, ref float multiplier, ref int additive)
    {
        if (character.ContextData.Battle is not { } battle || character.Player is not { Dragon: { } dragon } player) return null;
        var auras = dragon.ContextData.AllCharacterAuras;
        for (var i = 0; i < auras.Count; i++)
            if (auras[i].Modifier.ModifierType == type && !auras[i].IsLocked(dragon) && auras[i].Condition?.IsValid(character, battle.BattleInfo) != false
                && CharacterModifier.GetModifierValue(type, auras[i].Modifier, CharacterModifier.MultiplyType.Sum,
                    ref multiplier, ref additive, CalculateAura(dragon, player)) is { } set) return set;
        return null;
    }

    /// <summary>
    /// With the default table of AurasConfig, an AuraModifier of 2 and four party members of the
    /// dragon's faction give 2 * 1.35 = 2.7.
    /// </summary>
    float CalculateAura(ICharacter dragon, IPlayer player)
    {
        var count = 0;
        foreach (var member in player.Party) if (member.Faction == dragon.Faction) count++;
        return dragon.AuraModifier * config.GetFactionMultiplier(count);
    }
}
