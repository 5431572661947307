/*
 * Defines triggers that depend on the moment in the battle instead of on what an action did. Each
 * passes a power multiplier and, if it has one, a timing to BattleTriggerOnPhase. Its IsValid
 * ignores target and delta and leaves the decision to Concerns, which subclasses override to
 * narrow down who may react.
 */
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.States;
using Game.Characters;
using static Game.Battles.Triggers.BattleTiming;

namespace Game.Battles.Triggers;

/// Base class of triggers at fixed moments of the battle. Those of a turn concern only the active side or character. powerMultiplier scales the calculated
/// power of abilities with this trigger.
public abstract class BattleTriggerOnPhase(float powerMultiplier, BattleTiming? timing = null) : BattleTrigger
{
    public override float PowerMultiplier => powerMultiplier;
    /// <summary>
    /// Null for subclasses that pass no timing, such as BattleTriggerOnTurnXStart, so readers must
    /// handle that case.
    /// </summary>
    public override BattleTiming? Timing => timing;
    public override bool IsValid(ICharacter actor, ICharacter? target, BattleEngineUtils utils, BattleEngineDelta? delta) => Concerns(actor, utils.BattleState);

    /// <summary>
    /// Without an override the trigger is valid for both sides and all characters.
    /// </summary>
    protected virtual bool Concerns(ICharacter actor, IBattleState battleState) => true;

    /// <summary>
    /// Compares two booleans, so it is true for an enemy during the enemy turn and for a non-enemy
    /// during the other side's turn.
    /// </summary>
    protected static bool HasTurn(ICharacter actor, IBattleState battleState) => battleState.IsEnemy(actor) == battleState.IsEnemyTurn;
}

public sealed class BattleTriggerOnPrepareForWave() : BattleTriggerOnPhase(0.6f, WavePrep);
public sealed class BattleTriggerOnBeforeActorStartedBattle() : BattleTriggerOnPhase(0.3f, BeforeBattleStart);
public sealed class BattleTriggerOnDefensiveBattleStart() : BattleTriggerOnPhase(0.3f, BattleStart);
public sealed class BattleTriggerOnActorStartedBattle() : BattleTriggerOnPhase(0.3f, BattleStart);
public sealed class BattleTriggerTechnicalOnStartedBattle() : BattleTriggerOnPhase(0.3f);
public sealed class BattleTriggerOnBeforeWaveStart() : BattleTriggerOnPhase(0.6f, BeforeWaveStart);
public sealed class BattleTriggerOnWaveStart() : BattleTriggerOnPhase(0.6f, WaveStart);
public sealed class BattleTriggerOnAfterWaveStart() : BattleTriggerOnPhase(0.6f, AfterWaveStart);
public sealed class BattleTriggerOnWaveEnd() : BattleTriggerOnPhase(0.5f, WaveEnd);
public sealed class BattleTriggerOnBattleEnd() : BattleTriggerOnPhase(0.3f, BattleEnd);

public sealed class BattleTriggerOnBeforeTeamTurnOrWaveStart() : BattleTriggerOnPhase(1, WaveAndTurnStart)
{
    /// <summary>
    /// While a wave is being set up both sides react, whoever has the turn. Otherwise only the side
    /// whose turn it is does.
    /// </summary>
    protected override bool Concerns(ICharacter actor, IBattleState battleState) => battleState.IsWaveBeingSetUp || HasTurn(actor, battleState);
}

public sealed class BattleTriggerOnTeamTurnStart() : BattleTriggerOnPhase(1, TurnStart)
{
    protected override bool Concerns(ICharacter actor, IBattleState battleState) => HasTurn(actor, battleState);
}

public sealed class BattleTriggerOnTurnXStart() : BattleTriggerOnPhase(0.2f)
{
    public int turn { get; init; }

    /// <summary>
    /// The count must match exactly: with turn = 3 the trigger is valid while TurnsTaken is 3, but
    /// not at 2 or 4, and only for the side that has the turn.
    /// </summary>
    protected override bool Concerns(ICharacter actor, IBattleState battleState) => HasTurn(actor, battleState) && battleState.TurnsTaken == turn;
}

public sealed class BattleTriggerOnTeamTurnEnd() : BattleTriggerOnPhase(1, TurnEnd)
{
    protected override bool Concerns(ICharacter actor, IBattleState battleState) => HasTurn(actor, battleState);
}

public sealed class BattleTriggerOnActorTurnEnd() : BattleTriggerOnPhase(1, AfterActing)
{
    /// <summary>
    /// Only the acting character itself fits, not its teammates. If nobody is acting, no character
    /// does.
    /// </summary>
    protected override bool Concerns(ICharacter actor, IBattleState battleState) => actor == battleState.ActingCharacter;
}

public sealed class BattleTriggerOnActorUsedAnyAbility() : BattleTriggerOnPhase(0.7f)
{
    protected override bool Concerns(ICharacter actor, IBattleState battleState) => actor == battleState.ActingCharacter;
}

public sealed class BattleTriggerOnActorDidntUseAbility() : BattleTriggerOnPhase(0.4f)
{
    /// <summary>
    /// The same test as in BattleTriggerOnActorUsedAnyAbility: it checks who is acting, not whether
    /// an ability was used.
    /// </summary>
    protected override bool Concerns(ICharacter actor, IBattleState battleState) => actor == battleState.ActingCharacter;
}
