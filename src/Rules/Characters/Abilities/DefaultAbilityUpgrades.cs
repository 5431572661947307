using Game.Battles.Actions;
using Game.Battles.Actions.Statuses;
using static Game.Characters.Abilities.UpgradeComponentId;

namespace Game.Characters.Abilities;

/// The upgrades of an ability for which the content defines none: first its effects grow, and the last upgrade shortens its cooldown.
static class DefaultAbilityUpgrades
{
    const int CHANCE = 0, DAMAGE = 1, SHORTEST_COOLDOWN = 3;

    public static AbilityUpgradeData[] Of(CharacterAbilityBaseData ability)
    {
        var upgrades = ability.Steps.SelectMany(step => step.Actions).SelectMany(action => Of(action, ability.TargetType))
            .DistinctBy(upgrade => upgrade.UpgradeComponentId).ToArray();
        return [.. upgrades, .. upgrades, .. ability.Cooldown >= SHORTEST_COOLDOWN ? new AbilityUpgradeData[] { new(AbilityCooldown, 0, 1) } : []];
    }

    static AbilityUpgradeData[] Of(BattleAtomicAction action, CharacterAbilityTargetType target) => action switch
    {
        BattleAtomicActionAttack => [new(AtomicActionAttack, DAMAGE, 10)],
        BattleAtomicActionApplyStatus { chance: < 90 } => [new(AtomicActionApplyStatus, CHANCE, 5)],
        // If an ability costs an ally's health, the upgrade reduces that damage.
        BattleAtomicActionChangeHealth { IsDamaging: true, TargetSelectionStrategy: var whom }
            when (whom.AffectedTargetType ?? target) == CharacterAbilityTargetType.Ally => [new(AtomicActionChangeHealth, 0, -.1f)],
        BattleAtomicActionChangeHealth => [new(AtomicActionChangeHealth, 0, .1f)],
        _ => [],
    };
}
