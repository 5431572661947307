namespace Game.Saves;

/// Starts anew every midnight.
public interface IResetsDailyData
{
    void ResetDailyData();
}
