using Game.Battles.Flow;
using Game.Battles.Portals;
using Game.Battles.States;
using Game.Characters;

namespace Game.Battles.Hud.Progress;

/// The turns of a portal battle, up to the last one in which enemies are summoned. Turns without summoned enemies are removed when they are over.
public sealed class PortalBattleProgressBarViewModel(BattleInfo battleInfo, IBattleState battleState, IBattlePortalSummonsManager summons) : IBattleListener
{
    readonly HashSet<int> clearedWaves = [];

    public enum NodeState { NoSummon, SummonTurn }

    public event Action? OnRefreshNeeded;

    /// Contains for each turn of a battle at a portal whether enemies come out of the portal in that turn. The groups of enemies are numbered from 1.
    public IReadOnlyList<(NodeState State, int? Number)> NodeStates { get; } = NodesOf(battleInfo.SummonTurns);

    public int GetCurrentTurn() => battleState.TurnsTaken;
    public bool IsRemoved(int turn) => turn < GetCurrentTurn() && NodeStates[turn].State == NodeState.NoSummon;

    public (int Maximum, int Value) GetSliderValues()
    {
        var removed = Enumerable.Range(0, NodeStates.Count).Count(IsRemoved);
        return (NodeStates.Count - removed, GetCurrentTurn() - removed + 1);
    }

    /// The turns whose enemies from the portal were defeated completely. A turn still counts if one of its enemies is revived later.
    public IReadOnlySet<int> GetClearedWaveIndices()
    {
        clearedWaves.UnionWith(summons.GetClearedWaves());
        return clearedWaves;
    }

    public void OnTurnTaken() => OnRefreshNeeded?.Invoke();
    public void OnCharacterLifeStateChanged(ICharacter character) => OnRefreshNeeded?.Invoke();

    static (NodeState, int?)[] NodesOf(List<int> summonTurns) =>
    [
        .. Enumerable.Range(0, summonTurns.LastOrDefault(-1) + 1).Select(turn => summonTurns.IndexOf(turn))
            .Select(summon => summon < 0 ? (NodeState.NoSummon, (int?)null) : (NodeState.SummonTurn, summon + 1)),
    ];
}
