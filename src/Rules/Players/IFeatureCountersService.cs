namespace Game.Players;

public interface IFeatureCountersService
{
    /// The value of a counter that a feature stores in the save, such as the number of jobs done by the forge. -1 while no player is loaded.
    int GetCount(FeatureCounterType feature, string id);
    void AddCount(FeatureCounterType feature, string id, int delta);
    void SetCount(FeatureCounterType feature, string id, int value);
    void ResetCounter(FeatureCounterType feature, string id);
    void ResetAllForFeature(FeatureCounterType feature);
}
