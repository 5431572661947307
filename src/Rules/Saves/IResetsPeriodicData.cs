namespace Game.Saves;

/// Starts anew with the quests of a week, or of a month.
public interface IResetsPeriodicData
{
    void ResetWeeklyData();
    void ResetMonthlyData();
}
