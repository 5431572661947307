using System.Numerics;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Explore;
using Tests.Campaign;
using Tests.Players;

namespace Tests.Explore;

/// Walks through a land without a screen, enters every area on the way, and fights enemies who block it.
sealed class Hiker : IExplorePresenter, IDisposable
{
    const float Radius = .3f;
    readonly Action<string> fight;
    readonly HashSet<ExploreObject> near = [];
    Vector2 place;

    /// A hiker who wins all battles at once.
    public Hiker(Household home) : this(home.Get<IExploreZonesManager>(), home.Get<ExploreObjectDependencies>(),
        stageId => home.Settle(home.Ended(new(home.Get<IEpisodeMapLookupService>().GetDescriptorByStageId(stageId)!.stageObject!, SagaDifficulty.Normal))))
    { }

    public Hiker(IExploreZonesManager zones, ExploreObjectDependencies services, Action<string> fight)
    {
        this.fight = fight;
        Land = new(zones.GetCurrentExploreZoneData()!, services, this);
        place = Land.SaveData.playerPosition is { } last ? new(last.X, last.Y) : Land.EntryPoint;
        Land.Begin();
    }

    public ExploreMapObject Land { get; }

    /// Everything that objects have shown, in order.
    public List<string> Seen { get; } = [];

    public void Dispose() => Land.Dispose();

    /// Walks towards the object until something blocks the way.
    public void WalkTo(string id)
    {
        var goal = Land.Zone.Ground.PlaceOf(Land.Zone.Objects[id].At[0]);
        while (NextTile(Land, place, goal) is { } next && place != goal) StepTo(next);
    }

    /// The next tile of the shortest way. Null if it is blocked.
    public static Vector2? NextTile(ExploreMapObject land, Vector2 from, Vector2 goal) => ExplorePathfinder.Find(land, from, goal) is [var next, ..] ? next : null;

    void StepTo(Vector2 next)
    {
        place = next;
        Land.SaveData.playerPosition = new(next, 0);
        foreach (var one in Land.Objects.ToArray())
            if (one is { IsTrigger: true, IsColliderOn: true } && Vector2.Distance(one.Place, place) < one.Data.Kind.Reach + Radius)
            {
                if (near.Add(one)) one.Enter();
            }
            else if (near.Remove(one)) one.Leave();
    }

    void IExplorePresenter.Say(ExploreObject speaker, string text, float seconds) => Seen.Add(text);

    void IExplorePresenter.OpenStage(string stageId) => fight(stageId);

    void IExplorePresenter.Leave(bool shouldOpenCampaign) => Seen.Add("gone");
}
