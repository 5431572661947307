namespace Game.Saves;

/// A service with data that are reset every day at midnight, local time.
public interface IResetsDailyData
{
    void ResetDailyData();
}
