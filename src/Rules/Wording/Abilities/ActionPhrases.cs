using Game.Battles.Actions;
using Game.Battles.Actions.Arrivals;
using Game.Battles.Actions.Shields;
using Game.Battles.Actions.Statuses;
using Game.Battles.Targets;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Infrastructure.Formatting;
using static Game.Wording.GameConsts.AbilityDesc;
using Phrases = Game.Wording.GameConsts.AbilityDesc.Action;

namespace Game.Wording.Abilities;

/// What an action does, in words.
static class ActionPhrases
{
    public static string Describe(this BattleAtomicAction action, TagsHolder tags)
    {
        var target = action is ITargetSelectionStrategyHolder { TargetSelectionStrategy: { } strategy } and not BattleAtomicActionSpawn ? strategy.Describe(tags) : "";
        return action switch
        {
            BattleAtomicActionAttack attack => Phrases.Attack(target, attack.attacksCount, tags.Number("atk-dmg", GetDamage(attack, tags)), attack.ignoreShield, attack.ignoreDefense, attack.cannotBeBlocked),
            BattleAtomicActionRetaliate retaliate => Phrases.Retaliate(Enum.Parse<CharacterAbilityRangeType>($"{retaliate.acceptedRangeType}")),
            BattleAtomicActionAttackWithDefaultAbility => Phrases.AttackWithDefaultAbility(),
            BattleAtomicActionKill => Phrases.Kill(target),

            BattleAtomicActionChangeHealth change => Phrases.ChangeHealth(target, HpRatio(change.healthMultiplier),
                HpUpgrade(UpgradeComponentId.AtomicActionChangeHealth, change.healthMultiplier > 0), change.healthMultiplier > 0, change.baseHealthValue),
            BattleAtomicActionChangeHealthSelf change => Phrases.ChangeHealthSelf(HpRatio(change.healthMultiplier),
                HpUpgrade(UpgradeComponentId.AtomicActionChangeHealthSelf, change.healthMultiplier > 0), change.healthMultiplier),
            BattleAtomicActionChangeMaxHealth change => Phrases.ChangeMaxHealth(target, HpRatio(change.healthMultiplier), change.baseHealthValue),
            BattleAtomicActionAddShields add => Phrases.AddShields(target, Shields(add.shieldsToAdd), add.maxShields > 0 ? tags.Number("max-shields", ShieldsOf(add.maxShields)) : "", add.maxShields),
            BattleAtomicActionDestroyShields destroy => Phrases.DestroyShields(target, Shields(destroy.shieldsToDestroy)),
            BattleAtomicActionDestroyAllShields => Phrases.DestroyAllShields(target),
            BattleAtomicActionStealShields steal => Phrases.StealShields(target, Shields(steal.shieldsToSteal)),

            BattleAtomicActionApplyStatus { status.IsTechnicalStatus: true } => "",
            BattleAtomicActionApplyStatus apply => Phrases.ApplyStatus(target, apply.lifespan, tags.Status(apply.status),
                apply.chance < 100 ? Chance(apply.status, ActionValues.ChanceToSet(apply.GetChance(tags.Character?.Data, tags.Ability, 0))) : "sets",
                Duration(apply.status, apply.GetDuration(tags.Character?.Data, tags.Ability))),
            BattleAtomicActionAddSelfInfiniteStatus add => add.hideInDescription ? "" : add.status.Describe(tags),
            BattleAtomicActionAddTargetPermanentModifiers add => Phrases.AddTargetPermanentCharacterModifiers(add.modifiers.Describe(tags)),
            BattleAtomicActionAddSelfPermanentModifiers add => Phrases.AddSelfPermanentCharacterModifiers(add.modifiers.Describe(tags)),
            BattleAtomicActionChangeSpecificStatusDuration change => Phrases.ChangeSpecificStatusDuration(target, tags.Status(change.status),
                ChanceToChange(change, TagsHolder.NameOf(change.status)), Duration(change.status, Math.Abs(change.turns))),
            BattleAtomicActionChangeStatusDuration change => Phrases.ChangeStatusDuration(target, change.statusEffectType, IsRandom(change.abilitySelection),
                ChanceToChange(change, $"{change.statusEffectType}"), tags.Number($"{change.statusEffectType}-duration", ActionValues.TurnsDuration(Math.Abs(change.turns)))),
            BattleAtomicActionCopyBuffsToSelf copy => Phrases.CopyBuffsToSelf(target, BuffDuration(copy.appliedStatusDuration), IsRandom(copy.abilitySelection)),
            BattleAtomicActionCopyStatusesFromSelf copy => Phrases.CopyStatuses(copy.statusEffectType, target,
                tags.Number($"{copy.statusEffectType}-duration", ActionValues.TurnsDuration(copy.statusesDuration))),
            BattleAtomicActionForceAction force => Phrases.ForceAction(target, force.status.Describe(tags)),
            BattleAtomicActionRemoveAllStatuses remove => Phrases.RemoveStatusesByType(target, remove.chancePerTarget, remove.statusEffectType),
            BattleAtomicActionRemoveRandomStatus remove => Phrases.RemoveRandomStatusByType(target, remove.chancePerTarget, remove.statusEffectType),
            BattleAtomicActionRemoveSpecificStatuses remove => Phrases.RemoveStatuses(target, remove.statuses.Select(tags.Status), remove.chancePerTarget),
            BattleAtomicActionReplaceStatus replace => Phrases.UpgradeStatus(target, replace.lifespan, tags.Status(replace.existingStatus), tags.Status(replace.statusToApply),
                Duration(replace.statusToApply, replace.duration)),
            BattleAtomicActionStealBuffs steal => Phrases.StealBuffs(target, BuffDuration(steal.appliedStatusDuration), IsRandom(steal.abilitySelection),
                steal.chance < 100 ? tags.Number("Buff-chance", ActionValues.ChanceToSteal(steal.GetChance(tags.Character?.Data, tags.Ability))) : "steals"),

            BattleAtomicActionMaxAbilitiesCooldown max => Phrases.SetMaxAbilitiesCooldown(target, IsRandom(max.abilitySelection), max.changeType == AtomicActionParamsCooldownResetType.Full),
            BattleAtomicActionResetAbilitiesCooldown reset => Phrases.ResetAbilitiesCooldown(target, IsRandom(reset.abilitySelection), reset.resetType == AtomicActionParamsCooldownResetType.Full),
            BattleAtomicActionGainTurns gain => Phrases.GainTurn(target, gain.targetSelectionStrategy is BattleAtomicActionTargetSelectionStrategySingle
                or BattleAtomicActionTargetSelectionStrategySelf or BattleAtomicActionTargetSelectionStrategyTargetsByScoreBase, gain.gainActionOnly),

            BattleAtomicActionMoveToTarget => Phrases.MoveToNearest(target),
            BattleAtomicActionPush push => Phrases.Push(target, push.distance),
            BattleAtomicActionPull pull => Phrases.Pull(target, pull.shouldIgnoreObstacles),
            BattleAtomicActionSwitchLocations => Phrases.SwitchLocations(),

            BattleAtomicActionSpawn spawn => Phrases.Spawn(spawn.targetSelectionStrategy.DescribePlace(), tags.Number("character", GetMinions(spawn, tags)), spawn.maxMinions),
            BattleAtomicActionSpawnCopy => Phrases.SpawnCopy(target),
            BattleAtomicActionSpawnWithDefaultAbility => Phrases.SpawnWithDefaultAbility(),
            BattleAtomicActionReviveSelf revive => Phrases.ReviveSelf(ReviveRatio(revive), ReviveUpgrade(UpgradeComponentId.AtomicActionReviveLastDeadAlly)),
            BattleAtomicActionReviveLastDeadAlly revive => Phrases.ReviveLastDeadAlly(ReviveRatio(revive), ReviveUpgrade(UpgradeComponentId.AtomicActionReviveLastDeadAlly)),
            BattleAtomicActionReviveAllDeadAlliesInWave revive => Phrases.ReviveAllDeadAlliesInWave(ReviveRatio(revive), ReviveUpgrade(UpgradeComponentId.AtomicActionReviveAllDeadAlliesInWave)),
            BattleAtomicActionResurrectDeadEnemyAsAlly revive => Phrases.ResurrectDeadEnemyAsAlly(ReviveRatio(revive), ReviveUpgrade(UpgradeComponentId.AtomicActionResurrectDeadEnemyAsAlly)),

            BattleAtomicActionMove or BattleAtomicActionSetTarget or BattleAtomicActionSaveLastTargetsInStep or BattleAtomicActionPortalSpawn or BattleAtomicActionPortalDisappear => "",
            _ => throw new NotImplementedException($"{action.GetType().Name} has no words"),
        };

        string HpRatio(float multiplier) => tags.Number("hp-ratio", ActionValues.HealthPercentValue(multiplier));
        string HpUpgrade(UpgradeComponentId component, bool isHeal) => tags.Upgrade("hp", ActionValues.ChangeHealthUpgradeValue(UpgradesOf(component), isHeal));
        string ReviveRatio(BattleAtomicActionReviveBase revive) => tags.Number("hp-ratio", $"{revive.reviveHpRatio}");
        string ReviveUpgrade(UpgradeComponentId component) => tags.Upgrade("revive-hp", ActionValues.ReviveMaxHealthUpgradeValue(UpgradesOf(component)));
        float UpgradesOf(UpgradeComponentId component) => AbilityUpgradeUtils.GetSumUpgradeValue(tags.Character?.Data, tags.Ability, component, 0);
        string Shields(int shields) => tags.Number("shields", ShieldsOf(shields));
        string ShieldsOf(int shields) => ActionValues.ShieldsValue(shields, tags.ShowInlineSprites);
        string Chance(CharacterStatusBaseData status, string value) => tags.Number($"{TagsHolder.NameOf(status)}-chance", value);
        string Duration(CharacterStatusBaseData status, int turns) => tags.Number($"{TagsHolder.NameOf(status)}-duration", ActionValues.TurnsDuration(turns));
        string BuffDuration(int turns) => tags.Number("Buff-duration", ActionValues.TurnsDuration(turns));
        string ChanceToChange(BattleAtomicActionChangeDurationBase change, string name) => change.chancePerTarget < 100
            ? tags.Number($"{name}-chance", ActionValues.ChanceToIncrease(change.GetChance(tags.Character?.Data, tags.Ability), change.turns))
            : ActionValues.ChanceToIncrease(change.chancePerTarget, change.turns);
    }

