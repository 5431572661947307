namespace Game.Screens.Cache;

/// The estimated memory usage of screens, and the limits for each memory size.
public interface IScreenWeightDatabase
{
    /// The estimated memory usage of a screen, relative to others. 1 for screens that aren't in the table.
    float GetWeight(string sceneName);

    /// The maximum total weight of closed screens that stay loaded.
    float GetCapForMemorySize(int memorySizeMb);
    TimeSpan GetTtlForMemorySize(int memorySizeMb);
}
