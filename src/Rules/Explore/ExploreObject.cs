using System.Numerics;
using Game.Campaign;
using Game.Explore.Behaviours;

namespace Game.Explore;

/// An object on the map of a land that the player explores. If it is removed, it stays removed on later visits.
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

    /// Raised when this object on an exploration map has changed its appearance, was removed or no longer blocks the way.
    public event Action? Changed;

    public string Id { get; }
    public ExploreObjectData Data { get; }
    public ExploreMapObject Map { get; }

    /// The object's position in tiles. Changes when a character walks.
    public Vector2 Place { get; set; }

    public bool IsDestroyed { get; private set; }
    public bool IsEnabled { get; private set; }

    /// True if the player can walk through this object on the map of a land, which triggers its behaviours. Otherwise it blocks the way.
    public bool IsTrigger { get; private set; }
    public bool IsColliderOn { get; private set; } = true;

    /// True while the player is within the area in which this object on the exploration map reacts to him.
    public bool IsPlayerThere { get; private set; }

    public ExploreQuestState QuestState => Map.Services.QuestLook.StateOf(Id);

    public bool IsBarringTheWay => this is { IsDestroyed: false, IsEnabled: true, IsColliderOn: true, IsTrigger: false };

    /// True for an enemy that attacks as soon as the player comes near.
    public bool IsFoe => Data.Chains.Any(chain => chain is [ExploreOnColliderTriggerEnterBehaviour, .., ExploreStartStageBehaviour])
        && !Map.Services.Saga.DidCompleteStage(Data.stageId!, SagaDifficulty.Normal);

    public ExploreObjectSaveData GetSaveData() => Map.SaveData.GetOrCreateExploreObjectData(Id);

    /// Saves that this object was removed from the map of the land that the player explores. It can remain visible while it walks away.
    public void MarkDestroyed() => GetSaveData().isDestroyed = true;

    public void DestroyAndSave()
    {
        MarkDestroyed();
        if (IsDestroyed) return;
        IsDestroyed = true;
        Map.Forget(this);
        Changed?.Invoke();
    }

    /// Starts the behaviours that this object on the map of a land has for the moment when the player comes near it.
    public void Enter()
    {
        IsPlayerThere = true;
        Notify<ExploreOnColliderTriggerEnterBehaviour>();
    }

    public void Leave()
    {
        IsPlayerThere = false;
        Notify<ExploreOnColliderTriggerExitBehaviour>();
    }

    public void Click() => Notify<ExploreOnButtonClickBehaviour>();
    public bool CanBeClicked => Data.Chains.Any(chain => chain is [ExploreOnButtonClickBehaviour, ..]);

    internal void SetEnabled(bool isEnabled)
    {
        if (IsEnabled == isEnabled) return;
        IsEnabled = isEnabled;
        Changed?.Invoke();
        if (isEnabled) NotifyEnabled();
    }

    internal void SetCollider(bool? isOn = null, bool? isTrigger = null)
    {
        (IsColliderOn, IsTrigger) = (isOn ?? IsColliderOn, isTrigger ?? IsTrigger);
        Changed?.Invoke();
    }

    internal void NotifyEnabled()
    {
        Notify<ExploreOnEnableBehaviour>();
        NotifyQuestState();
    }

    /// Starts those behaviours of this object on an exploration map that depend on the current quest. Called once at the beginning and after each change.
    internal void NotifyQuestState()
    {
        var state = QuestState;
        if (questState == state) return;
        var isWantedNow = questState == ExploreQuestState.Inactive;
        questState = state;
        Notify<ExploreOnQuestStateChangedBehaviour>();
        if (isWantedNow && IsPlayerThere) Enter();                // the player already stands at the object, so he needn't return to it
    }

    /// Starts the behaviours of this object in a land that the player explores on foot: all chains that begin with this type of trigger and, if isMatch is
    /// given, whose trigger fits it.
    internal void Notify<T>(Predicate<T>? isMatch = null) where T : ExploreBehaviour
    {
        if (!IsEnabled) return;
        foreach (var chain in Data.Chains)
            if (!IsDestroyed && chain is [T waiting, ..] && isMatch?.Invoke(waiting) != false) Map.RunChain(chain, this);
    }

    /// The id of the battle stage at this object on the exploration map. If `otherObject` names another object, the stage there.
    internal string StageOf(string? otherObject) => (otherObject is null ? Data : Map.Zone.Objects[otherObject]).stageId!;

    /// Counts how often this behaviour was executed for this object.
    internal int IncrementRunCount(ExploreBehaviour behaviour) => turns[behaviour] = turns.GetValueOrDefault(behaviour) + 1;
}
