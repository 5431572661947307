using System.Numerics;
using Game.Campaign;
using Game.Explore.Behaviours;

namespace Game.Explore;

/// One object of a land that somebody visits. What is used up stays gone.
public sealed class ExploreObject
{
    readonly Dictionary<ExploreBehaviour, int> turns = [];
    ExploreQuestState? questState;

    internal ExploreObject(string id, ExploreObjectData data, ExploreMapObject map)
    {
        (Id, Data, Map) = (id, data, map);
        Place = map.Zone.Ground.PlaceOf(data.At[0]);
        (IsEnabled, IsTrigger) = (!data.IsHidden, !data.Kind.Blocks);
    }

    /// Comes when the object looks different, is used up, or no longer bars the way.
    public event Action? Changed;

    public string Id { get; }
    public ExploreObjectData Data { get; }
    public ExploreMapObject Map { get; }

    /// In tiles. It changes when somebody walks.
    public Vector2 Place { get; set; }

    public bool IsDestroyed { get; private set; }
    public bool IsEnabled { get; private set; }

    /// True if the player can walk through the object, which notices it. Otherwise it bars the way.
    public bool IsTrigger { get; private set; }
    public bool IsColliderOn { get; private set; } = true;

    /// Within its area.
    public bool IsPlayerThere { get; private set; }

    public ExploreQuestState QuestState => Map.Services.QuestLook.StateOf(Id);

    public bool IsBarringTheWay => this is { IsDestroyed: false, IsEnabled: true, IsColliderOn: true, IsTrigger: false };

    /// Whoever comes near has to fight.
    public bool IsFoe => Data.Chains.Any(chain => chain is [ExploreOnColliderTriggerEnterBehaviour, .., ExploreStartStageBehaviour])
        && !Map.Services.Saga.DidCompleteStage(Data.stageId!, SagaDifficulty.Normal);

    public ExploreObjectSaveData GetSaveData() => Map.SaveData.GetOrCreateExploreObjectData(Id);

    /// Saves that the object is gone, though it may still be seen as it walks away.
    public void MarkDestroyed() => GetSaveData().isDestroyed = true;

    public void DestroyAndSave()
    {
        MarkDestroyed();
        if (IsDestroyed) return;
        IsDestroyed = true;
        Map.Forget(this);
        Changed?.Invoke();
    }

    /// Called when the player comes to the object, or leaves it.
    public void Enter()
    {
        IsPlayerThere = true;
        Tell<ExploreOnColliderTriggerEnterBehaviour>();
    }

    public void Leave()
    {
        IsPlayerThere = false;
        Tell<ExploreOnColliderTriggerExitBehaviour>();
    }

    public void Click() => Tell<ExploreOnButtonClickBehaviour>();
    public bool CanBeClicked => Data.Chains.Any(chain => chain is [ExploreOnButtonClickBehaviour, ..]);

    internal void SetEnabled(bool isEnabled)
    {
        if (IsEnabled == isEnabled) return;
        IsEnabled = isEnabled;
        Changed?.Invoke();
        if (isEnabled) TellEnabled();
    }

    internal void SetCollider(bool? isOn = null, bool? isTrigger = null)
    {
        (IsColliderOn, IsTrigger) = (isOn ?? IsColliderOn, isTrigger ?? IsTrigger);
        Changed?.Invoke();
    }

    internal void TellEnabled()
    {
        Tell<ExploreOnEnableBehaviour>();
        TellQuestState();
    }

    /// Tells the object what the open errand wants of it: once at first, then after each change.
    internal void TellQuestState()
    {
        var state = QuestState;
        if (questState == state) return;
        var isWantedNow = questState == ExploreQuestState.Inactive;
        questState = state;
        Tell<ExploreOnQuestStateChangedBehaviour>();
        if (isWantedNow && IsPlayerThere) Enter();                // the player is there already, and needn't come again
    }

    /// Begins every chain that waits for this.
    internal void Tell<T>(Predicate<T>? isMeant = null) where T : ExploreBehaviour
    {
        if (!IsEnabled) return;
        foreach (var chain in Data.Chains)
            if (!IsDestroyed && chain is [T waiting, ..] && isMeant?.Invoke(waiting) != false) Map.Follow(chain, this);
    }

    /// The stage of this object, or of another one if that is named.
    internal string StageOf(string? otherObject) => (otherObject is null ? Data : Map.Zone.Objects[otherObject]).stageId!;

    /// Returns how often this behaviour has run at this object.
    internal int IncrementRunCount(ExploreBehaviour behaviour) => turns[behaviour] = turns.GetValueOrDefault(behaviour) + 1;
}
