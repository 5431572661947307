/*
 * Defines triggers for characters that come near, join the battle, spawn minions or are moved by
 * force. Those about adjacency override GetAdjacencyReaction, whose sign tells enemies (-1) from
 * allies (1), with 0 for no reaction. Others filter the event by its target in IsEventFit, or add
 * nothing to their base class.
 */
using Game.Battles.Atomics;
using Game.Battles.Conditions;
using Game.Battles.Deltas;
using Game.Characters;

namespace Game.Battles.Triggers;

public sealed class BattleTriggerOnEnemyEnteredRange() : BattleTriggerOnOwnEvent(0.6f);

public sealed class BattleTriggerOnEnemyEnteredMeleeRange() : BattleTriggerOnOwnEvent(0.6f)
{
    public override int GetAdjacencyReaction(bool isEnemy) => isEnemy ? -1 : 0;
}

public sealed class BattleTriggerOnHeroBecameAdjacent() : BattleTriggerOnTeamEvent(0.8f)
{
    /// <summary>
    /// Replaces the 0.8 given to the base class, because the value depends on team. Self gets 0, in
    /// line with GetAdjacencyReaction, which never reacts for it.
    /// </summary>
    public override float PowerMultiplier => team switch
    {
        ConditionCharacterTeam.Self => 0,
        ConditionCharacterTeam.Enemy => 0.6f,
        _ => 0.8f,
    };

    /// <summary>
    /// Enemy and Ally each mute the other side: with Ally, an adjacent enemy gives 0 and an ally 1.
    /// Any team value not named here reacts to both.
    /// </summary>
    public override int GetAdjacencyReaction(bool isEnemy) => team switch
    {
        ConditionCharacterTeam.Self => 0,
        ConditionCharacterTeam.Enemy => isEnemy ? -1 : 0,
        ConditionCharacterTeam.Ally => isEnemy ? 0 : 1,
        _ => isEnemy ? -1 : 1,
    };
}

public sealed class BattleTriggerOnTeamCharacterJoinedBattle() : BattleTriggerOnTeamEvent(0.25f)
{
    /// Only characters of these types trigger the effect when they join the battle. Empty for all types.
    public IReadOnlyList<CharacterTypes> types { get; init; } = [];
    protected override bool IsEventFit(ICharacter actor, ICharacter target, BattleEngineDelta? delta) => types.Count == 0 || types.Contains(target.Type);
}

public sealed class BattleTriggerOnHeroSpawnedMinion() : BattleTriggerOnTeamEvent(0.25f);

public sealed class BattleTriggerOnHeroPushedOrPulled() : BattleTriggerOnTeamEvent(0.2f)
{
    public ConditionActionPushOrPull action { get; init; }

    /// <summary>
    /// One matching move of this target is enough. Without a delta or a list of moves the result is
    /// null, which the comparison with true turns into false.
    /// </summary>
    protected override bool IsEventFit(ICharacter actor, ICharacter target, BattleEngineDelta? delta) =>
        delta?.CharacterPushedOrPulled?.Exists(
            moved => moved.Character == target && (action == ConditionActionPushOrPull.Any || moved.Action == action)) == true;
}