    public static string Describe(this IReadOnlyList<CharacterModifier> modifiers, TagsHolder tags) => Modifiers.AppendModifiers(modifiers, modifier =>
        tags.Number($"{modifier.ModifierType}", Modifiers.GetModifierDescription(modifier, tags.ShowInlineSprites, tags.ShouldAddLink)));

    static bool IsRandom(AtomicActionParamsAbilitySelection selection) => selection == AtomicActionParamsAbilitySelection.Random;

    /// Of nobody in particular only the share of the attack can be told.
    static string GetDamage(BattleAtomicActionAttack attack, TagsHolder tags)
    {
        var share = attack.GetDamageMultiplier(tags.Character?.Data, tags.Ability);
        return $"{(tags.Character is { } character ? (share * character.Attack).SafeRound().ToGameString() : $"{MathF.Round(share * 100)}%")} {DamageClause(tags.ShowInlineSprites)}";
    }

    static string GetMinions(BattleAtomicActionSpawn spawn, TagsHolder tags)
    {
        var (rank, ascension) = (tags.Character?.Rank ?? 1, tags.Character?.AscensionLevel ?? 0);
        var level = tags.Character is { } character ? spawn.GetMinionLevel(character, tags.Ability) : 1;
        return ActionValues.CharacterValue(spawn.spawnAmount, [.. spawn.SpawnedCharactersBaseData], level, rank, ascension,
            CharacterGrowthExtensions.ComputeDisplayLevel(level, rank, false), tags.Character?.ContextData.Battle != null);
    }
}
