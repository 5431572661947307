namespace Game.Arena;

/// Opens the arena's screen.
public interface IRuzOriUIController
{
    enum TabType { Attack, Tiers, Defense, Log, Leaderboard, Statuses }

    void ShowWithTarget(TabType? tab = null);
}
