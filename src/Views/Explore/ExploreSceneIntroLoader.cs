using Engine;
using Game.Campaign;
using Game.Players;
using Game.Shell;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Explore;

/// When the game starts or the kingdom is reloaded, returns to the land that the player was exploring before. New games also start with the exploration of a
/// land.
public sealed class ExploreSceneIntroLoader(ICampaignSceneUIController campaign,
    ILocalPlayerProvider players, IExploreOrchestrator explore, Scenes scenes, FrameLoop loop)
    : IExploreSceneIntroLoader, IInitializable
{
    public bool IsLoaded { get; private set; }

    public void Initialize() => players.RunWhenLocalPlayerReady(player => loop.Begin(() => Return(player)).Forget());

    async Task Return(IPlayer player)
    {
        var wasAway = player.data.shouldLoadIntoExplore;
        if (explore.IsInExplore) await explore.EndExplore();      // the land was unloaded with the previous kingdom
        if (wasAway)
        {
            player.data.shouldLoadIntoExplore = campaign.TryStartExploreFromCurrentZone();
            await loop.Until(() => !explore.IsInExplore || scenes.Find(IGameSceneManager.EXPLORE_SCENE) is not null);
        }
        IsLoaded = true;
    }
}
