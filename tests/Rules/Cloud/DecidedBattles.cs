using Infrastructure.Cloud;

namespace Tests.Cloud;

/// Simulated attacks with a result that the test defines.
sealed class DecidedBattles : IDefenseBattleSimulator
{
    public bool IsFree { get; set; } = true;
    public bool IsHeld { get; set; }
    public List<BattleSimulationRequest> Fought { get; } = [];

    bool IDefenseBattleSimulator.IsWonByDefenders(BattleSimulationRequest battle)
    {
        Fought.Add(battle);
        return IsHeld;
    }
}
