using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.States;
using Game.Characters;
using static Game.Battles.Triggers.BattleTiming;

namespace Game.Battles.Triggers;

/// A fixed moment of the battle. Most concern everybody; those of a turn only the side or the character that has it.
public abstract class BattleTriggerOnMoment(float powerMultiplier, BattleTiming? timing = null) : BattleTrigger
{
    public override float PowerMultiplier => powerMultiplier;
    public override BattleTiming? Timing => timing;
    public override bool IsValid(ICharacter actor, ICharacter? target, BattleEngineUtils utils, BattleEngineDelta? delta) => Concerns(actor, utils.BattleState);

    protected virtual bool Concerns(ICharacter actor, IBattleState battleState) => true;

    protected static bool HasTurn(ICharacter actor, IBattleState battleState) => battleState.IsEnemy(actor) == battleState.IsEnemyTurn;
}

public sealed class BattleTriggerOnPrepareForWave() : BattleTriggerOnMoment(0.6f, WavePrep);
public sealed class BattleTriggerOnBeforeActorStartedBattle() : BattleTriggerOnMoment(0.3f, BeforeBattleStart);
public sealed class BattleTriggerOnDefensiveBattleStart() : BattleTriggerOnMoment(0.3f, BattleStart);
public sealed class BattleTriggerOnActorStartedBattle() : BattleTriggerOnMoment(0.3f, BattleStart);
public sealed class BattleTriggerTechnicalOnStartedBattle() : BattleTriggerOnMoment(0.3f);
public sealed class BattleTriggerOnBeforeWaveStart() : BattleTriggerOnMoment(0.6f, BeforeWaveStart);
public sealed class BattleTriggerOnWaveStart() : BattleTriggerOnMoment(0.6f, WaveStart);
public sealed class BattleTriggerOnAfterWaveStart() : BattleTriggerOnMoment(0.6f, AfterWaveStart);
public sealed class BattleTriggerOnWaveEnd() : BattleTriggerOnMoment(0.5f, WaveEnd);
public sealed class BattleTriggerOnBattleEnd() : BattleTriggerOnMoment(0.3f, BattleEnd);

public sealed class BattleTriggerOnBeforeTeamTurnOrWaveStart() : BattleTriggerOnMoment(1, WaveAndTurnStart)
{
    protected override bool Concerns(ICharacter actor, IBattleState battleState) => battleState.IsWaveBeingSetUp || HasTurn(actor, battleState);
}

public sealed class BattleTriggerOnTeamTurnStart() : BattleTriggerOnMoment(1, TurnStart)
{
    protected override bool Concerns(ICharacter actor, IBattleState battleState) => HasTurn(actor, battleState);
}

public sealed class BattleTriggerOnTurnXStart() : BattleTriggerOnMoment(0.2f)
{
    public int turn { get; init; }

    protected override bool Concerns(ICharacter actor, IBattleState battleState) => HasTurn(actor, battleState) && battleState.TurnsTaken == turn;
}

public sealed class BattleTriggerOnTeamTurnEnd() : BattleTriggerOnMoment(1, TurnEnd)
{
    protected override bool Concerns(ICharacter actor, IBattleState battleState) => HasTurn(actor, battleState);
}

public sealed class BattleTriggerOnActorTurnEnd() : BattleTriggerOnMoment(1, AfterActing)
{
    protected override bool Concerns(ICharacter actor, IBattleState battleState) => actor == battleState.ActingCharacter;
}

public sealed class BattleTriggerOnActorUsedAnyAbility() : BattleTriggerOnMoment(0.7f)
{
    protected override bool Concerns(ICharacter actor, IBattleState battleState) => actor == battleState.ActingCharacter;
}

public sealed class BattleTriggerOnActorDidntUseAbility() : BattleTriggerOnMoment(0.4f)
{
    protected override bool Concerns(ICharacter actor, IBattleState battleState) => actor == battleState.ActingCharacter;
}
