namespace Game.Battles.Triggers;

/// Moments of a battle that ability descriptions can name.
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
