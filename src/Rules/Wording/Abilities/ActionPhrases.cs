/*
 * Turns the actions of an ability into text for the player, with numbers and statuses put in
 * through the TagsHolder. AbilityDescriptions calls Describe for each action of a step. Describe
 * handles the actions that have nothing to tell or need several sentences, and hands the rest to
 * Clause. Clause works out whom the action affects, picks a phrase key by the action's type and
 * fills it through its local functions. Chance, Capped, Lasting and Ignoring nest one clause in
 * another, so Describe makes a sentence of it only at the end. Tags are numbered, so the order in
 * which they are created matters.
 */
using Game.Battles.Actions;
using Game.Battles.Actions.Arrivals;
using Game.Battles.Actions.Shields;
using Game.Battles.Actions.Statuses;
using Game.Battles.Atomics;
using Game.Battles.Targets;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Infrastructure.Formatting;
using static Game.Characters.Statuses.CharacterStatusBaseData;
using static Game.Wording.Abilities.PhraseGrammar;
using static Game.Wording.GameConsts.AbilityDesc;

namespace Game.Wording.Abilities;

/// Describes the actions of abilities. The subject of the sentences is the acting character.
static class ActionPhrases
{
    /// <summary>
    /// An empty result leaves the action out of the description. Moves, portals and saved targets
    /// have no arm of their own in Clause, so they must be caught here; a technical status is
    /// caught too, although Clause could describe other applied statuses. A status that is forced
    /// or added without end is told by its own effects, through Describe in AbilityDescriptions. A
    /// spawn gets a second line only if maxMinions is above 0.
    /// </summary>
    public static string Describe(this BattleAtomicAction action, TagsHolder tags) => action switch
    {
        BattleAtomicActionAddSelfInfiniteStatus add => add.hideInDescription ? "" : add.status.Describe(tags),
        BattleAtomicActionAddTargetPermanentModifiers add => "Phrases.Do.ChangeTarget".TranslatePhrase().LeadsTo(add.modifiers.Describe(tags)),
        BattleAtomicActionAddSelfPermanentModifiers add => "Phrases.Do.ChangeSelf".TranslatePhrase().LeadsTo(add.modifiers.Describe(tags)),
        BattleAtomicActionForceAction force =>
            Lines("Phrases.Do.Force".TranslatePhrase(("whom", force.targetSelectionStrategy.Describe(tags))).Sentence(), force.status.Describe(tags)),
        BattleAtomicActionSpawn spawn => Lines(
            "Phrases.Do.Summon".TranslatePhrase(("thing", tags.Number("character", GetMinions(spawn, tags))),
                ("place", spawn.targetSelectionStrategy.DescribePlace()))
                .Sentence(),
            spawn.maxMinions > 0 ? "Phrases.Limit.Minions".TranslatePhrase(("amount", spawn.maxMinions)).Sentence() : ""),
        BattleAtomicActionApplyStatus { status.IsTechnicalStatus: true } or BattleAtomicActionMove or BattleAtomicActionSaveLastTargetsInStep
            or BattleAtomicActionPortalSpawn or BattleAtomicActionPortalDisappear => "",
        _ => Clause(action, tags).Sentence(),
    };

    /// <summary>
    /// Gives one line per modifier, without those that only change the appearance material. The
    /// number is passed as a function, so its tag is created only when GetModifierTypeDescription
    /// calls for it.
    /// </summary>
    public static string Describe(this IReadOnlyList<CharacterModifier> modifiers, TagsHolder tags) => Lines(modifiers
        .Where(modifier => modifier.ModifierType != ModifierType.TechnicalAppearanceMaterial)
        .Select(modifier => Modifiers.GetModifierTypeDescription(modifier,
            () => tags.Number($"{modifier.ModifierType}", Modifiers.GetModifierDescription(modifier, tags.ShowInlineSprites, tags.ShouldAddLink))).Sentence()));

