/*
 * Answers what the automation schema in a character's base data says about it: whether a flag is
 * set and how much a factor weighs. A weight comes from the first override that names the factor
 * and whose situation holds in the current battle, then from the schema itself, and without a
 * schema from the factor's default. Nothing is cached, so an answer can change with the battle
 * state.
 */
using Game.Battles.States;
using Game.Characters;

namespace Game.Battles.Automation;

/// Reads the settings that determine how a character acts in automatic battles, such as its flags and the weights of its decisions.
public static class CharacterAutomationExtensions
{
    extension(ICharacter character)
    {
        /// True if a status decides what the character does.
        public bool IsForceControlledCharacter => character.ContextData.HoldsModifier(ModifierType.RunFromEnemies)
            || character.ContextData.HoldsModifier(ModifierType.ForceDefaultAttackAbility) || character.ContextData.HoldsModifier(ModifierType.Provoke);

        public bool IsAIFlagSet(AutomationSchemaFlags flag)
            => character.BaseData.AutomationSchemaData is { Flags.Count: > 0 } schema && schema.Flags.Contains(flag);

        public float GetAIFactorByType(AutomationSchemaFactorType factorType)
        {
            if (character.BaseData.AutomationSchemaData is not { } schema) return factorType.DefaultValue();
            // The order of FactorOverrides decides between several that apply. Find runs first, so
            // the battle is examined only for overrides that name the factor.
            for (var i = 0; i < schema.FactorOverrides.Count; i++)
                if (Find(schema.FactorOverrides[i].Factors, factorType) is { } special && character.IsIn(schema.FactorOverrides[i].Type)) return special;
            return schema.GetFactor(factorType);
        }

        bool IsIn(AutomationSchemaFactorOverrideData.Types situation)
        {
            // Outside a battle no override applies.
            if (character.ContextData.Battle?.BattleState is not { } state) return false;
            return situation switch
            {
                AutomationSchemaFactorOverrideData.Types.LastEnemy => state.GetCharacterActingTeam(character, true).Length == 1,
                AutomationSchemaFactorOverrideData.Types.NoAttackingAllies => !HasAttackingAlly(character, state),
                _ => false,
            };
        }
    }

    static float? Find(IReadOnlyList<AutomationSchemaFactorData> factors, AutomationSchemaFactorType type)
    {
        for (var i = 0; i < factors.Count; i++) if (factors[i].Type == type) return factors[i].Value;
        // Null rather than 0 marks a missing factor, because an override of 0 must still win over
        // the schema's value.
        return null;
    }

    static bool HasAttackingAlly(ICharacter character, IBattleState state)
    {
        // The character itself is skipped, so a lone attacker has no attacking ally.
        foreach (var ally in state.GetCharacterActingTeam(character, false)) if (ally != character && ally.Role.IsAttacker()) return true;
        return false;
    }
}
