using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Ads.Stage;
using Game.Art;
using Game.Avatars.Vfx;
using Infrastructure.Device;
using Infrastructure.Localization;

namespace Game.Ads;

/// Shows advertisements, which are short puppet plays, above all screens. The next one is created in advance, so that it can start without delay.
public sealed class PuppetPlayPresenter(Scene game, PromisedAdRewards promised, Application application) : IAdPresenter
{
    const int AboveLessons = 15_000;
    readonly SceneObject place = new SceneObject("TravellingStage").Fill().OnCanvas(SortingLayer.UITopFeedback, AboveLessons);
    PuppetPlayView? shown, next;
    GameLanguages language;

    public bool IsPlaying => shown is { IsAlive: true };

    public Task Prepare(Spot spot)
    {
        if (place.Parent is null) game.Root.Add(place);
        PutUp(spot);
        SceneObject[] soon = [next!.Object, next.thanksButton.Object, .. next.speeches.OfType<SceneObject>()];
        foreach (var part in soon) GraphicsPreloader.Prepare(part);
        return Task.WhenAll(
        [
            .. from size in spot.Cast.Select(player => player.Size).Distinct()
               select place.PrepareActors(spot.Cast.Where(player => player.Size == size).Select(PuppetPlayScene.ArtOf), PuppetPlayScene.ActorHeight * size),
            place.PrepareActors(spot.Beats.Select(beat => beat.Becomes).OfType<string>().Select(Cast.Thing), PuppetPlayScene.ActorHeight),
            VfxLibrary.Prepare(game.Pictures, spot.Beats.Select(beat => beat.Effect).OfType<string>()),
            Task.WhenAll(game.Pictures.Unfinished).ContinueWith(static _ => { }, TaskScheduler.Default),      // errors are reported when the picture is drawn
        ]);
    }

    public void Play(Spot spot, Action onOpened, Action onEnd, Action onClosed)
    {
        if (next?.spot != spot || language != Texts.Language) PutUp(spot);
        (shown, next) = (next, null);
        if (promised.Rewards is [var first, ..]) shown!.prize.LoadReward(first);
        shown!.Opened += onOpened;
        shown.Ended += onEnd;
        shown.Closed += onClosed;
        shown.IsUnseen = () => application.IsPaused;
        shown.Object.SetActive(true);
    }

    void PutUp(Spot spot)
    {
        next?.Object.Destroy();
        language = Texts.Language;
        next = new TemplateInstantiator<PuppetPlayView>(root => PuppetPlayScene.Build(root, spot)).Create(place, isActive: false);
    }
}
