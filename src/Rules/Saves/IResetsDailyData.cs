namespace Game.Saves;

/// A service with data that are reset every midnight.
public interface IResetsDailyData
{
    void ResetDailyData();
}
