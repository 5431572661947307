/*
 * Estimates the strength of abilities without looking at a battle. CalcAbilityPower adds up the
 * actions of one ability, and GetAbilitiesPower combines these sums into an average per turn for a
 * whole character.
 */
using Game.Battles.Actions;

namespace Game.Characters.Abilities;

/// How strong abilities are, judged by their data alone.
public static class AbilityPower
{
    /// <summary>
    /// An action whose targets are filtered counts for a quarter.
    /// </summary>
    const float FilteredShare = 0.25f;

    extension(CharacterAbilityBaseData ability)
    {
        public float GetAbilityPower(CharacterData characterData) => ability.CalcAbilityPower(false, characterData);

        public float CalcAbilityPower(bool calcDamageOnly, CharacterData characterData)
        {
            var power = 0f;
            foreach (var step in ability.Steps)
                foreach (var action in step.Actions)
                {
                    if (calcDamageOnly && action is not BattleAtomicActionAttack) continue;
                    var share = action.GetActionPower(characterData, ability);
                    // An action of power 100 with a range multiplier of 2 and a filter gives 100 *
                    // 2 * 0.25 = 50. A step condition with multiplier 0.5 then halves it to 25.
                    if (action is ITargetSelectionStrategyHolder { TargetSelectionStrategy: { } strategy })
                        share *= strategy.AbilityCalcRangeMultiplier * (strategy.HasTargetSelectionFilter ? FilteredShare : 1);
                    foreach (var condition in step.Conditions) share *= condition.PowerMultiplier;
                    power += share;
                }
            power *= ability.Trigger?.PowerMultiplier ?? 1;
            // The extra power is added after the trigger's multiplier, so it isn't scaled, and it
            // is left out when only damage counts.
            return calcDamageOnly ? power : power + ability.additionalCalcPower;
        }
    }

    /// The average power per turn over a full cycle of cooldowns: special abilities are used as often as possible, the best default ability in between.
    public static float GetAbilitiesPower(IReadOnlyList<CharacterAbilityBaseData> abilities,
        IReadOnlyList<CharacterAbilityBaseData> traits, CharacterData characterData)
    {
        if (abilities.Count == 0) return 0;
        // The first ability sets the starting value whatever its kind, so there is one even
        // without a default ability.
        var (usual, round) = (abilities[0].GetAbilityPower(characterData), 1);
        foreach (var ability in abilities)
            if (ability.IsDefaultAbility) usual = Math.Max(usual, ability.GetAbilityPower(characterData));
            else if (ability.IsSpecialAbility) round *= ability.Cooldown;
        // The round is the product of the special cooldowns, so each divides it evenly. These
        // cooldowns must not be 0, since AddUp divides by them.
        foreach (var trait in traits) if (trait.IsSpecialAbility) round *= trait.Cooldown;

        var (specialTurns, specialPower, passivePower) = (0, 0.0, 0.0);
        AddUp(abilities);
        AddUp(traits);
        // With cooldowns 3 and 4 the round is 12 turns: 4 and 3 special uses leave 5 usual turns.
        // Powers 300, 400 and 120 give (1200 + 1200 + 600) / 12 = 250. Passive power is added
        // whole, as it isn't tied to a turn.
        return ((float)specialPower + (round - specialTurns) * usual) / round + (float)passivePower;

        void AddUp(IReadOnlyList<CharacterAbilityBaseData> items)
        {
            foreach (var ability in items)
            {
                if (ability.IsPassiveAbility) passivePower += ability.GetAbilityPower(characterData);
                if (!ability.IsSpecialAbility) continue;
                specialTurns += round / ability.Cooldown;
                specialPower += round / ability.Cooldown * ability.GetAbilityPower(characterData);
            }
        }
    }
}
