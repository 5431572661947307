namespace Game.Saves;

/// Has data that are reset every midnight.
public interface IResetsDailyData
{
    void ResetDailyData();
}
