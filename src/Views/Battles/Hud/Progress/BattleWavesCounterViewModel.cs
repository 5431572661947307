using Game.Battles.Flow;
using Game.Battles.States;
using Infrastructure.Localization;

namespace Game.Battles.Hud.Progress;

/// The number of the current wave, and the total number of waves. In portal battles, counts the groups of summoned enemies instead.
public sealed class BattleWavesCounterViewModel(BattleInfo battleInfo, IBattleState battleState) : IBattleListener
{
    readonly List<int> summonTurns = battleInfo.SummonTurns;

    public event Action? OnRefreshNeeded;

    public string Title => "Battle.Wave".Translate();

    /// The text of the wave counter. Null if there is nothing to count.
    public string? WaveCounterValue { get; private set; }

    public static string FormatWaveCounter(int current, int total) => $"{current}/{total}";

    public void OnBattleStarted() => OnTurnTaken();

    public void OnWaveStarted(int wave, int totalWaves)
    {
        if (summonTurns.Count == 0) ModifyWaveCounterValue(totalWaves < 2 ? null : FormatWaveCounter(wave + 1, totalWaves));
    }

    public void OnTurnTaken()
    {
        if (summonTurns.IndexOf(battleState.TurnsTaken) is >= 0 and var summon) ModifyWaveCounterValue(FormatWaveCounter(summon + 1, summonTurns.Count));
    }

    void ModifyWaveCounterValue(string? newValue)
    {
        WaveCounterValue = newValue;
        OnRefreshNeeded?.Invoke();
    }
}