    /// <summary>
    /// Returns a clause that isn't yet a sentence, so that it can be nested in another phrase. A
    /// type without an arm throws, and nothing on the way up to CreateDescription catches that, so
    /// a new action needs an arm here or in Describe before an ability uses it.
    /// </summary>
    static string Clause(BattleAtomicAction action, TagsHolder tags)
    {
        // Null for an action that holds no strategy. Then whom is empty and the action counts as
        // the character's own.
        var strategy = (action as ITargetSelectionStrategyHolder)?.TargetSelectionStrategy;
        var whom = strategy?.Describe(tags) ?? "";
        // Decides between pairs of verbs such as gain and give, or recover and heal. A self
        // strategy with a filter doesn't count as own, so it gets the wording for others, with
        // whom filled from the strategy.
        var isOwn = strategy is null or BattleAtomicActionTargetSelectionStrategySelf { targetSelectionFilter: null };
        // Either can be null: data if there is no character, ability if the described definition
        // isn't an ability. The calls for chances, durations and upgrades receive them as they
        // are.
        var (data, ability) = (tags.Character?.Data, tags.Ability);
        // The arm for shields with a cap must come before the general one: with maxShields 5 the
        // gain is wrapped by Capped, with 0 it is told alone. Applying a status nests deepest: Do
        // names the status, Lasting adds the duration and Perhaps puts the chance around both.
        // Some keys contain an enum value, such as acceptedRangeType or EffectType, so a new value
        // there needs a phrase of its own.
        return action switch
        {
            BattleAtomicActionAttack attack => Ignoring(
                (attack.attacksCount > 1 ? "Phrases.Do.Attacks" : "Phrases.Do.Attack")
                    .TranslatePhrase(("whom", whom), ("thing", tags.Number("atk-dmg", GetDamage(attack, tags))), ("amount", attack.attacksCount)),
                (attack.ignoreShield, "Phrases.Ignored.Shields"), (attack.ignoreDefense, "Phrases.Ignored.Defense"),
                (attack.cannotBeBlocked, "Phrases.Ignored.Blocks")),
            BattleAtomicActionRetaliate retaliate => Do($"Phrases.Do.Retaliate{retaliate.acceptedRangeType}"),
            BattleAtomicActionAttackWithDefaultAbility => Do("Phrases.Do.DefaultAttack", "@defaultSkill"),
            BattleAtomicActionKill => Do(isOwn ? "Phrases.Do.Perish" : "Phrases.Do.Kill"),
            BattleAtomicActionSetTarget => Do("Phrases.Do.Aim"),

            BattleAtomicActionChangeHealth change => ChangeHealth(change.healthMultiplier, change.baseHealthValue, UpgradeComponentId.AtomicActionChangeHealth),
            BattleAtomicActionChangeHealthSelf change =>
                ChangeHealth(change.healthMultiplier, AbilityBaseHealthValue.SelfMaxHealth, UpgradeComponentId.AtomicActionChangeHealthSelf),
            BattleAtomicActionChangeMaxHealth change => Do(
                change.healthMultiplier > 0 ? "Phrases.Do.RaiseMaxHealth" : "Phrases.Do.LowerMaxHealth",
                Share(change.healthMultiplier, change.baseHealthValue)),

            BattleAtomicActionAddShields { maxShields: > 0 } add => Capped(Give(Shields(add.shieldsToAdd)), Shields(add.maxShields, "max-shields")),
            BattleAtomicActionAddShields add => Give(Shields(add.shieldsToAdd)),
            BattleAtomicActionDestroyShields destroy => Do("Phrases.Do.Break", Shields(destroy.shieldsToDestroy)),
            BattleAtomicActionDestroyAllShields => Do("Phrases.Do.Break", "Phrases.Thing.AllShields".TranslatePhrase()),
            BattleAtomicActionStealShields steal => Do("Phrases.Do.Steal", Shields(steal.shieldsToSteal)),

            BattleAtomicActionApplyStatus apply => Perhaps(apply.status, apply.chance, apply.GetChance(data, ability, 0), () => Lasting(
                Do(isOwn ? "Phrases.Do.GainStatus" : $"Phrases.Do.{apply.status.EffectType}", tags.Status(apply.status)),
                Turns(apply.status, apply.GetDuration(data, ability)), apply.lifespan)),
            BattleAtomicActionReplaceStatus replace => Lasting(
                "Phrases.Do.Replace".TranslatePhrase(("whom", whom), ("thing", tags.Status(replace.existingStatus)),
                    ("other", tags.Status(replace.statusToApply))),
                Turns(replace.statusToApply, replace.duration), replace.lifespan),
            BattleAtomicActionChangeSpecificStatusDuration change => ChangeDuration(change, change.status, change.status.Thing(tags)),
            BattleAtomicActionChangeStatusDuration change =>
                ChangeDuration(change, change.statusEffectType, Choice(change.abilitySelection, change.statusEffectType)),
            BattleAtomicActionStealBuffs steal => Perhaps(StatusEffectType.Buff, steal.chance, steal.GetChance(data, ability), () => Lasting(
                Do("Phrases.Do.Steal", Choice(steal.abilitySelection, StatusEffectType.Buff)), Turns(StatusEffectType.Buff, steal.appliedStatusDuration))),
            BattleAtomicActionCopyBuffsToSelf copy => Lasting(
                Do("Phrases.Do.Copy", Choice(copy.abilitySelection, StatusEffectType.Buff)), Turns(StatusEffectType.Buff, copy.appliedStatusDuration)),
            BattleAtomicActionCopyStatusesFromSelf copy => Lasting(
                Do("Phrases.Do.PassOn", Choice(AtomicActionParamsAbilitySelection.All, copy.statusEffectType)),
                Turns(copy.statusEffectType, copy.statusesDuration)),
            BattleAtomicActionRemoveAllStatuses remove =>
                Remove(Choice(AtomicActionParamsAbilitySelection.All, remove.statusEffectType), remove.chancePerTarget),
            BattleAtomicActionRemoveRandomStatus remove =>
                Remove(Choice(AtomicActionParamsAbilitySelection.Random, remove.statusEffectType), remove.chancePerTarget),
            BattleAtomicActionRemoveSpecificStatuses remove => Remove(And(remove.statuses.Select(status => status.Thing(tags))), remove.chancePerTarget),

            BattleAtomicActionMaxAbilitiesCooldown max => Cooldown(max.changeType, max.abilitySelection, "Phrases.Do.Tire", "Phrases.Do.Extend"),
            BattleAtomicActionResetAbilitiesCooldown reset => Cooldown(reset.resetType, reset.abilitySelection, "Phrases.Do.Refresh", "Phrases.Do.Shorten"),
            BattleAtomicActionGainTurns gain => Give((gain.gainActionOnly ? "Phrases.Thing.ExtraAction" : "Phrases.Thing.ExtraTurn").TranslatePhrase()),

            BattleAtomicActionMoveToTarget => Do("Phrases.Do.Move"),
            BattleAtomicActionPush push => Do("Phrases.Do.Push", NounPhrases.Tiles(push.distance)),
            BattleAtomicActionPull pull => Ignoring(Do("Phrases.Do.Pull"), (pull.shouldIgnoreObstacles, "Phrases.Ignored.Obstacles")),
            BattleAtomicActionSwitchLocations => Do("Phrases.Do.Swap"),

            BattleAtomicActionSpawnCopy => Do("Phrases.Do.Double"),
            BattleAtomicActionSpawnWithDefaultAbility => Do("Phrases.Do.DefaultSummon"),
            BattleAtomicActionReviveSelf revive => Revive("Phrases.Do.ReviveSelf", revive, UpgradeComponentId.AtomicActionReviveLastDeadAlly),
            BattleAtomicActionReviveLastDeadAlly revive => Revive("Phrases.Do.ReviveAlly", revive, UpgradeComponentId.AtomicActionReviveLastDeadAlly),
            BattleAtomicActionReviveAllDeadAlliesInWave revive =>
                Revive("Phrases.Do.ReviveAll", revive, UpgradeComponentId.AtomicActionReviveAllDeadAlliesInWave),
            BattleAtomicActionResurrectDeadEnemyAsAlly revive =>
                Revive("Phrases.Do.ReviveEnemy", revive, UpgradeComponentId.AtomicActionResurrectDeadEnemyAsAlly),
            _ => throw new NotImplementedException($"{action.GetType().Name} has no words"),
        };

        // Fills the three placeholders that the simple phrases share. whom comes from the
        // enclosing method, and thing and turns stay empty unless given.
        string Do(string key, string thing = "", string turns = "") => key.TranslatePhrase(("whom", whom), ("thing", thing), ("turns", turns));
        string Give(string thing) => Do(isOwn ? "Phrases.Do.Gain" : "Phrases.Do.Give", thing);
        // The cap uses a tag name other than the amount's, so adding 2 shields up to 5 gives
        // "shields" for the 2 and "max-shields" for the 5.
        string Shields(int amount, string tag = "shields") => tags.Number(tag, ActionValues.ShieldsValue(amount, tags.ShowInlineSprites));
        // Names the tag after the status or the kind of status, so a stolen buff's duration
        // becomes "Buff-duration".
        string Turns(object status, int turns) => tags.Number($"{TagOf(status)}-duration", ActionValues.TurnsDuration(turns));
        // Writes the chance directly, not as a tag and without upgrades, unlike Perhaps. From 100
        // up, no chance is mentioned.
        string Remove(string thing, int chance) => chance < 100 ? Chance($"{chance}", Do("Phrases.Do.Remove", thing)) : Do("Phrases.Do.Remove", thing);
        float UpgradesOf(UpgradeComponentId component) => AbilityUpgradeUtils.GetSumUpgradeValue(data, ability, component, 0);

        // The tag of the chance must be created before those of the clause, since tags are numbered.
        string Perhaps(object status, int chance, int upgraded, Func<string> clause)
            => chance < 100 ? Chance(tags.Number($"{TagOf(status)}-chance", $"{upgraded}"), clause()) : clause();

        // The sign of turns selects the verb and the number is shown without it: -2 gives Shorten
        // with 2, while 2 gives Extend with 2. The base chancePerTarget decides whether a chance
        // is mentioned, but the number shown is the one from GetChance, which is given the
        // character's data and the ability.
        string ChangeDuration(BattleAtomicActionChangeDurationBase change, object status, string thing)
            => Perhaps(status, change.chancePerTarget, change.GetChance(data, ability),
            () => Do(change.turns < 0 ? "Phrases.Do.Shorten" : "Phrases.Do.Extend", thing, Turns(status, Math.Abs(change.turns))));

        // Full takes the wording for the whole cooldown, and any other type the one by turn. The
        // duration passed is 1 in both cases, as plain text and not as a tag.
        string Cooldown(AtomicActionParamsCooldownResetType type, AtomicActionParamsAbilitySelection selection, string wholly, string byTurn) =>
            Do(type == AtomicActionParamsCooldownResetType.Full ? wholly : byTurn, Choice(selection, "Cooldown"), ActionValues.TurnsDuration(1));

        // The sign and isOwn select one of four verbs: 0.2 on oneself is Recover and on others
        // Heal, -0.2 is Lose or Drain. Zero goes with the losses. The share is made before the
        // upgrade, so the tag "hp-ratio" is created before "hp".
        string ChangeHealth(float multiplier, AbilityBaseHealthValue basis, UpgradeComponentId component) => Do(
            multiplier > 0 ? isOwn ? "Phrases.Do.Recover" : "Phrases.Do.Heal" : isOwn ? "Phrases.Do.Lose" : "Phrases.Do.Drain",
            Share(multiplier, basis) + tags.Upgrade("hp", ActionValues.ChangeHealthUpgradeValue(UpgradesOf(component), multiplier > 0)));

        // When the action affects others, a share of the actor's own maximum health needs its own
        // wording, or it would read as the target's health. When the actor is the target, both
        // kinds of maximum health read the same. Any basis not listed is worded as damage.
        string Share(float multiplier, AbilityBaseHealthValue basis) => (basis switch
        {
            AbilityBaseHealthValue.SelfMaxHealth when !isOwn => "Phrases.Share.OwnHealth",
            AbilityBaseHealthValue.SelfMaxHealth or AbilityBaseHealthValue.TargetMaxHealth => "Phrases.Share.Health",
            AbilityBaseHealthValue.DamageInflictedPerTarget => "Phrases.Share.DamageEach",
            _ => "Phrases.Share.Damage",
        }).TranslatePhrase(("percent", tags.Number("hp-ratio", ActionValues.HealthPercentValue(multiplier))));

        // reviveHpRatio goes into the percent unscaled, whereas Share has its multiplier formatted
        // by HealthPercentValue. The upgrade value is appended after the phrase, under its own
        // tag.
        string Revive(string key, BattleAtomicActionReviveBase revive, UpgradeComponentId component) => Do(key,
            "Phrases.Thing.Health".TranslatePhrase(("percent", tags.Number("hp-ratio", $"{revive.reviveHpRatio}")))
            + tags.Upgrade("revive-hp", ActionValues.ReviveMaxHealthUpgradeValue(UpgradesOf(component))));
    }

