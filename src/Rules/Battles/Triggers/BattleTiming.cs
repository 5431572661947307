namespace Game.Battles.Triggers;

/// The moments of a battle, as descriptions name them.
public enum BattleTiming
{
    WavePrep,
    BeforeBattleStart,
    BattleStart,
    BeforeWaveStart,
    WaveAndTurnStart,
    WaveStart,
    AfterWaveStart,
    TurnStart,
    AfterActing,
    TurnEnd,
    WaveEnd,
    BattleEnd,
}
