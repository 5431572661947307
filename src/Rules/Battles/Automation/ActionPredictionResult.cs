using Game.Battles.Map;

namespace Game.Battles.Automation;

/// What an option would do, and what that is worth. Records are reused: nothing is allocated for a prediction.
public sealed class ActionPredictionResult
{
    readonly List<ActionPredictionResultPerTarget> parts = [];
    int count;

    /// What belongs to no single target.
    public ActionPredictionResultPerTarget generalResult { get; } = new();

    /// From where the action is used, and what standing there is worth.
    public GridPosition actionPosition;
    public float locationScore;

    /// Counts when the actor is not among the targets.
    public float selfActionScore;
    public float scoreMultiplier { get; private set; } = 1;

    public ReadOnlySpan<ActionPredictionResultPerTarget> targetResults => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(parts)[..count];

    public void Init(GridPosition actionPosition, float locationScore, float selfActionScore)
    {
        Clear();
        (this.actionPosition, this.locationScore, this.selfActionScore) = (actionPosition, locationScore, selfActionScore);
    }

    public void Clear()
    {
        count = 0;
        generalResult.Clear();
        (actionPosition, locationScore, selfActionScore, scoreMultiplier) = (default, 0, 0, 1);
    }
}
