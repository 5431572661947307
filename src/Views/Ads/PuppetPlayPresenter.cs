/*
 * Keeps up to two views of puppet plays: one being shown and one built in advance but inactive.
 * Prepare builds the next view and returns a task for its pictures, actors and effects; Play turns
 * that view into the shown one, connects the callbacks and activates it. Prepare has to run before
 * the first Play, because it alone adds the common parent of the views to the game's scene.
 */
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
public sealed class PuppetPlayPresenter(Scene gameScene, DisplayedAdRewards promised, Application application) : IAdPresenter
{
    const int AboveTutorials = 15_000;
    readonly SceneObject place = new SceneObject("TravellingStage").Fill().OnCanvas(SortingLayer.UITopFeedback, AboveTutorials);
    PuppetPlayView? shown, next;
    GameLanguages language;

    public bool IsPlaying => shown is { IsAlive: true };

    public Task Prepare(Spot spot)
    {
        if (place.Parent is null) gameScene.Root.Add(place);
        CreateView(spot);
        SceneObject[] soon = [next!.Object, next.thanksButton.Object, .. next.speeches.OfType<SceneObject>()];
        foreach (var part in soon) GraphicsPreloader.Prepare(part);
        // Actors are prepared in one batch for each distinct size, since the height is part of the
        // request: sizes 1, 1 and 1.5 give two batches, at 190 and 285.
        return Task.WhenAll(
        [
            .. from size in spot.Cast.Select(actor => actor.Size).Distinct()
               select place.PrepareActors(spot.Cast.Where(actor => actor.Size == size).Select(PuppetPlayScene.ArtOf), PuppetPlayScene.ActorHeight * size),
            place.PrepareActors(spot.Beats.Select(step => step.Becomes).OfType<string>().Select(Cast.Thing), PuppetPlayScene.ActorHeight),
            VfxLibrary.Prepare(gameScene.Pictures, spot.Beats.Select(step => step.Effect).OfType<string>()),
            // errors are reported when the picture is drawn
            Task.WhenAll(gameScene.Pictures.Unfinished).ContinueWith(static _ => { }, TaskScheduler.Default),
        ]);
    }

    public void Play(Spot spot, Action onOpened, Action onEnd, Action onClosed)
    {
        // The speech bubbles are translated while the view is built, so a view made in another
        // language is as useless as one for another spot.
        if (next?.spot != spot || language != Texts.Language) CreateView(spot);
        (shown, next) = (next, null);
        // The reward is filled in only now, so it is the one promised at the start of the play,
        // not at its preparation.
        if (promised.Rewards is [var first, ..]) shown!.prize.LoadReward(first);
        shown!.Opened += onOpened;
        shown.Ended += onEnd;
        shown.Closed += onClosed;
        shown.IsUnseen = () => application.IsPaused;
        // Activated last, because the view raises Opened in its first Update, when the callback
        // must already be attached.
        shown.Object.SetActive(true);
    }

    void CreateView(Spot spot)
    {
        next?.Object.Destroy();
        language = Texts.Language;
        next = new TemplateInstantiator<PuppetPlayView>(root => PuppetPlayScene.Build(root, spot)).Create(place, isActive: false);
    }
}
