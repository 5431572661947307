namespace Infrastructure.Cloud;

/// Fights battles for the backend between players who aren't fighting themselves, by the game's own rules. Doesn't change the local player.
public interface IDefenseBattleSimulator
{
    /// True if a simulated battle can run now. False while the local player is in a battle, since only one battle can run at a time.
    bool IsFree { get; }

    /// True if the defenders win. The same request always gives the same result.
    bool IsWonByDefenders(BattleSimulationRequest battle);
}

/// A battle to simulate. Both parties are in the JSON form in which leaderboards send them.
public sealed record BattleSimulationRequest(string Attackers, string Defenders, int AttackerScore, int DefenderScore, SeasonalArenaBonuses Season, int Seed)
{
    /// The hero class of the attacked tower. Null in the arena without towers.
    public int? ClassId { get; init; }
    public int TowerLevel { get; init; }
}