    /// <summary>
    /// Takes an object because callers pass either a status or a kind of status. A status gives the
    /// name that SetStatuses also matches placeholders against; an enum value gives its own name,
    /// such as "Buff".
    /// </summary>
    static string TagOf(object thing) => thing is CharacterStatusBaseData status ? TagsHolder.NameOf(status) : $"{thing}";
    /// <summary>
    /// Joins both names into the key: All and Buff give "Phrases.Thing.AllBuff". A new selection or
    /// kind therefore needs a phrase for each pair in use.
    /// </summary>
    static string Choice(AtomicActionParamsAbilitySelection selection, object kind) => $"Phrases.Thing.{selection}{kind}".TranslatePhrase();
    static string Chance(string chance, string clause) => "Phrases.Do.Perhaps".TranslatePhrase(("chance", chance), ("action", clause));
    static string Capped(string clause, string most) => "Phrases.Do.Capped".TranslatePhrase(("action", clause), ("thing", most));

    /// <summary>
    /// The lifespan is part of the key, so each value in use needs a phrase. turns is passed for
    /// all lifespans. Stolen and copied statuses use the default, as their actions give no lifespan
    /// here.
    /// </summary>
    static string Lasting(string clause, string turns, StatusLifespan lifespan = StatusLifespan.DurationBased) =>
        $"Phrases.Lasting.{lifespan}".TranslatePhrase(("action", clause), ("turns", turns));

