namespace Infrastructure.Cloud;

/// Fights for the server what happens to players who are away, by the game's own rules. Nothing of the player at this device is touched.
public interface IDefenseBattleSimulator
{
    /// Never beside a battle of the player's own.
    bool IsFree { get; }

    /// Whether the defenders hold out. The same battle always ends alike.
    bool IsHeld(DefenseBattleRequest battle);
}

/// Both parties are as the boards send them.
public sealed record DefenseBattleRequest(string Attackers, string Defenders, int AttackerScore, int DefenderScore, SeasonFavorites Season, int Seed)
{
    /// Whose tower it is, by the game's number. Null before the gate of the arena.
    public int? ClassId { get; init; }
    public int TowerLevel { get; init; }
}
