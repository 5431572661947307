using System.Numerics;
using Game.Explore.Behaviours;

namespace Game.Explore;

/// One object of a land that somebody visits. What is used up stays gone.
public sealed class ExploreObject
{
    readonly Dictionary<ExploreBehaviour, int> turns = [];
    ExploreQuestState? questState;
    bool isPlayerThere;

    internal ExploreObject(string id, ExploreObjectData data, ExploreMapObject map)
    {
        (Id, Data, Map) = (id, data, map);
        Place = map.Zone.Ground.PlaceOf(data.At[0]);
        (IsEnabled, IsTrigger) = (!data.IsHidden, !data.Kind.Blocks);
    }

    /// It looks different now, is used up, or can be passed.
    public event Action? Changed;

    public string Id { get; }
    public ExploreObjectData Data { get; }
    public ExploreMapObject Map { get; }

    /// In tiles. Who walks takes it along.
    public Vector2 Place { get; set; }

    public bool IsDestroyed { get; private set; }
    public bool IsEnabled { get; private set; }

    /// Its area hears who comes, and lets them pass; else it bars the way.
    public bool IsTrigger { get; private set; }
    public bool IsColliderOn { get; private set; } = true;

    public ExploreQuestState QuestState => Map.Services.QuestLook.StateOf(Id);

    public bool IsBarringTheWay => this is { IsDestroyed: false, IsEnabled: true, IsColliderOn: true, IsTrigger: false };

    public ExploreObjectSaveData GetSaveData() => Map.SaveData.GetOrCreateExploreObjectData(Id);

    /// From now on it is gone, though it may still be seen to walk away.
    public void MarkDestroyed() => GetSaveData().isDestroyed = true;

    public void DestroyAndSave()
    {
        MarkDestroyed();
        if (IsDestroyed) return;
        IsDestroyed = true;
        Map.Forget(this);
        Changed?.Invoke();
    }

    /// The player has come to it, or left it.
    public void Enter()
    {
        isPlayerThere = true;
        Tell<ExploreOnColliderTriggerEnterBehaviour>();
    }

    public void Leave()
    {
        isPlayerThere = false;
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

    /// Once at first, then whenever it has changed.
    internal void TellQuestState()
    {
        var state = QuestState;
        if (questState == state) return;
        var isWantedNow = questState == ExploreQuestState.Inactive;
        questState = state;
        Tell<ExploreOnQuestStateChangedBehaviour>();
        if (isWantedNow && isPlayerThere) Enter();                // who stands there already needn't come again
    }

    /// Begins every chain that waits for this.
    internal void Tell<T>(Predicate<T>? isMeant = null) where T : ExploreBehaviour
    {
        if (!IsEnabled) return;
        foreach (var chain in Data.Chains)
            if (!IsDestroyed && chain is [T waiting, ..] && isMeant?.Invoke(waiting) != false) Map.Follow(chain, this);
    }

    /// That of another object, if one is named.
    internal string StageOf(string? otherObject) => (otherObject is null ? Data : Map.Zone.Objects[otherObject]).stageId!;

    /// How often this behaviour has had its turn here.
    internal int CountTurn(ExploreBehaviour behaviour) => turns[behaviour] = turns.GetValueOrDefault(behaviour) + 1;
}
