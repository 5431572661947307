namespace Game.Arena;

/// Opens the screen of the main arena, not that of the raids arena.
public interface IRuzOriUIController
{
    enum TabType { Attack, Tiers, Defense, Log, Leaderboard, Statuses }

    void ShowWithTarget(TabType? tab = null);
}