    /// <summary>
    /// Names only the things whose flag is set. With none set, And is expected to return an empty
    /// string, and the clause comes back unchanged instead of ending in an empty list.
    /// </summary>
    static string Ignoring(string clause, params (bool IsIgnored, string Key)[] things) =>
        And(things.Where(thing => thing.IsIgnored).Select(thing => thing.Key.TranslatePhrase())) is not "" and var ignored
            ? "Phrases.Do.Ignoring".TranslatePhrase(("action", clause), ("thing", ignored)) : clause;

    /// The damage as a number, or as a percentage of the attack if there is no character.
    static string GetDamage(BattleAtomicActionAttack attack, TagsHolder tags)
    {
        // With a share of 1.5, a character with 200 attack gives 300, and no character gives 150
        // percent.
        var share = attack.GetDamageMultiplier(tags.Character?.Data, tags.Ability);
        return tags.Character is { } character
            ? DamageClause((share * character.Attack).SafeRound().ToGameString(), tags.ShowInlineSprites)
            : DamageShare($"{MathF.Round(share * 100)}".InPercent(), tags.ShowInlineSprites);
    }

    /// <summary>
    /// Describes the summoned characters with the values they would have for this owner. Without an
    /// owner, level and rank 1 and ascension 0 stand in, so a description can be made from the
    /// definition alone.
    /// </summary>
    static string GetMinions(BattleAtomicActionSpawn spawn, TagsHolder tags)
    {
        var (rank, ascension) = (tags.Character?.Rank ?? 1, tags.Character?.AscensionLevel ?? 0);
        var level = tags.Character is { } character ? spawn.GetMinionLevel(character, tags.Ability) : 1;
        // The shown level is computed from level and rank. The last argument is true only if there
        // is a character and it is in a battle.
        return ActionValues.CharacterValue(spawn.spawnAmount, [.. spawn.SpawnedCharactersBaseData], level, rank, ascension,
            CharacterGrowthExtensions.ComputeDisplayLevel(level, rank, false), tags.Character?.ContextData.Battle != null);
    }
}
