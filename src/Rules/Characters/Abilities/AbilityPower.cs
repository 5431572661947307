using Game.Battles.Actions;

namespace Game.Characters.Abilities;

/// How strong abilities are, by their look on paper.
public static class AbilityPower
{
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
                    if (action is ITargetSelectionStrategyHolder { TargetSelectionStrategy: { } strategy })
                        share *= strategy.AbilityCalcRangeMultiplier * (strategy.HasTargetSelectionFilter ? FilteredShare : 1);
                    foreach (var condition in step.Conditions) share *= condition.PowerMultiplier;
                    power += share;
                }
            power *= ability.Trigger?.PowerMultiplier ?? 1;
            return calcDamageOnly ? power : power + ability.additionalCalcPower;
        }
    }

    /// Over a whole round of cooldowns: each special ability as often as it can, the best default one in between.
    public static float GetAbilitiesPower(IReadOnlyList<CharacterAbilityBaseData> abilities, IReadOnlyList<CharacterAbilityBaseData> traits, CharacterData characterData)
    {
        if (abilities.Count == 0) return 0;
        CharacterAbilityBaseData[] all = [.. abilities, .. traits];
        var special = all.Where(ability => ability.IsSpecialAbility).ToArray();
        var round = special.Aggregate(1, (product, ability) => product * ability.Cooldown);

        var usual = abilities.Where(ability => ability.IsDefaultAbility).Prepend(abilities[0]).Max(ability => ability.GetAbilityPower(characterData));
        var specialTurns = special.Sum(ability => round / ability.Cooldown);
        var specialPower = special.Sum(ability => round / ability.Cooldown * ability.GetAbilityPower(characterData));
        return (specialPower + (round - specialTurns) * usual) / round + all.Where(ability => ability.IsPassiveAbility).Sum(ability => ability.GetAbilityPower(characterData));
    }
}
