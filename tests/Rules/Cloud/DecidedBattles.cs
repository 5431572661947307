using Infrastructure.Cloud;

namespace Tests.Cloud;

/// Attacks on defenses, which end as the test wants.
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
