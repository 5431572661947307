using Infrastructure.Cloud;

namespace Tests.Cloud;

/// Attacks on defenses, which end as the test wants.
sealed class DecidedBattles : IDefenseBattles
{
    public bool IsFree { get; set; } = true;
    public bool IsHeld { get; set; }
    public List<DefenseBattle> Fought { get; } = [];

    bool IDefenseBattles.IsHeld(DefenseBattle battle)
    {
        Fought.Add(battle);
        return IsHeld;
    }
}
