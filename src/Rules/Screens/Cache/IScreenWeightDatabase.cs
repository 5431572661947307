namespace Game.Screens.Cache;

/// How much room screens take, and how much of it a device has.
public interface IScreenWeightDatabase
{
    /// A screen that nobody has measured weighs 1.
    float GetWeight(string sceneName);

    /// Which weight closed screens may have together.
    float GetCapForMemorySize(int memorySizeMb);
    TimeSpan GetTtlForMemorySize(int memorySizeMb);
}
