namespace Game.Saves;

/// A service with data that are reset together with the weekly or monthly quests.
public interface IResetsPeriodicData
{
    void ResetWeeklyData();
    void ResetMonthlyData();
}
