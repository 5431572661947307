/*
 * Shows one advertisement at a time in a booth on a canvas above the other screens. Prepare loads
 * the figures and pictures that BoothScene names for a spot, and Play builds the booth and
 * connects the callbacks. Prepare has to come first, because it adds the parent of the booth to
 * the game's scene.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Ads.Stage;
using Game.Art;
using Infrastructure.Device;

namespace Game.Ads;

/// Puts up the stage over all screens, and takes it down again.
public sealed class TravellingBooth(Scene game, PromisedRewards promised, Application application) : ISpotPlayer
{
    const int AboveLessons = 15_000;
    readonly SceneObject place = new SceneObject("TravellingStage").Fill().OnCanvas(SortingLayer.UITopFeedback, AboveLessons);
    BoothView? booth;

    public bool IsPlaying => booth is { IsAlive: true };

    public Task Prepare(Spot spot)
    {
        if (place.Parent is null) game.Root.Add(place);
        return Task.WhenAll(
        [
            .. from size in spot.Cast.Select(player => player.Size).Distinct()
               select place.PrepareActors(spot.Cast.Where(player => player.Size == size).Select(BoothScene.ArtOf), BoothScene.ActorHeight * size),
            place.PrepareActors(spot.Beats.Select(beat => beat.Becomes).OfType<string>().Select(Cast.Thing), BoothScene.ActorHeight),
            .. BoothScene.Pictures(spot).Select(picture => game.Pictures.Ready(picture.Still, picture.Size)),
        ]);
    }

    public void Play(Spot spot, Action onOpened, Action onEnd, Action onClosed)
    {
        // Built only at this moment, so the booth shows the rewards that are promised when the
        // play starts.
        booth = new TemplateRef<BoothView>(root => BoothScene.Build(root, spot, promised.Rewards)).Create(place);
        booth.Opened += onOpened;
        booth.Ended += onEnd;
        booth.Closed += onClosed;
        booth.IsUnseen = () => application.IsPaused;
    }
}
