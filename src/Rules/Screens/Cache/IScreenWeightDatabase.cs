namespace Game.Screens.Cache;

/// The estimated memory usage of screens, and the limits for each memory size.
public interface IScreenWeightDatabase
{
    /// The estimated memory usage of a screen, relative to others. 1 for screens that aren't in the table.
    float GetWeight(string sceneName);

    /// The limit for the total weight of all closed screens that stay loaded, for a device with this memory size. A screen's weight is its estimated memory
    /// usage in relation to an ordinary screen, which has the weight 1.
    float GetCapForMemorySize(int memorySizeMb);
    TimeSpan GetTtlForMemorySize(int memorySizeMb);
}
