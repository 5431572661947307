using System.Numerics;
using Game.Campaign;
using Game.Explore.Behaviours;
using Game.Missions;
using Game.Players;
using Game.Saves;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Explore;

/// A land that the player's party explores on foot, with the current state of its objects and their behaviours. Works without a user interface.
public sealed class ExploreMapObject : IDisposable
{
    readonly SubscriptionSet subscriptionSet = new();
    readonly ISaveGameService saves;
    readonly Dictionary<string, ExploreObject> objects = [];

    public ExploreMapObject(ExploreZoneData zone, ExploreObjectDependencies services, IExplorePresenter? presenter = null)
    {
        (Zone, Services, saves, Show) = (zone, services, services.Saves, presenter ?? new HeadlessExplorePresenter());
        foreach (var (id, data) in zone.Objects)
            if (!SaveData.GetOrCreateExploreObjectData(id).isDestroyed) objects[id] = new(id, data, this);
    }

    public ExploreZoneData Zone { get; }

    /// The id under which the progress in this exploration land is saved.
    public string Id => IdOf(Zone);
    public Vector2 EntryPoint => EntryOf(Zone);
    public bool ShouldPartyLookRight => Zone.ShouldPartyLookRight;

    /// All objects on the map of the explored land that haven't been removed.
    public IReadOnlyCollection<ExploreObject> Objects => objects.Values;
    public ExploreMapSaveData SaveData => Services.Players.LocalPlayer!.data.ExploreSaveData.GetOrCreateMapSaveData(Id);

    internal ExploreObjectDependencies Services { get; }
    internal IExplorePresenter Show { get; }

    /// The position at which the player left this land when he last explored it. If he hasn't been there yet, the land's entrance.
    public static Vector2 PlaceOf(IPlayer player, ExploreZoneData zone)
        => player.data.ExploreSaveData.GetOrCreateMapSaveData(IdOf(zone)).playerPosition is { } last
        ? new(last.X, last.Y)
        : EntryOf(zone);

    /// The object with this id. Null if it was removed.
    public ExploreObject? Find(string id) => objects.GetValueOrDefault(id);

    /// Starts the behaviours that are triggered when the player enters a land. Call it when all objects of the land are placed.
    public void Begin()
    {
        var quests = Services.Quests;
        subscriptionSet.To<CampaignStageCompletedSignal>(Services.Signals,
            won => NotifyAll<ExploreOnStageCompletedBehaviour>((waiting, at) => waiting.IsFor(won, at)));
        subscriptionSet.To(() => quests.OnSideQuestComplete += OnQuestComplete, () => quests.OnSideQuestComplete -= OnQuestComplete);
        subscriptionSet.To(() => quests.OnSideQuestProgressed += OnQuestProgressed, () => quests.OnSideQuestProgressed -= OnQuestProgressed);
        subscriptionSet.To(() => quests.OnSideQuestClaimed += OnQuestChanged, () => quests.OnSideQuestClaimed -= OnQuestChanged);
        foreach (var one in objects.Values.Where(one => one.IsEnabled).ToArray()) one.NotifyEnabled();
    }

    public void Dispose() => subscriptionSet.Dispose();

    internal void Forget(ExploreObject gone) => objects.Remove(gone.Id);

    internal void RunChain(IReadOnlyList<ExploreBehaviour> chain, ExploreObject at) => RunChainAsync(chain, at).Forget();

    /// Executes a chain of behaviours. Behaviours without a visible part are saved in one transaction, so that no reward is given twice if the game is closed
    /// in between.
    async Task RunChainAsync(IReadOnlyList<ExploreBehaviour> chain, ExploreObject at)
    {
        for (var next = 1; ;)
        {
            Task? shown;
            using (saves.BeginTransaction()) shown = Advance(chain, at, ref next);
            if (shown is null) return;
            await shown;
        }
    }

    static string IdOf(ExploreZoneData zone) => $"{zone.Name}(Clone)";
    static Vector2 EntryOf(ExploreZoneData zone) => zone.Ground.PlaceOf(ExploreTileMap.Entry);

    /// Executes the behaviours of an object on an exploration map, up to the next one with an animation. Returns the task of that animation, or null if the
    /// chain of behaviours has ended.
    static Task? Advance(IReadOnlyList<ExploreBehaviour> chain, ExploreObject at, ref int next)
    {
        while (next < chain.Count)
        {
            var behaviour = chain[next++];
            if (!behaviour.Activate(at)) return null;
            if (behaviour is ExploreAsyncBehaviour shown) return shown.Show(at);
        }
        if (chain[^1].destroyIfLast) at.DestroyAndSave();
        return null;
    }

    void NotifyAll<T>(Func<T, ExploreObject, bool> isMatch) where T : ExploreBehaviour
    {
        foreach (var one in objects.Values.Where(one => one.IsEnabled).ToArray()) one.Notify<T>(waiting => isMatch(waiting, one));
    }

    void OnQuestComplete(SideQuest quest, string? subdivisionId, int increment) => OnQuestChanged(quest);
    void OnQuestProgressed(SideQuest quest, string? subdivisionId, int increment, int count, int target) => OnQuestChanged(quest);

    void OnQuestChanged(SideQuest quest)
    {
        if (quest.type != SideQuestType.ExploreTemplate) return;
        foreach (var one in objects.Values.Where(one => one.IsEnabled).ToArray()) one.NotifyQuestState();
    }
}
